using SDL;
using Wubbix.Pet;

namespace Bench;

/// <summary>
/// A player walks through the pet's home for the first time: a usual frame of each place and its longest one.
/// Only the frame loop's own work counts.
/// </summary>
internal static class RoomFrames
{
    private const int Frames = 90;
    private const double Megabyte = 1024 * 1024;

    public static void Measure()
    {
        SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        using (var window = new GameWindow("Bench", useOpenGl: true)) Measure(window);
        SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private static void Measure(GameWindow window)
    {
        var (width, height) = window.PixelSize;
        using var host = new QuietHost(width, height) { TimeStep = 1 / 30f };
        // As in a window.
        host.Stage.Pictures.IsPatient = false;
        host.Stage.Sounds.Library.PrepareAll();
        UserData.OnboardingState = PetOnboardingState.Done;
        // Otherwise the question for it lies over everything.
        foreach (string answer in (string[])["BirthYear", "GateApproved"]) host.Stage.Preferences.SetInt(answer, 1980);
        Game.Open(host.Stage);
        while (!AppManager.Ready || host.Stage.Scenes.Get<Loader>() is not null) Show();

        Visit("start", static () => { }, 300);
        foreach (var room in (WubbixManager.State[])[WubbixManager.State.Eat, WubbixManager.State.Wash, WubbixManager.State.Sleep, WubbixManager.State.Dress]) Enter(room);
        Visit("photo", DressRoomMenu.Instance!.OnPhoto);
        Visit("photo-closed", static () => CommonUIManager.PhotoBoothPanel!.Hide());
        Enter(WubbixManager.State.Play);
        Visit("settings", static () => CommonUIManager.SettingsPopup!.Show());
        Visit("settings-closed", static () => CommonUIManager.SettingsPopup!.Hide());
        Visit("kitchen", WubbixManager.Instance!.OpenCreator);
        Figure.Print("memory-after-every-room", Environment.WorkingSet / Megabyte, "MB");

        void Enter(WubbixManager.State room) => Visit(room.ToString().ToLowerInvariant() + "-room", () => WubbixManager.Instance!.SetAppState(room));

        void Visit(string place, Action enter, int frames = Frames)
        {
            var times = new double[Figure.Times(frames)];
            for (int i = 0; i < times.Length; i++)
            {
                double start = WorkTime.Now;
                if (i == 0) enter();
                Show();
                times[i] = WorkTime.Now - start;
                // As long as a frame lasts, the workers can get on with what is made ahead.
                Thread.Sleep((int)Math.Max(0, 1000 / 30f - times[i]));
            }
            Array.Sort(times);
            Figure.Print(place + "-frame", times[times.Length / 2], "ms");
            Figure.Print(place + "-longest-frame", times[^1], "ms");
        }

        void Show()
        {
            host.Step();
            window.Show(host.Stage.Renderer);
        }
    }
}
