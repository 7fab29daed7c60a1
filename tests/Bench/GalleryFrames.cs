/*
 * Measures the frame loop with a gallery of 1000 user slimes, in a real window but with a host
 * whose data lies in a temporary folder. Measure starts the game, copies the slime files, has the
 * list made from them and lets the game idle; only then does Open time the first showing and
 * Scroll the frames that follow. That order matters, as Scroll works on the gallery that Open left
 * showing. The times come from WorkTime, so they count the processor time of this thread and not
 * its sleeping.
 */
using SDL;
using Wubbix.Gallery;
using Wubbix.Slime;

namespace Bench;

/// <summary>A player with a thousand slimes opens the gallery and scrolls through it.</summary>
internal static class GalleryFrames
{
    /// <summary>
    /// The figure's name in Open spells this number out, so the two must change together.
    /// </summary>
    private const int Slimes = 1000;

    public static void Measure()
    {
        SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        string folder = Directory.CreateTempSubdirectory("gallery-bench").FullName;
        using (var window = new GameWindow("Bench", useOpenGl: true))
        {
            var (width, height) = window.PixelSize;
            using var host = new QuietHost(width, height, folder);
            Begin(host);
            // Fill takes its models from the list of the opened game, so it comes after Begin, and
            // the list is made once the copies are on disk.
            Fill();
            SlimeGalleryBasic.Instance.CreateSlimeList();
            SlimeGallery.Instance!.Prepare();
            // So much time passes between a player's start and the first visit.
            for (int i = 0; i < Figure.Times(200); i++)
            {
                // 200 rounds of 10 ms give other threads at least two seconds.
                Thread.Sleep(10);
                Frame(host, window);
            }
            Open(host, window);
            Scroll(host, window);
        }
        // Window and host are disposed of by now, so nothing of theirs still uses the folder.
        Directory.Delete(folder, recursive: true);
        SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private static void Begin(QuietHost host)
    {
        host.Stage.Pictures.IsPatient = false; // as in a window
        UserData.OnboardingState = PetOnboardingState.Done;
        Game.Open(host.Stage);
        while (!AppManager.Ready) host.Step();
        host.StepSeconds(3);
    }

    /// <summary>Copies of built-in slimes under names of their own.</summary>
    private static void Fill()
    {
        string[] models = [.. SlimeGalleryBasic.Instance.SlimeListElems.Select(slime => slime.Name).Where(name => !SlimeStorage.IsSlimeInternal(name))];
        Directory.CreateDirectory(SlimeStorage.GetPersistentFilePath());
        Directory.CreateDirectory(SlimeStorage.GetPersistentIconPath());
        for (int i = 0; i < Slimes; i++)
        {
            // The name must be new for each copy, because File.Copy throws if the target exists.
            string name = SlimeStorage.CreateUserFname(Slimer.CreateSlimeUUID(), isLocal: true, isQuest: false, $"Slime {i}", "dc", "");
            File.Copy(SlimeStorage.GetAssetFname(models[i % models.Length]), SlimeStorage.GetPersistentFname(name));
            File.Copy(SlimeStorage.GetAssetIconFname(models[i % models.Length]), SlimeStorage.GetPersistentIconFname(name));
        }
    }

    private static void Open(QuietHost host, GameWindow window)
    {
        double start = WorkTime.Now;
        SlimeGallery.Instance!.Show();
        host.Step();
        window.Show(host.Stage.Renderer);
        Figure.Print("gallery-open-1000-slimes", WorkTime.Now - start, "ms");
        for (int i = 0; i < 60; i++) Frame(host, window);
    }

    private static void Scroll(QuietHost host, GameWindow window)
    {
        var scroll = SlimeGallery.Instance!.Node.Find("Tab.User")!.GetBelow<ScrollView>()!;
        var times = new double[Figure.Times(300)];
        for (int i = 0; i < times.Length; i++)
        {
            // Set again before each frame, so that each begins at the same speed.
            scroll.Velocity = new(0, 2500);
            times[i] = Frame(host, window);
        }
        Array.Sort(times);
        Figure.Print("gallery-scroll-frame", times[times.Length / 2], "ms");
        // Of 300 sorted times this is index 297, the third slowest, so two stray frames can't set
        // the figure.
        Figure.Print("gallery-scroll-frame-slowest-of-100", times[times.Length * 99 / 100], "ms");
    }

    private static double Frame(QuietHost host, GameWindow window)
    {
        double start = WorkTime.Now;
        host.Step();
        window.Show(host.Stage.Renderer);
        return WorkTime.Now - start;
    }
}
