/*
 * Compares what a frame with one slime costs when drawn with OpenGL or without, and with pieces, a
 * face or paint added. MedianFrame builds a window and a host for each case, dresses the slime as
 * asked and then repeats one frame while a finger circles on it. Figure.MedianMilliseconds times
 * these by the wall clock, after a quarter as many to warm up.
 */
using System.Numerics;
using SDL;
using Wubbix.Challenges;
using Wubbix.Pet;
using Wubbix.Slime;

namespace Bench;

/// <summary>Whole frames of a window that shows nothing but a slime under a finger.</summary>
internal static class SlimeFrame
{
    private const int Frames = 200;

    public static void Measure()
    {
        SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        Figure.Print("slime-frame-opengl", MedianFrame(useOpenGl: true), "ms");
        Figure.Print("slime-frame-100-pieces", MedianFrame(useOpenGl: true, "__deco_beads"), "ms");
        Figure.Print("slime-frame-with-face", MedianFrame(useOpenGl: true, hasFace: true), "ms");
        Figure.Print("slime-frame-painted", MedianFrame(useOpenGl: true, isPainted: true), "ms");
        Figure.Print("slime-frame-cpu", MedianFrame(useOpenGl: false), "ms");
        SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private static double MedianFrame(bool useOpenGl, string? slime = null, bool hasFace = false, bool isPainted = false)
    {
        using var window = new GameWindow("Bench", useOpenGl);
        var (width, height) = window.PixelSize;
        using var host = new QuietHost(width, height);
        host.Stage.Pictures.IsPatient = false; // as in a window
        host.Stage.Scenes.Register(SlimeScene.Name, SlimeScene.Build);
        host.Stage.Scenes.Load(SlimeScene.Name);
        // Slimer.Instance is taken to be there from here on, so slime, face and paint come after
        // this step.
        host.Step();
        if (slime != null) Slimer.Instance!.ChangeSlime(slime);
        if (hasFace) PutOnFace(host);
        var paint = isPainted ? BeginPainting() : null;
        var middle = new Vector2(width, height) / 2;
        host.Stage.Fingers.Press(0, middle);
        return Figure.MedianMilliseconds(Frames, () =>
        {
            var (sin, cos) = MathF.SinCos(host.Stage.Clock.Frame / 10f);
            // The circle is a quarter of the window's width in radius, and at a tenth of a radian
            // a frame one round takes about 63 frames.
            host.Stage.Fingers.Move(0, middle + middle.X / 2 * new Vector2(cos, sin));
            // After the finger has moved and before the step, so that the dab lands at its new
            // place and counts in the frame.
            paint?.Invoke();
            host.Step();
            window.Show(host.Stage.Renderer);
        });
    }

    /// <summary>With the largest brush, in every frame.</summary>
    private static Action BeginPainting()
    {
        var slimer = Slimer.Instance!;
        var (brush, painting) = (new HueBrush(slimer), new SlimePainting(slimer, slimer.Material!.MainTexture!));
        return () =>
        {
            // Only the first finger paints, and without one the frame passes unpainted.
            if (Stage.Current.Fingers.Active is [var finger, ..]) painting.Dab(slimer.PointUnder(finger.Position), brush);
        };
    }

    private static void PutOnFace(QuietHost host)
    {
        host.Stage.Scenes.Lasting.Add(PetFace.Build());
        PetFace.Instance!.Init();
        PetFace.Instance.Appear(now: true);
    }
}
