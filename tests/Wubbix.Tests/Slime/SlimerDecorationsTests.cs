using System.Numerics;
using Engine;
using Wubbix.Slime;

namespace Wubbix.Tests.Slime;

/// <summary>Pieces that ride on the live slime, and bubbles that rise in it.</summary>
public sealed class SlimerDecorationsTests : IDisposable
{
    private const string Hearts = "__deco_hearts";

    private readonly QuietHost host = new(600, 1300) { TimeStep = 1 / 30f };
    private readonly Slimer slimer = new();

    public SlimerDecorationsTests()
    {
        host.Stage.Scenes.Lasting.Add(new Node("MainCamera", 0, 0, -10) { new Camera { IsMain = true, Size = SlimeScene.CameraSize } });
        host.Stage.Scenes.Lasting.Add(new Node("Slime") { slimer });
        host.Step();
    }

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(100, 10, new[] { 11, 21, 31, 41, 51, 61, 71, 81, 91, 100 })]
    [InlineData(5, 1000, new[] { 2, 2, 2 })]
    [InlineData(3, 0, new[] { 3 })]
    [InlineData(0, 10, new[] { 0 })]
    public void PiecesComeEvenlyOverTheFrames(int count, int frames, int[] placed)
    {
        Wear(count);
        var steps = slimer.CreateChildObjects(frames, byTouch: false);
        foreach (int expected in placed)
        {
            steps.MoveNext();
            Assert.Equal(expected, slimer.CurChildren!.Count);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(40)]
    public void AllPiecesLieOnTheScreenAndOneNearItsMiddle(int count)
    {
        Wear(count);
        slimer.CreateAllChildObjects();
        var places = slimer.CurChildren!.ConvertAll(piece => Camera.Main!.ToScreen(piece.Position) / new Vector2(600, 1300));
        Assert.Equal(count, places.Count);
        Assert.All(places, place => Assert.True(place is { X: > -.15f and < 1.15f, Y: > -.1f and < 1.1f }, place.ToString()));
        if (count > 2) Assert.Contains(places, place => Vector2.Distance(place, new(.5f)) < .25f);
    }

    [Fact]
    public void PiecesGatherWhereTheFingerIs()
    {
        Wear(40);
        host.Stage.Fingers.Press(0, new Vector2(150, 1000));
        host.Step(5);
        var steps = slimer.CreateChildObjects(40, byTouch: true);
        for (int i = 0; i < 3; i++) steps.MoveNext();
        Assert.All(slimer.CurChildren!, piece => Assert.True(piece.Position is { X: < .5f, Y: > .5f }, piece.Position.ToString()));
    }

    [Fact]
    public void ASlimeThatIsSwitchedToWhilePiecesStillComeWearsItsOwn()
    {
        Wear(100);
        var steps = slimer.CreateChildObjects(100, byTouch: false);
        steps.MoveNext();
        SlimeStorage.Load("comet", slimer, default, keepDecos: false);
        int worn = slimer.CurChildren!.Count;
        Assert.Equal((2, slimer.DecoData[0].ChildCount), (slimer.DecoCount, worn));

        Assert.False(steps.MoveNext());
        Assert.Equal(worn, slimer.CurChildren.Count);
        slimer.CreateAllChildObjects();
        Assert.Equal(2, slimer.DecoCount);
    }

    [Fact]
    public void PiecesMoveWithTheMaterialUnderThem()
    {
        Wear(60);
        slimer.CreateAllChildObjects();
        var before = slimer.CurChildren!.ConvertAll(piece => piece.Position);
        host.Stage.Fingers.Press(0, new Vector2(200, 650));
        for (int i = 0; i < 15; i++)
        {
            host.Stage.Fingers.Move(0, new Vector2(200 + 15 * i, 650));
            host.Step();
        }
        for (int i = 0; i < before.Count; i++)
        {
            var piece = slimer.CurChildren[i];
            var material = slimer.NewPos[piece.V] - slimer.OrigPos[piece.V];
            Assert.InRange(piece.Position.X - before[i].X - material.X, -.6f, .6f);
        }
        Assert.Contains(slimer.CurChildren.Zip(before), pair => pair.First.Position.X - pair.Second.X > 1);
    }

    [Fact]
    public void AStickyBubbleStaysUntilItsMiddleIsPressed()
    {
        slimer.IsStickyBubble = true;
        slimer.BubbleFrequency = 1.5f;
        host.StepSeconds(3);
        slimer.BubbleFrequency = 0;
        int middle = Array.FindIndex(slimer.VecData, vertex => vertex.ChildBubbles is not null);
        Assert.Equal(-3, slimer.NewPos[middle].Z);

        slimer.FingerRadius = .25f;
        Touch(slimer.NewPos[middle + 1]);
        Assert.Equal(-3, slimer.NewPos[middle].Z);
        Touch(slimer.NewPos[middle]);
        Assert.False(slimer.VecData[middle].IsBubble || slimer.VecData[middle + 1].IsBubble);
        Assert.InRange(slimer.NewPos[middle].Z, -1, 1);
    }

    private void Wear(int count)
    {
        var record = SlimeStorage.GetSlimeData(Hearts);
        record.DecoData![0].ChildCount = count;
        slimer.DecoData = [new DecoElement(record.DecoData[0])];
    }

    private void Touch(Vector3 place)
    {
        host.Stage.Fingers.Press(0, Camera.Main!.ToScreen(place));
        host.Step(3);
        host.Stage.Fingers.Lift(0, Camera.Main!.ToScreen(place));
        host.Step(2);
    }
}
