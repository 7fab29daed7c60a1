/*
 * Decides whether it is time to ask for a rating, and shows the popup if so. ShowIfNeeded checks
 * who plays, the connection and the dates in the preferences, then keeps a callback that Close
 * calls. OnRate marks the rating as done and starts Rate, which asks through RatingHelper and
 * closes after a delay. Coming back to the game closes it too, so Close has to bear being called
 * twice.
 */
using Wubbix.Pet;

namespace Wubbix.Services;

/// <summary>Asks grown-ups for stars, now and then, until they have given some.</summary>
public sealed class RatePopup : Panel, IPaused
{
    private const string LAST_KEY = "RATING_LAST_KEY", DONE_KEY = "RATING_DONE_KEY";

    private const float Top = 606, Height = 250;

    /// <summary>Seconds in which the store may come up.</summary>
    private const float StoreDelay = 2;

    private readonly BusyHold busy = new();
    private Action? callback;

    public static bool RatingDone
    {
        get => Stage.Current.Preferences.GetInt(DONE_KEY) > 0;
        set => Stage.Current.Preferences.SetInt(DONE_KEY, value ? 1 : 0);
    }

    public static Node Build()
    {
        var popup = new RatePopup();
        var look = new PopupLook("Having fun?", Top, Height) { RibbonWidth = 360, PetMood = "joy", IsFestive = true, WornByPet = BuildCrown(), ComesByItself = true };
        return PopupFrame.Build("RatePopup", look, popup,
            new("Text", look.At(300, 116, 420, 90)) { new Label("Tell the others\nand give me stars!", new TextStyle(20) { Weight = 135, LineHeight = 1.7f, Wrap = true }) },
            PaperButton.Primary("RateButton", look.At(300, Height, 290, 86), "marks/star", "Rate us", popup.OnRate),
            PaperButton.Close(look.At(548, 10, 66, 66), popup.Close));
    }

    /// <summary>True when the player was asked.</summary>
    public bool ShowIfNeeded(Action? callback = null)
    {
        this.callback = callback;
        // On false nothing is shown and the callback isn't called from here, so the caller has to
        // go on by itself.
        if (GateManager.IsChild() || RatingDone || OutsideServices.Current.InternetReachability == NetworkReachability.NotReachable || !UserData.OnBoardingDone) return false;
        // The limelight comes last because asking for it also takes it; a popup that isn't due
        // must not hold it.
        if (!IsTime() || !Limelight.TryTake()) return false;
        AppManager.AnalyticsEvent("RatingInit");
        // The days count from the asking, not from the answer, so closing without a rating also
        // starts the wait.
        GameUtils.SetPrefsDate(LAST_KEY, Clock.UtcNow);
        Show();
        return true;
    }

    public void OnRate()
    {
        if (RatingDone) return;
        // Set before Rate runs: it keeps a second tap from asking twice, and OnPause closes the
        // popup only when it is set.
        RatingDone = true;
        AppManager.AnalyticsEvent("RatingTap");
        Run(Rate());
    }

    public void Close()
    {
        busy.Set(false);
        Hide();
        var then = callback;
        // Forgotten before it is called, so when both OnPause and the end of Rate close the popup,
        // the game goes on just once.
        callback = null;
        then?.Invoke();
    }

    /// <summary>Whoever comes back from the store has answered.</summary>
    public void OnPause(bool isPaused)
    {
        if (!isPaused && RatingDone) Close();
    }

    private bool IsTime()
    {
        if (!Stage.Preferences.Has(LAST_KEY))
        {
            float minutes = FirebaseHelper.GetFloat("RatePopupMinutesToFirst", 10);
            // A negative number such as -1 means never to ask; 0 asks as soon as any time has
            // passed since the first run.
            return minutes > -.5f && (Clock.UtcNow - AppManager.FirstRunTime).TotalMinutes > minutes;
        }
        int days = FirebaseHelper.GetInt("RatePopupDaysBetween", 2);
        // Negative days switch the repeats off. With 2, a player asked on Monday at noon is asked
        // again after Wednesday noon at the earliest. The date is tested before it is read for the
        // sum.
        return days >= 0 && IsLastTimeKnown() && (Clock.UtcNow - GameUtils.GetPastDate(LAST_KEY, Clock.UtcNow)).TotalDays > days;
    }

    /// <summary>From a damaged date on, the days are counted anew.</summary>
    private bool IsLastTimeKnown()
    {
        try
        {
            GameUtils.StrToDate(Stage.Preferences.GetText(LAST_KEY));
            return true;
        }
        catch (Exception e) when (e is FormatException or OverflowException or ArgumentException)
        {
            AppManager.AnalyticsEvent("Error", new() { ["type"] = "RatingDateParse", ["message"] = e.Message });
            // Today replaces the unreadable date, so the next call can parse it and the full wait
            // starts from here.
            GameUtils.SetPrefsDate(LAST_KEY, Clock.UtcNow);
            return false;
        }
    }

    private IEnumerator<Wait> Rate()
    {
        // Close lifts this again, whether the delay or the return from the store comes first.
        busy.Set(true);
        AppManager.CrashlyticsLog("Ask for a rating");
        RatingHelper.AskForRating(inapp: true);
        yield return Wait.Seconds(StoreDelay);
        Close();
    }

    /// <summary>Stars land on the pet's head, from left to right.</summary>
    private static Node BuildCrown()
    {
        var crown = new Node("Crown", Rect.Centre(0, 0));
        (float X, float Y, float Size)[] places = [(-204, 96, 76), (-116, 176, 90), (0, 206, 110), (118, 176, 90), (208, 96, 76)];
        for (int i = 0; i < places.Length; i++)
        {
            var (x, y, size) = places[i];
            var star = new Node("Star", Rect.Centre(size, size).Shift(x, y))
            {
                new Animator(new Choreography().Start("Wait", new Clip().Scale(0, 0)).Then("Land", after: .3f + .07f * i).State("Land", new Clip().Scale(0, 2).Scale(.16f, .9f, EaseFunc.QuadraticEaseIn).Scale(.28f, 1))),
                new Image("marks/star"),
            };
            // Stars lean by their distance from the middle: -204 gives 12.24, 0 stays upright and
            // 208 gives -12.48.
            star.Angle = x * -.06f;
            crown.Add(star);
        }
        return crown;
    }
}
