using Wubbix.Ads;
using Wubbix.Minigames;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Minigames;

/// <summary>A minigame, opened by a player who knows the pet well. No ads come between.</summary>
internal sealed class OpenGame : IDisposable
{
    /// <summary>No daily reward lies over the game.</summary>
    private static readonly (string, string) Alone = ("DailyRewardMode", "0");

    private readonly string folder = Directory.CreateTempSubdirectory("minigame").FullName;

    public OpenGame(Minigame row, params (string Key, string Value)[] remote)
    {
        Game = StartedGame.WithOldFriend(folder, [Alone, .. remote]);
        AdManager.Trouble = Trouble.NeverAnswers;
        row.Open();
        Game.StepSeconds(1.5f);
        Manager = AppManager.CurrentGame!;
        Coins = UserData.Coins;
    }

    public StartedGame Game { get; private set; }
    public GameManagerBase Manager { get; }

    /// <summary>Before the game began.</summary>
    public int Coins { get; }

    /// <summary>What the player has won since.</summary>
    public int Gain => UserData.Coins - Coins;

    /// <summary>Presses a button of a popup, as often as one likes.</summary>
    public void Press(string popup, string button, int times = 1)
    {
        var node = Stage.Current.Scenes.Find(popup)!.Find(button)!;
        for (int i = 0; i < times; i++) Game.Tap(node);
    }

    /// <summary>The game is killed, and started again later.</summary>
    public void KillAndStart()
    {
        Stage.Current.Preferences.Flush();
        Game.Dispose();
        Game = StartedGame.WithOldFriend(folder, Alone);
    }

    public void Dispose()
    {
        Game.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
