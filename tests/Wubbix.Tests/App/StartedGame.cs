using System.Numerics;
using Wubbix.Services;

namespace Wubbix.Tests.App;

/// <summary>The whole game without a window, on a clock of its own. It hears every analytics event.</summary>
internal sealed class StartedGame : IDisposable
{
    private const string EventMark = "Sent an Analytics Event: ";

    private static readonly DateTimeOffset Today = new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero);

    private readonly QuietHost host;
    private readonly GameCalendar calendar;

    /// <param name="now">By the player's clock.</param>
    public StartedGame(string folder, DateTimeOffset now, FakeRemoteConfig? config = null, Platform? platform = null, bool hasAnswered = true, Action? prepare = null)
    {
        Log.Written += Listen;
        host = new QuietHost(dataFolder: folder, platform: platform);
        if (hasAnswered) AnswerTheGate(host.Stage.Preferences, now);
        host.Stage.Clock.Calendar = calendar = new(now, host.Stage.Clock);
        OutsideServices.Current.RemoteConfig = Config = config ?? new();
        prepare?.Invoke();
        Game.Open(host.Stage);
    }

    /// <summary>Somebody older than any setting makes a child of, who doesn't mind ads.</summary>
    private static void AnswerTheGate(Preferences stored, DateTimeOffset now)
    {
        if (stored.Has("GateApproved")) return;
        GameUtils.SetPrefsDate("GateApproved", now.UtcDateTime);
        stored.SetInt("GDPRApproved", 1);
        if (!stored.Has("BirthYear")) stored.SetInt("BirthYear", 1);
    }

    public FakeRemoteConfig Config { get; }
    public Stage Stage => host.Stage;
    public List<string> Events { get; } = [];

    /// <summary>What the latest event of a name has told, as "key: value, ...".</summary>
    public Dictionary<string, string> Details { get; } = [];

    public List<string> Errors { get; } = [];

    /// <summary>A pet whose owner knows everything, and whose needs don't change by themselves.</summary>
    public static StartedGame WithOldFriend(string folder, params (string Key, string Value)[] remote) => WithOldFriend(folder, prepare: null, remote);

    public static StartedGame WithOldFriend(string folder, Action? prepare, params (string Key, string Value)[] remote)
    {
        using (var stored = new Preferences(Path.Combine(folder, Host.PreferencesFile)))
        {
            stored.SetInt("onboarding.state", (int)PetOnboardingState.Done);
            stored.SetText("FirstRunTime", GameUtils.DateToStr(Today.AddDays(-1).UtcDateTime));
            foreach (string counter in (string[])["CustomizePressCount", "GamesPressCount", "UserOpenedMP"]) stored.SetInt(counter, 1);
            foreach (string need in (string[])["happiness", "fullness", "wakefullness", "cleanliness"]) stored.SetFloat("status." + need, .97f);
        }
        var values = remote.ToDictionary();
        // They would cover the room on the first day.
        values.TryAdd("DailyRewardMode", "0");
        values.TryAdd("NoAdsPopupDelayHours", "-1");
        // A banner would push the furniture up.
        values.TryAdd("AdBannerMinHours", "876000");
        foreach (string need in (string[])["Happiness", "Fullness", "Cleanliness", "Wakefulness"]) values[need + "UpdateFactorPerLevel"] = "100000";
        var game = new StartedGame(folder, Today, new() { Published = values, Values = values }, prepare: prepare);
        game.WaitUntilReady();
        game.StepSeconds(1);
        return game;
    }

    /// <summary>Seconds of game time until the player can begin.</summary>
    public double WaitUntilReady(float limit = 20)
    {
        while (!AppManager.Ready)
        {
            Assert.True(Stage.Clock.Time < limit, "The game never gets ready.");
            host.Step();
        }
        return Stage.Clock.Time;
    }

    /// <summary>The first node of that name in any scene, hidden ones too.</summary>
    public Node Find(string name) => Stage.Scenes.All.SelectMany(static scene => scene.Roots).Select(root => root.Find(name)).First(static node => node is not null)!;

    public void StepSeconds(float seconds) => host.StepSeconds(seconds);

    /// <summary>The hand that shows what to do, as soon as it is there; it begins where the player should.</summary>
    public Node WaitForHand()
    {
        double latest = Stage.Clock.Time + 5;
        while (!FingerPanel.Instance!.IsActive(delayCountsActive: false))
        {
            Assert.True(Stage.Clock.Time < latest, "No hand shows what to do.");
            host.Step();
        }
        return Find("FingerTarget");
    }

    /// <summary>The game stays open, but stands still meanwhile.</summary>
    public void Skip(float minutes) => calendar.Skipped += TimeSpan.FromMinutes(minutes);

    // ---- fingers

    public void Tap(Node node) => host.Tap(OnScreen(node));
    /// <summary>A finger goes down and stays.</summary>
    public void Hold(Node node) => Stage.Fingers.Press(0, OnScreen(node));

    /// <summary>A finger goes from thing to thing without leaving the screen.</summary>
    public void Draw(IEnumerable<Node> path)
    {
        Vector2 at = default;
        foreach (var node in path)
        {
            bool isFirst = at == default;
            at = OnScreen(node);
            if (isFirst) Stage.Fingers.Press(0, at);
            else Stage.Fingers.Move(0, at);
            StepSeconds(.05f);
        }
        Stage.Fingers.Lift(0, at);
        StepSeconds(.05f);
    }

    public void Tap(float x, float y) => host.Tap(OnScreen(x, y));

    /// <summary>Strokes from one point of the drawing board to another.</summary>
    public void Stroke(float fromX, float fromY, float toX, float toY, int frames = 10) => host.Drag(OnScreen(fromX, fromY), OnScreen(toX, toY), frames);

    /// <summary>Carries a thing to another.</summary>
    public void Carry(Node thing, Node to) => host.Drag(OnScreen(thing), OnScreen(to), 30);

    /// <summary>Carries a thing to a point of the board, waits, and lets go in a quick movement from there.</summary>
    public void Flick(Node thing, float fromX, float fromY, float x, float y)
    {
        var (from, hand) = (OnScreen(thing), OnScreen(fromX, fromY));
        Stage.Fingers.Press(0, from);
        host.Step();
        Stage.Fingers.Move(0, hand);
        host.StepSeconds(1);
        for (int i = 1; i <= 4; i++)
        {
            Stage.Fingers.Move(0, hand + new Vector2(x, -y) * i / 4);
            host.Step();
        }
        Stage.Fingers.Lift(0, hand + new Vector2(x, -y));
        host.Step(2);
    }

    /// <summary>Rubs one thing over another, to and fro.</summary>
    public void Scrub(Node with, Node thing)
    {
        var from = OnScreen(with);
        Stage.Fingers.Press(0, from);
        host.Step();
        for (int i = 0; i < 90; i++)
        {
            var at = OnScreen(thing) + new Vector2(i % 12 < 6 ? 70 : -70, 0);
            from = Vector2.Lerp(from, at, .5f);
            Stage.Fingers.Move(0, from);
            host.Step();
        }
        Stage.Fingers.Lift(0, from);
        host.Step(2);
    }

    /// <summary>The screen is as large as the board.</summary>
    private static Vector2 OnScreen(float x, float y) => new(x, Canvas.BoardHeight - y);

    private static Vector2 OnScreen(Node node) => (node.GetInParents<Canvas>()?.View ?? Camera.Main!).ToScreen(node.Position);

    public int Count(string name) => Events.Count(e => e == name);

    public void Dispose()
    {
        host.Dispose();
        Log.Written -= Listen;
    }

    private void Listen(LogEntry entry)
    {
        if (entry.Text.StartsWith(EventMark, StringComparison.Ordinal))
        {
            string[] parts = entry.Text[EventMark.Length..].Split(" - ", 2);
            Events.Add(parts[0]);
            Details[parts[0]] = parts[1];
        }
        if (entry.Level == LogLevel.Error) Errors.Add(entry.Text);
    }
}
