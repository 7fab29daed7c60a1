using System.Globalization;
using Wubbix.Services;

namespace Wubbix.Tests.App;

/// <summary>
/// Whatever a player does, the game reports no error, there is always a way home, and what they own stays theirs, even if the
/// game is killed: that happens to every other one.
/// PLAY_MINUTES=600 plays for longer, of the game's time; PLAY_SEED=2 plays something else.
/// </summary>
public sealed class RandomPlayTests : IDisposable
{
    /// <summary>Seconds of the game's time.</summary>
    private const float Patience = 240;

    private static readonly int Minutes = Setting("PLAY_MINUTES", 3), Seed = Setting("PLAY_SEED", 1);

    /// <summary>However short it is, the second start follows an orderly end and the third a kill.</summary>
    private static readonly int Starts = Math.Max(3, Minutes / 3);

    private readonly string folder = Directory.CreateTempSubdirectory("random-play").FullName;
    private readonly Random random = new(Seed);
    private DateTimeOffset now = new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>The backup is beside it.</summary>
    private string Data => Path.Combine(folder, "data");

    /// <summary>What a killed game has left behind.</summary>
    private string Remains => Path.Combine(folder, "remains");

    [Theory, InlineData(0), InlineData(15)]
    public void Random_play_finds_no_error_and_no_dead_end(int milestone)
    {
        var owned = (Coins: 0, Gems: 0, Things: 0);
        bool isKilled = false;
        for (int start = 0; start < Starts; start++, isKilled = !isKilled)
        {
            using var game = Start();
            if (start == 0 && milestone > 0) Advance(milestone);
            var kept = Owned();
            Assert.True(kept.Coins >= owned.Coins && kept.Gems >= owned.Gems && kept.Things >= owned.Things, $"{owned} became {kept} between two starts.");
            Play(game, goesHome: !isKilled);
            owned = Owned();
            if (isKilled) KeepRemains(game);
            else game.Stage.Pause(true); // as when its window is closed
            now = now.AddSeconds(game.Stage.Clock.RealTime);
        }
    }

    private void Play(StartedGame game, bool goesHome)
    {
        var player = new RandomPlayer(game, random);
        while (game.Stage.Clock.RealTime < Minutes * 60 / Starts && !game.Stage.IsQuitting)
        {
            player.Act();
            Assert.True(game.Errors.Count == 0, $"{game.Errors.FirstOrDefault()}\nSeed {Seed}:\n{player.Story}");
        }
        Assert.True(!goesHome || game.Stage.IsQuitting || player.FindsHome(Patience), $"There is no way home. Seed {Seed}:\n{player.Story}");
        Assert.True(game.Errors.Count == 0, $"{game.Errors.FirstOrDefault()}\nSeed {Seed}:\n{player.Story}");
    }

    private StartedGame Start()
    {
        Directory.CreateDirectory(Data);
        if (Directory.Exists(Remains))
        {
            Directory.Delete(Data, recursive: true);
            Directory.Move(Remains, Data);
        }
        var game = new StartedGame(Data, now, prepare: static () =>
            OutsideServices.Current.RemoteConfig = new LocalRemoteConfig(Stage.Current.Assets, Stage.Current.DataFolder, Stage.Current.Clock));
        game.Stage.Random = new(random.Next());
        game.WaitUntilReady();
        return game;
    }

    /// <summary>A game that ends in order writes more than one that is killed.</summary>
    private void KeepRemains(StartedGame game)
    {
        game.Stage.Preferences.Flush();
        foreach (string file in Directory.GetFiles(Data, "*", SearchOption.AllDirectories))
        {
            // The safety copy may be in the making.
            if (file.Contains(".copy")) continue;
            string to = Path.Combine(Remains, Path.GetRelativePath(Data, file));
            Directory.CreateDirectory(Path.GetDirectoryName(to)!);
            File.Copy(file, to);
        }
    }

    private static void Advance(int milestone)
    {
        var menu = CommonUIManager.DebugMenuScreen!;
        menu.SetOnboardingDone();
        while (UserData.CurrentLevel < milestone) menu.AddLevel();
        menu.MoreMoney();
    }

    private static (int Coins, int Gems, int Things) Owned() =>
        (UserData.Coins + UserData.PendingGameCoins, Economics.Instance.Credits, CreateData.Instance.Elements.Count(static element => !element.IsLockedInAlbum));

    private static int Setting(string name, int otherwise) =>
        int.TryParse(Environment.GetEnvironmentVariable(name), CultureInfo.InvariantCulture, out int value) ? value : otherwise;
}
