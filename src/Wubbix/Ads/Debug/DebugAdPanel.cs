/*
 * Counts down to the reward and then offers the close button; without a reward it can be closed
 * from the first update. Build makes the component and furnishes the cinema around it, and Update
 * drives the film, the number, the clock and the buttons from the one field left. Each way out, by
 * close button, going back or a tester's button, goes through End, which takes the canvas down and
 * then calls a single action.
 */
namespace Wubbix.Ads;

/// <summary>Stands in for a full-screen ad while no ad network is connected, and says so. It can be watched, left early, or fail.</summary>
public sealed class DebugAdPanel : Component, IUpdated
{
    /// <summary>What lies in the screen's upper corner.</summary>
    public const string Corner = "Corner";

    private static readonly TextStyle Words = new(20) { Weight = 142, LineHeight = 1.7f };
    private static readonly TextStyle Info = new(12.5f) { Weight = 128, Color = Palette.Plum };
    private static readonly TextStyle Count = new(143) { Weight = 150 };

    private readonly Action onClose;
    private readonly Action? onSkip;
    private readonly FilmCountdown film = new();
    private readonly Label count = new(Count);
    private readonly Gauge clock = new(9) { Color = Palette.Tomato };
    private readonly Label words = new("", Words);
    private readonly Node clockDisc, closeButton, gift = new Node("Gift", Rect.Centre(230, 230)) { new Image("prizes/gift") }.Hidden();
    private readonly float rewardSeconds;
    /// <summary>
    /// Seconds until the reward, from rewardSeconds down to 0 and never below. Zero from the start
    /// means that there is nothing to wait for.
    /// </summary>
    private float left;

    private DebugAdPanel(Action onClose, Action? onSkip, float rewardSeconds)
    {
        (this.onClose, this.onSkip, this.rewardSeconds, left) = (onClose, onSkip, rewardSeconds, rewardSeconds);
        clockDisc = new("RewardClock", Rect.At(new(1, 1), 72, 72).Shift(-26, -30))
        {
            new Paper(PaperStyle.Disc), new Node("Ring", Rect.Centre(65, 65)) { clock }, new Node("Gift", Rect.Centre(40, 40)) { new Image("prizes/gift") },
        };
        closeButton = PaperButton.Close(Rect.At(new(1, 1), 67, 67).Shift(-28.5f, -32.5f), () => End(onClose));
        // Update shows it as soon as no time is left.
        closeButton.Active = false;
    }

    public static Node Build(string? info, Action onClose, Action? onSkip, Action? onFail, float rewardSeconds)
    {
        var ad = new DebugAdPanel(onClose, onSkip, rewardSeconds);
        // Leave pairs a button with AndroidBackHandler, so going back follows the rules of the
        // Leave method rather than always closing the ad.
        var panel = new Node("DebugAdPanel", Rect.Fill()) { ad, new TouchArea(), new Node("Leave") { new Button(ad.Leave), new AndroidBackHandler() } };
        Cinema.Furnish(panel, ad.BuildScreen(info, onFail));
        // Added after the cinema so that it lies on top. AppAdManagerDebugUI finds it by this name
        // to move it below the notch.
        panel.Add(new Node(Corner, Rect.Fill()) { ad.clockDisc, ad.closeButton });
        return panel;
    }

    public void Update()
    {
        // Remembered before the subtraction, so that the reward appears only in the update that
        // crosses zero. An ad without a reward starts at zero and never shows the gift.
        bool wasRunning = left > 0;
        left = Math.Max(0, left - Clock.RealDelta);
        if (wasRunning && left <= 0) ShowReward();
        film.Seconds = left;
        // Rounded up, so 4.2 seconds read as 5 and the last number seen is 1.
        count.Text = left > 0 ? $"{MathF.Ceiling(left)}" : "";
        clock.Value = left / rewardSeconds;
        clockDisc.Active = left > 0;
        closeButton.Active = left <= 0;
    }

    private void ShowReward()
    {
        gift.Appear();
        Say("Your reward is ready!");
    }

    private void Say(string whatToDo) => words.Text = $"No ad network connected\n{whatToDo}";

    private Node BuildScreen(string? info, Action? onFail)
    {
        Say(left > 0 ? "Wait for your reward" : "Close it and play on");
        // With the pivot in the middle, the shift by 223, half the height of 446, keeps the film's
        // upper edge on that of the screen.
        var picture = new Node("Film", Rect.Top(432, 446).Shift(0, -223).PivotAt(.5f, .5f)) { film };
        // Chosen once, while left still holds the full time. Without a reward the count label is
        // attached to nothing, and Update can still write to it.
        picture.Add(left > 0 ? new Node("Count", Rect.Fill()) { count } : new Node("Nothing", Rect.Centre(210, 210)) { new Image("marks/film-asleep") });
        picture.Add(gift);
        return new("Screen", Rect.OnBoard(300, 463, 432, 590))
        {
            new Paper(Cinema.Screen),
            picture,
            new Node("Words", Rect.Top(420, 80).Shift(0, -464)) { words },
            BuildTape(),
            BuildTools(info, onFail),
        };
    }

    private static Node BuildTape()
    {
        // The pivot is in the middle and there is no shift, so the tape lies across the screen's
        // upper edge and tilts about its centre.
        var tape = Cinema.BuildTape("Test ad", Rect.Top(380, 46).PivotAt(.5f, .5f));
        tape.Angle = 1.5f;
        return tape;
    }

    /// <summary>For those who test the ads.</summary>
    private Node BuildTools(string? info, Action? onFail)
    {
        var tools = new Node("Tools", Rect.Fill()) { new Node("Info", Rect.Bottom(420, 30).Shift(0, 13)) { new Label(info ?? "", Info) } };
        // A lone button stands in the middle. Two stand at -64 and 64, which leaves 16 between
        // them at a width of 112.
        float x = onSkip is null || onFail is null ? 0 : 64;
        if (onSkip is not null) tools.Add(BuildSmallButton("SkipButton", -x, "Skip", onSkip));
        if (onFail is not null) tools.Add(BuildSmallButton("FailButton", x, "Fail", onFail));
        // The tools are built for players too but stay hidden, as info is null for them.
        tools.Active = info is not null;
        return tools;
    }

    private Node BuildSmallButton(string name, float x, string text, Action action) => new(name, Rect.Bottom(112, 46).Shift(x, -83))
    {
        new Paper(PaperStyle.Round(Palette.Cream, Palette.Sand)), new Button(() => End(action)), new ButtonSound(),
        new Node("Text", Rect.Fill(0, 0, 0, 5)) { new Label(text, new TextStyle(16) { Weight = 140 }) },
    };

    /// <summary>Who goes before the end gets no reward.</summary>
    private void Leave()
    {
        // Once the time is up, leaving counts as closing and earns the reward. Before that it
        // counts as skipping, and without onSkip nothing happens and the ad stays.
        if (left <= 0) End(onClose);
        else if (onSkip is not null) End(onSkip);
    }

    private void End(Action action)
    {
        // The panel must hang two levels below the root, as AppAdManagerDebugUI.Open arranges. The
        // canvas goes first, so an action that opens another ad doesn't find this one still on the
        // screen.
        Node.Parent!.Parent!.Destroy();
        action();
    }
}
