/*
 * Runs the physics of the slime with fingers that press, move and lift. Places are given in the
 * slime's own units, which OnScreen turns into pixels, and Press, MoveTo and Lift each advance the
 * host by one step of 1/30 second, so 30 moves last a second. The results are read from NewPos,
 * mostly as distances from OrigPos, the shape at rest. ShakenDevice stands in for the
 * accelerometer and returns what a test puts in.
 */
using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Tests.Slime;

/// <summary>The live slime under real fingers, 100 pixels for each of its units.</summary>
public sealed class SlimerTests : IDisposable
{
    /// <summary>
    /// The camera's size of 5 is half the height it sees, so 10 units fill 1000 pixels.
    /// </summary>
    private const int Unit = 100;
    private static readonly int Middle = Slimer.Vi(Slimer.XMid, Slimer.YMid);

    private readonly ShakenDevice device = new();
    private readonly QuietHost host;
    private readonly Slimer slimer = new();

    public SlimerTests()
    {
        host = new(1000, 1000, platform: new() { Accelerometer = device }) { TimeStep = 1 / 30f };
        host.Stage.Scenes.Lasting.Add(new Node("Camera", 0, 0, -10) { new Camera { Size = 5, IsMain = true } });
        host.Stage.Scenes.Lasting.Add(new Node("Slime") { slimer });
        host.Step(2);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void DraggedMaterialFollowsTheFingerAndComesHome()
    {
        Assert.Equal(9599, slimer.VecData.Sum(vertex => vertex.Constraints.Length));
        int grabbed = Slimer.Vi(12, 20);
        // Copied into an array because Border is evaluated anew on each use; without the copy, the
        // last line would compare the border with itself.
        Vector3[] border = [.. Border()];

        Press(-2, 0);
        // 30 moves of .13 take the finger 3.9 units, from -2 to 1.9, and the grabbed vertex must
        // have gone nearly as far.
        for (int i = 1; i <= 30; i++) MoveTo(-2 + i * .13f, 0);
        float followed = slimer.NewPos[grabbed].X - slimer.OrigPos[grabbed].X;
        Lift(1.9f, 0);

        Assert.InRange(followed, 3.7f, 4f);
        host.StepSeconds(1);
        Assert.InRange(FarthestFromRest(), 0, 1.1f);
        host.StepSeconds(9);
        Assert.InRange(FarthestFromRest(), 0, .2f);
        Assert.Equal(border, Border());
    }

    /// <summary>
    /// A longer way is split into passes, with the change to two between .38 and .42. Each pass
    /// moves the material by the whole way, not its share: .42 in two passes gives .84.
    /// </summary>
    [Theory]
    [InlineData(.38f, 1)]
    [InlineData(.42f, 2)]
    [InlineData(.78f, 2)]
    public void EveryPassOfAFastFingerMovesTheMaterialByItsWholeWay(float way, int passes)
    {
        slimer.FingerRadius = 4;
        Press(0, 0);
        float before = slimer.NewPos[Middle].X;
        MoveTo(way, 0);
        Assert.Equal(way * passes, slimer.NewPos[Middle].X - before, .05f);
    }

    [Fact]
    public void MaterialThatMayNotLeaveItsNeighboursIsPressedButNotDragged()
    {
        slimer.RelativeMovementConstraint = 0;
        Press(0, 0);
        for (int i = 1; i <= 30; i++) MoveTo(i * .01f, 0);
        // Z shows that the finger still presses the slime in, while X stays at 0 although the
        // finger went .3 sideways.
        Assert.InRange(slimer.NewPos[Middle].Z, 1, 1.75f);
        Assert.Equal(0, slimer.NewPos[Middle].X, .02f);
    }

    [Fact]
    public void ABodyThatRunsAwayStartsAgainAtRestAndSaysSoOnce()
    {
        var errors = new List<string>();
        void Listen(LogEntry entry)
        {
            if (entry.Level == LogLevel.Error) errors.Add(entry.Text);
        }

        Log.Written += Listen;
        // Set directly on the live slime, beyond the 1.2 that loaded records are held to, so that
        // the body becomes unstable.
        slimer.PhysicsSpeed = 1.3f;
        Press(0, 0);
        for (int i = 0; i < 600; i++)
        {
            MoveTo(MathF.Sin(i), MathF.Cos(i));
            // The squared length also catches coordinates that are still finite but so large that
            // their square overflows.
            Assert.DoesNotContain(slimer.NewPos, place => !float.IsFinite(place.LengthSquared()));
        }
        Log.Written -= Listen;
        // The body may run away again and again during these 20 seconds, but one message must be
        // enough.
        Assert.Single(errors);

        slimer.PhysicsSpeed = 1;
        Lift(0, 0);
        host.StepSeconds(10);
        Assert.InRange(FarthestFromRest(), 0, .2f);
    }

    [Fact]
    public void CodeCanPressWithoutSeemingToBeAFinger()
    {
        slimer.SimulatePressPoint(new Vector3(0, 0, 0));
        host.StepSeconds(1);
        Assert.InRange(slimer.NewPos[Middle].Z, 1, 1.75f);
        // The press works on the material like a finger, yet code that asks whether the player
        // touches the slime must get no.
        Assert.False(slimer.IsFingerTouching);

        // Null ends the press, and no simulated finger may be left among the active ones.
        slimer.SimulatePressPoint(null);
        host.Step(3);
        Assert.Empty(host.Stage.Fingers.Active);
    }

    [Fact]
    public void AShakenSlimeIsHeard()
    {
        device.Acceleration = new(.5f, 0, 0);
        host.Step();
        // A gentle .5 must stay silent; only the jump to -3 is strong enough to be heard.
        Assert.Equal(0, slimer.AudioSlimeMove.Volume);
        device.Acceleration = new(-3, 0, 0);
        host.Step();
        Assert.InRange(slimer.AudioSlimeMove.Volume, .05f, .4f);
    }

    [Fact]
    public void FingersThatBelongToSomethingElseLeaveTheSlimeAlone()
    {
        Press(0, 0);
        Assert.True(slimer.IsFingerTouching);
        slimer.DisableFingers();
        slimer.StopSlimeMovement();
        host.StepSeconds(2);
        // The finger is still down but no longer counts. It takes a lift and a new press to touch
        // the slime again.
        Assert.False(slimer.IsFingerTouching);
        Assert.InRange(FarthestFromRest(), 0, .5f);

        Lift(0, 0);
        Press(0, 0);
        Assert.True(slimer.IsFingerTouching);
        slimer.Node.Active = false;
        Assert.False(slimer.IsFingerTouching);
    }

    private sealed class ShakenDevice : IAccelerometer
    {
        public Vector3 Acceleration { get; set; }
    }

    /// <summary>
    /// Evaluated lazily, so each use reads the present positions.
    /// </summary>
    private IEnumerable<Vector3> Border() =>
        slimer.NewPos.Where((_, v) => slimer.VecData[v].IsPermanentlyFixed);

    private float FarthestFromRest() => slimer.NewPos.Zip(slimer.OrigPos, Vector3.Distance).Max();

    [Fact]
    public void EveryBodyFindsItsShapeFourSecondsAfterTheWildestStirring()
    {
        foreach (var body in CreateData.Instance.Protos)
        {
            slimer.ChangeSlime(body.Name);
            // Set after the change of slime, which brings its own settings.
            slimer.BubbleFrequency = 0; // bubbles never rest
            Press(2, 0);
            for (int i = 0; i < 60; i++)
            {
                // A circle of radius 2, starting where the finger was pressed; 60 steps of 1/6
                // radian make about one and a half turns in two seconds.
                var (sin, cos) = MathF.SinCos(i / 6f);
                MoveTo(2 * cos, 2 * sin);
            }
            Lift(0, 0);
            host.StepSeconds(4);
            // Only the shift across the screen is measured; depth is left out.
            float astray = slimer.NewPos.Zip(slimer.OrigPos, static (now, rest) => new Vector2(now.X - rest.X, now.Y - rest.Y).Length()).Max();
            Assert.True(astray < .15f, $"{body.ButtonLabel} is still {astray} away from rest.");
        }
    }

    private void Press(float x, float y)
    {
        host.Stage.Fingers.Press(0, OnScreen(x, y));
        host.Step();
    }

    private void MoveTo(float x, float y)
    {
        host.Stage.Fingers.Move(0, OnScreen(x, y));
        host.Step();
    }

    private void Lift(float x, float y)
    {
        host.Stage.Fingers.Lift(0, OnScreen(x, y));
        host.Step();
    }

    private static Vector2 OnScreen(float x, float y) => new(500 + x * Unit, 500 + y * Unit);
}
