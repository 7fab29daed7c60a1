/*
 * Sets up a main camera and a canvas for tests of the interface. Tests place components with `Put`
 * and touch them with `Press`, `Move`, `Lift` and `Tap`, all in board coordinates. Each report of
 * a finger runs one frame of a sixtieth of a second, so its effect is there when the call returns.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>A canvas as large as the board, and fingers that go where the board says (y down).</summary>
public abstract class InterfaceFixture : StageFixture
{
    protected readonly Camera Camera = new() { IsMain = true };
    protected readonly Node Canvas = Engine.Canvas.Build("Canvas");

    protected InterfaceFixture()
    {
        Scene.Add(new Node("Camera", 0, 0, -10) { Camera });
        Scene.Add(Canvas);
        Step();
    }

    protected T Put<T>(T component, float x, float y, float width = 100, float height = 100) where T : Component
    {
        Canvas.Add(new Node($"{component.GetType().Name} {x} {y}", Rect.OnBoard(x, y, width, height)) { component });
        return component;
    }

    /// <summary>
    /// Turns the board's y, which grows downwards, into one that grows upwards: 600 becomes 700.
    /// </summary>
    protected static Vector2 At(float x, float y) => new(x, 1300 - y);

    protected void Press(float x, float y, int finger = 0) => Report(() => Stage.Fingers.Press(finger, At(x, y)));
    protected void Move(float x, float y, int finger = 0) => Report(() => Stage.Fingers.Move(finger, At(x, y)));
    protected void Lift(float x, float y, int finger = 0) => Report(() => Stage.Fingers.Lift(finger, At(x, y)));

    /// <summary>
    /// Takes two frames, one with the finger down and one with it up.
    /// </summary>
    protected void Tap(float x, float y)
    {
        Press(x, y);
        Lift(x, y);
    }

    private void Report(Action report)
    {
        report();
        Step(1, 1 / 60f);
    }
}
