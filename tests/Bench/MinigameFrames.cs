using System.Numerics;
using SDL;
using Wubbix.Minigames;

namespace Bench;

/// <summary>Every minigame in a window, under a finger that taps all over it: how long it takes to open, a usual frame and the longest one. Only the frame loop's own work counts.</summary>
internal static class MinigameFrames
{
    private const int FramesPerTap = 9, Settling = 60;

    public static void Measure()
    {
        SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        using (var window = new GameWindow("Bench", useOpenGl: true))
        {
            foreach (var game in MinigameTable.All)
                if (game.Build is not null) Measure(game, window);
        }
        SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private static void Measure(Minigame game, GameWindow window)
    {
        var (width, height) = window.PixelSize;
        using var host = new QuietHost(width, height);
        host.TimeStep = 1 / 30f;
        host.Stage.Pictures.IsPatient = false; // as in a window
        UserData.OnboardingState = PetOnboardingState.Done;
        Game.Open(host.Stage);
        while (!AppManager.Ready) Show();
        // The start tidies up behind itself.
        for (int i = 0; i < Figure.Times(Settling); i++) Time(Show);

        game.Open();
        double opening = Time(Show) + Time(Show) + Time(Show);
        var random = new Random(1);
        var times = new double[Figure.Times(600)];
        for (int i = 0; i < times.Length; i++)
        {
            var at = new Vector2(width, height) * new Vector2(.15f + .7f * random.NextSingle(), .1f + .65f * random.NextSingle());
            if (i % FramesPerTap == 0) host.Stage.Fingers.Press(0, at);
            if (i % FramesPerTap == 2) host.Stage.Fingers.Lift(0, at);
            times[i] = Time(Show);
        }
        Array.Sort(times);
        string name = game.Id.ToLowerInvariant();
        Figure.Print(name + "-opening", opening, "ms");
        Figure.Print(name + "-frame", times[times.Length / 2], "ms");
        Figure.Print(name + "-longest-frame", times[^1], "ms");

        void Show()
        {
            host.Step();
            window.Show(host.Stage.Renderer);
        }
    }

    private static double Time(Action act)
    {
        double start = WorkTime.Now;
        act();
        double time = WorkTime.Now - start;
        // As long as a frame lasts, the workers can get on with what is made ahead.
        Thread.Sleep((int)Math.Max(0, 1000 / 30f - time));
        return time;
    }
}
