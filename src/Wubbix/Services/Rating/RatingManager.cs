/*
 * Leads a player through up to three pages in one popup frame: stars, a few words, thanks.
 * HandleRating opens it through Ask when IsTime agrees, and each tap on a star passes through
 * SetRateResult, which lights the row and changes the pet's mood. OnRateDone stores the number and
 * starts GoOn, which picks the next page by rateResult. That field keeps its value until the next
 * Ask, since the feedback event reports it as well.
 */
using Wubbix.Slime;

namespace Wubbix.Services;

/// <summary>Asks grown-ups who have played for a while how much they like the pet. Its face follows the stars, and whoever gives few may say why.</summary>
public sealed class RatingManager : Panel
{
    private const string RATING_KEY = "Rating", AskTitle = "Do you like me?";

    /// <summary>Stars from which on the pet doesn't ask why, and from which on the others should hear of it.</summary>
    private const int Content = 3, Enthusiastic = 5;

    /// <summary>Seconds that the slime must have been moved.</summary>
    private const float EnoughPlay = 180;

    /// <summary>Seconds in which the store may come up.</summary>
    private const float StoreDelay = 2;

    private const float Top = 560, StarsHeight = 300, FeedbackHeight = 420, ThanksHeight = 250;

    /// <summary>
    /// Indexed by the number of stars, so it needs six entries: the first is for no star yet, the
    /// last for five.
    /// </summary>
    private static readonly string[] Moods = ["eager", "surprised", "curious", "content", "eager", "joy"];

    private readonly Node rateStarPanel, rateFeedbackPanel, rateThanksPanel;
    private readonly RatingStar[] stars;
    private readonly InputField feedbackInput;
    private readonly AgreeButton rateDoneButton;
    private int rateResult;

    private RatingManager(PopupLook look)
    {
        // Stars count from 0 in the row but from 1 as an answer: the third one has at = 2 and
        // reports 3.
        stars = [.. Enumerable.Range(0, 5).Select(at => new RatingStar(at, () => TapStar(at + 1)))];
        rateDoneButton = new("RateDoneButton", OnRateDone);
        feedbackInput = FeedbackPaper.Build(look.At(300, 222, 460, 220));
        rateStarPanel = BuildStarPanel(look);
        rateFeedbackPanel = new("RateFeedbackPanel", Rect.Fill())
        {
            new Node("Question", look.At(300, 80, 440, 36)) { new Label("What can be better?", new TextStyle(18) { Weight = 135 }) },
            feedbackInput.Node,
            PaperButton.Primary("SendButton", look.At(300, FeedbackHeight, 250, 86), "Send", OnRateFeedback),
        };
        rateThanksPanel = new("RateThanksPanel", Rect.Fill())
        {
            new Node("Heart", look.At(300, 112, 104, 104)) { new Image("marks/heart") },
            new Node("Text", look.At(300, 186, 440, 36)) { new Label("That makes me happy", new TextStyle(18) { Weight = 135 }) },
        };
    }

    public static Node Build()
    {
        var look = new PopupLook(AskTitle, Top, StarsHeight) { Width = 540, RibbonWidth = 380 };
        var manager = new RatingManager(look);
        return PopupFrame.Build("RatePanel", look, manager,
            manager.rateStarPanel, manager.rateFeedbackPanel, manager.rateThanksPanel, PaperButton.Close(look.At(562, 10, 66, 66), manager.Hide));
    }

    /// <summary>Asks when it is time.</summary>
    public void HandleRating()
    {
        // A panel that is already open is left alone, since Ask would put the stars back to none.
        if (!Node.Active && IsTime()) Ask();
    }

    public void Ask()
    {
        // Clears what an earlier round left behind. Done stays off until a star is tapped, because
        // a stored 0 would count as not rated.
        SetRateResult(0);
        SetRateDoneActivation(false);
        Show();
        Open(rateStarPanel, AskTitle, StarsHeight);
    }

    public void SetRateResult(int rate)
    {
        rateResult = rate;
        // With a rate of 3 the stars 0, 1 and 2 are lit, and 3 and 4 go out, so tapping a lower
        // star takes some back.
        for (int i = 0; i < stars.Length; i++) stars[i].IsLit = i < rate;
        Get<PopupFrame>()!.PetMood = Moods[rate];
    }

