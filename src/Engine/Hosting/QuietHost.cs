using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Runs a stage without a window: frames are stepped by hand, fingers are told where to go, pictures taken when wanted.</summary>
public sealed class QuietHost(int width = 600, int height = 1300, string? dataFolder = null, Platform? platform = null)
    : Host(new Screen(width, height), new GameFiles(dataFolder), platform ?? new(), Sounds.Unheard)
{
    /// <summary>Seconds that a frame lasts.</summary>
    public float TimeStep { get; set; } = 1 / 60f;

    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
            Stage.Step(TimeStep);
    }

    public void StepSeconds(float seconds) => Step((int)MathF.Ceiling(seconds / TimeStep));

    /// <summary>Goes down and up in one place, counted in pixels from the lower left, and lets the game answer.</summary>
    public void Tap(Vector2 at)
    {
        Stage.Fingers.Press(0, at);
        Step(2);
        Stage.Fingers.Lift(0, at);
        Step(2);
    }

    /// <summary>Draws a finger along a straight line, a step a frame.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Stage.Fingers.Press(0, from);
        Step();
        for (int i = 1; i <= frames; i++)
        {
            Stage.Fingers.Move(0, Vector2.Lerp(from, to, (float)i / frames));
            Step();
        }
        Stage.Fingers.Lift(0, to);
        Step(2);
    }

    public override SKImage TakePicture()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Stage.Screen.Width, Stage.Screen.Height));
        Stage.Renderer.Draw(surface.Canvas);
        return surface.Snapshot();
    }
}
