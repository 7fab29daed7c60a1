/*
 * Tests the pieces and bubbles that are tied to vertices of the live slime. Most tests call Wear,
 * which swaps in a single decoration with a chosen count, and then create the pieces, either all
 * at once or by stepping through CreateChildObjects by hand. Each piece remembers its vertex in V,
 * so its place can be compared with OrigPos, where the vertex rests, and NewPos, where it is now.
 * Fingers press in screen pixels, and the camera converts between these and places in the scene.
 */
using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Tests.Slime;

/// <summary>Pieces that ride on the live slime, and bubbles that rise in it.</summary>
public sealed class SlimerDecorationsTests : SlimerFixture
{
    private const string Hearts = "__deco_hearts";

    /// <summary>
    /// The numbers are the totals after each step. With 100 pieces over 10 frames, step n has 10n +
    /// 1 of them, held at 100 in the last. With far more frames than pieces the first steps still
    /// show 2, and 0 frames means all at once, without a division by zero.
    /// </summary>
    [Theory]
    [InlineData(100, 10, new[] { 11, 21, 31, 41, 51, 61, 71, 81, 91, 100 })]
    [InlineData(5, 1000, new[] { 2, 2, 2 })]
    [InlineData(3, 0, new[] { 3 })]
    [InlineData(0, 10, new[] { 0 })]
    public void PiecesComeEvenlyOverTheFrames(int count, int frames, int[] placed)
    {
        Wear(count);
        var steps = Live.CreateChildObjects(frames, byTouch: false);
        foreach (int expected in placed)
        {
            steps.MoveNext();
            Assert.Equal(expected, Live.CurChildren!.Count);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(40)]
    public void AllPiecesLieOnTheScreenAndOneNearItsMiddle(int count)
    {
        Wear(count);
        Live.CreateAllChildObjects();
        // Dividing by the size of the screen gives 0 to 1 across it; the limits below leave a
        // small margin for pieces that reach over the edge.
        var places = Live.CurChildren!.ConvertAll(piece => Camera.Main!.ToScreen(piece.Position) / new Vector2(600, 1300));
        Assert.Equal(count, places.Count);
        Assert.All(places, place => Assert.True(place is { X: > -.15f and < 1.15f, Y: > -.1f and < 1.1f }, place.ToString()));
        // One or two pieces are too few to promise one near the middle.
        if (count > 2) Assert.Contains(places, place => Vector2.Distance(place, new(.5f)) < .25f);
    }

    [Fact]
    public void WhatIsKeptClearStaysFreeAndNothingPilesUpBesideIt()
    {
        Live.IsKeptClear = static place => place.Length() < 1.5f;
        Wear(20);
        Live.CreateAllChildObjects();
        // The place of rest is used because the rule is about where a piece was put, not where the
        // moving slime has carried it. Two pieces on one vertex share that place, so Distinct
        // finds any that were pushed together at the rim of the clear circle.
        var places = Live.CurChildren!.ConvertAll(piece => Live.OrigPos[piece.V]);
        Assert.All(places, static place => Assert.True(new Vector2(place.X, place.Y).Length() >= 1.5f, place.ToString()));
        Assert.Equal(places.Count, places.Distinct().Count());
    }

    [Fact]
    public void PiecesGatherWhereTheFingerIs()
    {
        Wear(40);
        // The screen's middle is (300, 650) and y grows upwards, so this is left of it and above,
        // which matches X below .5 and Y above .5. The finger must already be down when the pieces
        // are created.
        Host.Stage.Fingers.Press(0, new Vector2(150, 1000));
        Host.Step(5);
        var steps = Live.CreateChildObjects(40, byTouch: true);
        for (int i = 0; i < 3; i++) steps.MoveNext();
        Assert.All(Live.CurChildren!, piece => Assert.True(piece.Position is { X: < .5f, Y: > .5f }, piece.Position.ToString()));
    }

    [Fact]
    public void ASlimeThatIsSwitchedToWhilePiecesStillComeWearsItsOwn()
    {
        Wear(100);
        var steps = Live.CreateChildObjects(100, byTouch: false);
        // One step leaves the enumeration half done, so it is still alive when the other slime is
        // loaded.
        steps.MoveNext();
        SlimeStorage.Load("comet", Live, default, keepDecos: false);
        int worn = Live.CurChildren!.Count;
        Assert.Equal((2, Live.DecoData[0].ChildCount), (Live.DecoCount, worn));

        // The old enumeration must notice the change and end; if it went on, its hearts would be
        // added to the new slime's pieces.
        Assert.False(steps.MoveNext());
        Assert.Equal(worn, Live.CurChildren.Count);
        Live.CreateAllChildObjects();
        Assert.Equal(2, Live.DecoCount);
    }

    [Fact]
    public void PiecesMoveWithTheMaterialUnderThem()
    {
        Wear(60);
        Live.CreateAllChildObjects();
        var before = Live.CurChildren!.ConvertAll(piece => piece.Position);
        Host.Stage.Fingers.Press(0, new Vector2(200, 650));
        for (int i = 0; i < 15; i++)
        {
            Host.Stage.Fingers.Move(0, new Vector2(200 + 15 * i, 650));
            Host.Step();
        }
        for (int i = 0; i < before.Count; i++)
        {
            var piece = Live.CurChildren[i];
            var material = Live.NewPos[piece.V] - Live.OrigPos[piece.V];
            // The way a piece went, less the way its vertex went, must stay small. The last check
            // then asks for one that moved by more than 1, as a slime that never moved would pass
            // this loop.
            Assert.InRange(piece.Position.X - before[i].X - material.X, -.6f, .6f);
        }
        Assert.Contains(Live.CurChildren.Zip(before), pair => pair.First.Position.X - pair.Second.X > 1);
    }

    [Fact]
    public void AStickyBubbleStaysUntilItsMiddleIsPressed()
    {
        Live.IsStickyBubble = true;
        Live.BubbleFrequency = 1.5f;
        Host.StepSeconds(3);
        // No new bubble may rise while the existing one is examined.
        Live.BubbleFrequency = 0;
        int middle = Array.FindIndex(Live.VecData, vertex => vertex.ChildBubbles is not null);
        Assert.Equal(-3, Live.NewPos[middle].Z);

        // The finger is made small enough that pressing the neighbouring vertex doesn't reach the
        // middle one as well.
        Live.FingerRadius = .25f;
        Touch(Live.NewPos[middle + 1]);
        Assert.Equal(-3, Live.NewPos[middle].Z);
        Touch(Live.NewPos[middle]);
        // Bursting frees the whole bubble, so the neighbour loses its mark together with the
        // middle.
        Assert.False(Live.VecData[middle].IsBubble || Live.VecData[middle + 1].IsBubble);
        Assert.InRange(Live.NewPos[middle].Z, -1, 1);
    }

    [Fact]
    public void ARiderWithABodyStaysOnTheSlimeInsteadOfFalling()
    {
        // The node has a body of its own, which would fall if the slime didn't hold it for these
        // three seconds.
        var node = new Node("Rider", 1, 1, -3) { new Body(), new CircleShape(.1f) };
        Host.Stage.Scenes.Lasting.Add(node);
        Live.AddExternalChild(new ChildSlime(node, Slimer.VertexBelow(node.Position), 1, false, 0, 0, true), startDelta: true);
        Host.StepSeconds(3);
        Assert.InRange(Vector3.Distance(new(1, 1, -3), node.Position), 0, .1f);
    }

    [Fact]
    public void LowQualityTakesSmallTexturesAndAThirdOfThePieces()
    {
        // Set before pieces and textures are made, since both are chosen at that moment: 100 / 3
        // gives 33 whole pieces.
        Slimer.RenderQuality = RenderQuality.Low;
        Wear(100);
        Live.CreateAllChildObjects();
        Assert.Equal(33, Live.CurChildren!.Count);
        Live.ChangeSlime("lemonade");
        Assert.Equal(128, Live.Material!.MainTexture!.Width);
    }

    /// <summary>
    /// Only the description is replaced; no pieces exist until the test creates them.
    /// </summary>
    private void Wear(int count)
    {
        var record = SlimeStorage.GetSlimeData(Hearts);
        record.DecoData![0].ChildCount = count;
        Live.DecoData = [new DecoElement(record.DecoData[0])];
    }

    /// <summary>
    /// The steps in between give the slime time to notice the press before the finger is lifted
    /// again, and then the lift itself.
    /// </summary>
    private void Touch(Vector3 place)
    {
        Host.Stage.Fingers.Press(0, Camera.Main!.ToScreen(place));
        Host.Step(3);
        Host.Stage.Fingers.Lift(0, Camera.Main!.ToScreen(place));
        Host.Step(2);
    }
}
