/*
 * Offers to wrap one of the player's slimes as a gift. ShowIfNeeded looks for a slime that can be
 * given, checks the waiting times and opens the panel through Show, which remembers the slime.
 * Both buttons end in GiftTipClosed, and the gift button then hands the remembered slime to
 * GiftCreator. Counters and dates in the preferences decide whether the tip may come again.
 */
using Wubbix.Pet;

namespace Wubbix.Gallery;

/// <summary>Tells players who have never sent a gift that their slimes can travel.</summary>
public sealed class GiftTipPanel : Panel
{
    private const int MINUTES_BEFORE_FIRST_TIP = 120, MINUTES_BETWEEN_GIFT_TIPS = 720;
    private const string GIFT_CREATE_INIT_KEY = "GiftCreateInit", GIFT_TIP_TIME_KEY = "GiftTipTime";

    private readonly JarView jar = new();
    private SlimeUIElement slime;

    /// <summary>None before the main scene is there.</summary>
    public static GiftTipPanel? Instance => Stage.Current.Scenes.Get<GiftTipPanel>();

    public static Node Build()
    {
        var tip = new GiftTipPanel();
        var look = new PopupLook("A gift?", 500, 452) { RibbonWidth = 320, PetMood = "love", ComesByItself = true };
        var later = PaperButton.Quiet("LaterButton", look.At(300, 502, 200, 62), "Later", () => tip.GiftTipClosed(later: true));
        later.Add(new AndroidBackHandler());
        return PopupFrame.Build("GiftTipPanel", look, tip,
            new("Text", look.At(300, 84, 420, 56)) { new Label("A friend would love this slime!", TextStyle.Speech with { SmallestSize = 14 }) },
            new("Jar", look.At(300, 214, 258, 185)) { tip.jar },
            new("Bow", look.At(300, 130, 96, 96)) { new Image("accessories/bow") },
            PaperButton.Primary("GiftButton", look.At(300, 404, 290, 86), "Wrap it!", tip.OnGiftInit), later);
    }

    /// <returns>Whether it is there now.</returns>
    public bool ShowIfNeeded()
    {
        // Without a match, Find returns a default element, whose Name is null; the next line tests
        // for that.
        var own = SlimeGalleryBasic.Instance.SlimeListElems.Find(static element => !element.IsQuest && GiftCreator.IsGiftAvailable(element));
        // The limelight is asked for last, so it isn't taken when there is nothing to show.
        if (own.Name is null || !IsDue() || !Limelight.TryTake()) return false;
        Show(own);
        // The 720 minutes count from the showing, not from the closing. A direct call of Show
        // leaves the date as it was.
        GameUtils.SetPrefsDate(GIFT_TIP_TIME_KEY, Clock.UtcNow);
        return true;
    }

    /// <param name="slime">What could be given away.</param>
    public void Show(SlimeUIElement slime)
    {
        this.slime = slime;
        jar.Slime = slime.Name;
        Show();
    }

    public void OnGiftInit()
    {
        // Once this is above 0, IsDue stays false, so the tip no longer comes by itself.
        Stage.Preferences.SetInt(GIFT_CREATE_INIT_KEY, Stage.Preferences.GetInt(GIFT_CREATE_INIT_KEY) + 1);
        GiftTipClosed(later: false);
        GiftCreator.Instance!.Init(slime);
    }

    public void GiftTipClosed(bool later)
    {
        AppManager.AnalyticsEvent("GiftTip", new() { ["action"] = later ? "Later" : "Gift" });
        Hide();
    }

    /// <summary>
    /// The tip is for players who have neither begun a gift from here nor sent one. MinValue as the
    /// fallback date makes the last tip seem long past, so the first one needn't wait the 720
    /// minutes.
    /// </summary>
    private bool IsDue() =>
        UserData.OnBoardingDone && Stage.Preferences.GetInt(GIFT_CREATE_INIT_KEY) == 0 && Stage.Preferences.GetInt("GiftSendUsed") == 0
        && (Clock.UtcNow - AppManager.FirstRunTime).TotalMinutes >= MINUTES_BEFORE_FIRST_TIP
        && (Clock.UtcNow - GameUtils.GetPastDate(GIFT_TIP_TIME_KEY, DateTime.MinValue)).TotalMinutes >= MINUTES_BETWEEN_GIFT_TIPS;
}
