using Wubbix.Ads;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Collections;

/// <summary>A game that can be closed at any moment and opened again, on any day. No ads ever come.</summary>
internal sealed class PrizeGame : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("prizes").FullName;
    private readonly Dictionary<string, string> remote = new() { ["LuckyWheelMode"] = "1", ["DailyRewardMode"] = "0", ["SeasonRewardMode"] = "0" };
    private DateTimeOffset start;

    public PrizeGame(params (string Key, string Value)[] values) : this(new DateTimeOffset(2026, 5, 1, 12, 0, 0, TimeSpan.Zero), values) { }

    /// <param name="first">When the player opens the game for the first time, by their own clock.</param>
    public PrizeGame(DateTimeOffset first, params (string Key, string Value)[] values)
    {
        foreach (var (key, value) in values) remote[key] = value;
        using (var stored = new Preferences(Path.Combine(folder, Host.PreferencesFile)))
        {
            stored.SetInt("onboarding.state", (int)PetOnboardingState.Done);
            stored.SetInt("GamesPressCount", 1);
            stored.SetInt("CustomizePressCount", 1);
            stored.SetInt("UserOpenedMP", 1);
        }
        Now = Open(first);
        // Only the second session has presents.
        Reopen(hoursLater: 0);
    }

    public StartedGame Now { get; private set; }

    public void Reopen(float hoursLater)
    {
        Now.Dispose();
        Now = Open(start.AddHours(hoursLater));
    }

    public void Dispose()
    {
        Now.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private StartedGame Open(DateTimeOffset at)
    {
        start = at;
        var game = new StartedGame(folder, at, new() { Published = remote, Values = remote });
        game.WaitUntilReady();
        AdManager.Trouble = Trouble.NeverAnswers;
        game.StepSeconds(2);
        return game;
    }
}
