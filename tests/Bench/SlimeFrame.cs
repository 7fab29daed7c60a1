using System.Diagnostics;
using System.Numerics;
using Engine;
using Wubbix.Slime;

namespace Bench;

/// <summary>Whole frames of a window that shows nothing but a slime under a finger.</summary>
internal static class SlimeFrame
{
    private const int Frames = 300;

    // By then the sounds are made, which keeps other cores busy.
    private const double StartsAt = 8;

    public static void Measure()
    {
        Figure.Print("slime-frame-opengl", MedianFrame(useOpenGl: true), "ms");
        Figure.Print("slime-frame-100-pieces", MedianFrame(useOpenGl: true, "__deco_beads"), "ms");
        Figure.Print("slime-frame-cpu", MedianFrame(useOpenGl: false), "ms");
    }

    private static double MedianFrame(bool useOpenGl, string? slime = null)
    {
        string folder = Directory.CreateTempSubdirectory("bench").FullName;
        var timekeeper = new Timekeeper(slime);
        using (var host = new WindowHost("Bench", folder, useOpenGl))
        {
            host.Stage.Scenes.Register(SlimeScene.Name, SlimeScene.Build);
            host.Stage.Scenes.Load(SlimeScene.Name);
            host.Stage.Scenes.Lasting.Add(new Node("Timekeeper") { timekeeper });
            host.Run();
        }
        Directory.Delete(folder, recursive: true);
        return timekeeper.Median;
    }

    private sealed class Timekeeper(string? slime) : Component, IUpdated
    {
        private readonly List<double> times = [];
        private long last;

        public double Median => times.Order().ElementAt(times.Count / 2);

        public void Update()
        {
            // As fast as it can.
            Clock.TargetFrameRate = 10_000;
            long now = Stopwatch.GetTimestamp();
            if (Clock.RealTime > StartsAt) times.Add(Stopwatch.GetElapsedTime(last, now).TotalMilliseconds);
            last = now;
            if (slime is not null && Clock.Frame == 1) Slimer.Instance!.ChangeSlime(slime);
            MoveFinger();
            if (times.Count == Frames) Stage.Quit();
        }

        private void MoveFinger()
        {
            var middle = new Vector2(Stage.Screen.Width, Stage.Screen.Height) / 2;
            var (sin, cos) = MathF.SinCos(Clock.Frame / 10f);
            var at = middle + middle.X / 2 * new Vector2(cos, sin);
            if (Clock.Frame == 2) Stage.Fingers.Press(0, at);
            else Stage.Fingers.Move(0, at);
        }
    }
}