    public void SetRateDoneActivation(bool isActive) => rateDoneButton.IsReady = isActive;

    public void OnRateDone()
    {
        // Any number but 0 here makes IsTime refuse from now on, even if the player closes the
        // panel before the next page.
        Stage.Preferences.SetInt(RATING_KEY, rateResult);
        AppManager.AnalyticsEvent("Rate", Details());
        // Takes the stars away at once; with five stars the next page comes only after the delay
        // in GoOn, and they must not be tapped meanwhile.
        rateStarPanel.Active = false;
        Run(GoOn());
    }

    /// <summary>For screens made before there was <see cref="OnRateDone"/>.</summary>
    public static void OnRate(int rate) => Log.Error($"No longer used. {rate} stars are lost.");

    public void OnRateFeedback()
    {
        // Blank words aren't sent, but the player is thanked all the same.
        if (!string.IsNullOrWhiteSpace(feedbackInput.Text))
        {
            var details = Details();
            details["feedback"] = feedbackInput.Text;
            AppManager.AnalyticsEvent("Feedback", details);
        }
        ShowThanks();
    }

    private static bool IsTime()
    {
        // A shortcut past all the conditions below, for trying the panel out.
        if (GameUtils.IsEditorLeftShift) return true;
        // Only a known age below senior rules a player out; while the age isn't determined, the
        // other conditions decide.
        if (GateManager.IsAgeDetermined() && !GateManager.IsSenior()) return false;
        // Three things must hold: more than 180 seconds of moving slime, no stored rating, and a
        // first run more than a day ago.
        return Economics.Instance.SlimeMoveTime > EnoughPlay && Stage.Current.Preferences.GetInt(RATING_KEY) == 0
            && AppManager.FirstRunTime < Stage.Current.Clock.UtcNow.AddDays(-1);
    }

    private void TapStar(int rate)
    {
        SetRateResult(rate);
        SetRateDoneActivation(true);
        // The hops run along the row: with three stars they start at 0, .04 and .08 seconds. The
        // stars must be lit before, as Hop moves the lit picture.
        for (int i = 0; i < rate; i++) stars[i].Hop(after: i * .04f);
    }

    private IEnumerator<Wait> GoOn()
    {
        // Five stars open the store and then the thanks, three or four get the thanks alone, and
        // one or two are asked for words.
        if (rateResult >= Enthusiastic)
        {
            RatingHelper.FromNativeShare();
            yield return Wait.Seconds(StoreDelay);
        }
        if (rateResult < Content) AskForWords();
        else ShowThanks();
    }

    private void AskForWords()
    {
        Open(rateFeedbackPanel, "Tell me more", FeedbackHeight);
        // The same field serves each round, so earlier words have to go before the player types.
        feedbackInput.Text = "";
        feedbackInput.Focus();
    }

    private void ShowThanks()
    {
        Open(rateThanksPanel, "Thank you!", ThanksHeight);
        // Overrides the mood that the stars had set, so the pet is joyful even after one star.
        Get<PopupFrame>()!.PetMood = "joy";
    }

    private void Open(Node panel, string title, float height)
    {
        // Exactly one page is active afterwards; title and height belong to the frame they share
        // and have to change with it.
        foreach (var one in (Node[])[rateStarPanel, rateFeedbackPanel, rateThanksPanel]) one.Active = one == panel;
        var frame = Get<PopupFrame>()!;
        (frame.Title, frame.Height) = (title, height);
        panel.Play(Motions.SlapOn);
    }

    private Dictionary<string, object> Details() => new()
    {
        ["slime"] = Slimer.Instance?.SlimeName ?? "", ["rate"] = rateResult, ["FPS"] = Slimer.Instance?.GetRoundedFPS() ?? 0,
    };

    private Node BuildStarPanel(PopupLook look)
    {
        var row = new Node("RateStars", look.At(300, 168, 490, 100));
        foreach (var star in stars) row.Add(star.Build());
        return new("RateStarPanel", Rect.Fill())
        {
            new Node("Question", look.At(300, 80, 440, 36)) { new Label("Tap a star", new TextStyle(18) { Weight = 135 }) },
            row, rateDoneButton.Build(look.At(300, StarsHeight, 250, 86), "Done"),
        };
    }
}
