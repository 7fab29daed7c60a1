/*
 * Asks after a lost round whether to play on for a video, and answers through the callbacks given
 * to Show. If no offer is allowed, onStop is called at once; otherwise a countdown runs until
 * WatchAd or StopGame is chosen, and its end counts as StopGame. A video that succeeds leads to
 * onContinue, a failed one starts the countdown again. GameStarted has to run at the start of each
 * game, since it resets the number of offers that CanOffer limits.
 */
using Wubbix.Ads;

namespace Wubbix.Minigames;

/// <summary>Offers to go on with a lost game for a video. Whoever thinks too long has declined.</summary>
public sealed class GameContinuePopup : Panel
{
    private const string SESSION_COUNT_KEY = "GameSessionCount";
    private const float Top = 500, Height = 392;

    /// <summary>Seconds before the ring begins to run out, and until it has.</summary>
    private const float Pause = .5f, Thinking = 5;

    private static readonly Choreography Beating = new Choreography().Start("Beat", new Clip().Scale(.12f, 1.1f, EaseFunc.QuadraticEaseOut).Scale(.34f, 1).Scale(.44f, 1.06f).Scale(.64f, 1).Lasting(1).Loop());

    private readonly Gauge progressFill = new(22) { Color = Palette.Tomato, Value = 1 };
    private readonly Animator heart = new(Beating);
    private Action? onContinue, onStop;
    private string game = "";
    /// <summary>
    /// Set only while the player can still decide. WatchAd and StopGame do nothing without it, so a
    /// second press, or one during the video, has no effect.
    /// </summary>
    private Routine? countdown;

    private sealed class Session
    {
        public int Offers;
    }

    private int CountInSession { get => Stage.One<Session>().Offers; set => Stage.One<Session>().Offers = value; }

    public static Node Build()
    {
        var popup = new GameContinuePopup();
        var look = new PopupLook("One more try?", Top, Height) { Width = 480, RibbonWidth = 380, PetMood = "begging", ComesByItself = true };
        var stop = PaperButton.Secondary("StopButton", look.At(300, Height + 108, 220, 68), "No, thanks", popup.StopGame);
        stop.Add(new AndroidBackHandler());
        return PopupFrame.Build("GameContinuePopup", look, popup,
            new("Countdown", look.At(300, 170, 208, 208))
            {
                new Paper(Disc), new Node("ProgressFillMask", Rect.Centre(194, 194)) { popup.progressFill },
                new Node("Heart", Rect.Centre(122, 122).Shift(0, -4)) { popup.heart, new Image("marks/heart") },
            },
            new("Text", look.At(300, 312, 420, 40)) { new Label("Watch a video and play on", new TextStyle(16.5f) { Weight = 130 }) },
            PaperButton.Video("WatchButton", look.At(300, Height, 300, 86), "Play on", popup.WatchAd), stop);
    }

    private static PaperStyle Disc { get; } = new(sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Width / 2), new Cut(new(0xFFFFE9CF)) { Edge = 7 }));

    /// <summary>How many minigames the player has begun.</summary>
    public static int GetGameSessionCount() => Stage.Current.Preferences.GetInt(SESSION_COUNT_KEY);

    /// <summary>Every game calls it once when it begins.</summary>
    public static void GameStarted()
    {
        Stage.Current.Preferences.SetInt(SESSION_COUNT_KEY, GetGameSessionCount() + 1);
        Stage.Current.One<Session>().Offers = 0;
    }

    /// <summary>Exactly one of the two is called: at once when there is nothing to offer.</summary>
    public void Show(string gameID, Action onContinue, Action? onStop)
    {
        (this.onContinue, this.onStop, game) = (onContinue, onStop, gameID);
        if (!CanOffer())
        {
            Take(ref this.onStop)?.Invoke();
            return;
        }
        CountInSession++;
        Show();
        StartCountdown();
    }

    public override void Hide()
    {
        // However the popup gets closed, the countdown must end with it, or it would run on to
        // StopGame.
        StopCountdown();
        base.Hide();
    }

    public void WatchAd()
    {
        if (countdown is null) return;
        StopCountdown();
        AppManager.AnalyticsEvent("GameContinueWatchRV", new() { ["gameID"] = game, ["countInSession"] = CountInSession });
        FlowManager.SimpleRVShow(AdFlow.ContinueGame, OnAdOK, OnAdFail, OnAdFail);
    }

    public void StopGame()
    {
        if (countdown is null) return;
        StopCountdown();
        AppManager.AnalyticsEvent("GameContinueSkip", new() { ["gameID"] = game });
        // Taken out first and called last, so a callback that shows this popup again finds it
        // closed, and its new callbacks are kept.
        var stop = Take(ref onStop);
        Hide();
        stop?.Invoke();
    }

    /// <summary>
    /// With the defaults of 1, the first game gets no offer and each later one at most one.
    /// Availability is asked last, so its failure analytics are sent only when an offer was
    /// otherwise due.
    /// </summary>
    private bool CanOffer() =>
        GetGameSessionCount() > FirebaseHelper.GetInt("GameContinueDelay", 1)
        && CountInSession < FirebaseHelper.GetInt("GameContinueMaxAllowed", 1)
        && AdManager.IsAvailable(AdFlow.ContinueGame, sendFailureAnalytics: true);

    private void OnAdOK()
    {
        // If the popup was closed during the video, the game doesn't go on.
        if (!Node.Active) return;
        var goOn = Take(ref onContinue);
        Hide();
        goOn?.Invoke();
    }

    private void OnAdFail()
    {
        // The countdown starts over with its full time, so the player can try the video again or
        // decline.
        if (Node.Active) StartCountdown();
    }

    private void StartCountdown()
    {
        StopCountdown();
        countdown = Run(CountDown());
    }

    private void StopCountdown()
    {
        countdown?.Stop();
        countdown = null;
    }

    private IEnumerator<Wait> CountDown()
    {
        SetTime(1);
        yield return Wait.Seconds(Pause);
        // Adds up the frames' times after the pause, so without a press the offer ends after about
        // .5 + 5 = 5.5 s.
        for (float t = 0; t <= Thinking;)
        {
            yield return Wait.Frame;
            t += Clock.Delta;
            SetTime(1 - Math.Clamp(t / Thinking, 0, 1));
        }
        StopGame();
    }

    /// <param name="fill">What is left, 0..1.</param>
    private void SetTime(float fill)
    {
        progressFill.Value = fill;
        // The heart beats faster as the time runs out: speed 1 at a full ring, 1.75 at half, 2.5
        // when it is empty.
        heart.Speed = 1 + 1.5f * (1 - fill);
    }

    private static Action? Take(ref Action? action)
    {
        var taken = action;
        action = null;
        return taken;
    }
}
