/*
 * Lifts the player to the level that the collection has reached and celebrates it.
 * CheckForLevelPromotion compares the two levels and starts PromoteLevel, which scrolls to the new
 * level's header, plays the heart and then lets CompletePromotionCR change level, offers and
 * album. The level is raised only after the heart has played, so the old album stays up during the
 * show.
 */
namespace Wubbix.Gallery;

/// <summary>An album with levels shows only what is offered; each level that is reached brings new offers.</summary>
public sealed partial class SlimeGallery
{
    private const float UntilPromotion = .5f, UntilHeart = .35f;

    private static readonly Clip LevelUp = new Clip()
        .Opacity(0, 0).Opacity(.1f, 1).Scale(0, .2f).Scale(.3f, 1.15f, EaseFunc.CubicEaseOut).Scale(.5f, 1)
        .Turn(.5f, 0).Turn(.7f, 6).Turn(.9f, -6).Turn(1.1f, 0).Scale(1.3f, 1).Scale(1.6f, .3f, EaseFunc.BackEaseIn).Opacity(1.5f, 1).Opacity(1.6f, 0).ThenHide();

    private readonly Label newLevel = new(new TextStyle(64) { Weight = 160, Color = Palette.Paper, Outline = Palette.DeepTomato });
    private readonly Node levelUpHeart = new Node("LevelUpAnimator", Rect.OnBoard(300, 640, 300, 300)) { new Image("marks/heart") }.Hidden();

    /// <summary>
    /// The headers are brought up to date in either case; a promotion starts with a wait and
    /// changes the level later.
    /// </summary>
    public void CheckForLevelPromotion()
    {
        int reached = LevelPanel.GetLevelToUnlock();
        if (LevelPanel.UserLevel < reached) Run(PromoteLevel(reached));
        UpdateHeaders();
    }

    public IEnumerator<Wait> PromoteLevel(int levelUnlocked)
    {
        yield return Wait.Seconds(UntilPromotion);
        AppManager.CrashlyticsLog("Promoting level");
        AppManager.AnalyticsEvent("LevelUp", new() { ["level"] = levelUnlocked });
        AppManager.BusyPanelShow(false);
        // However the steps end, also by an exception, the finally block takes the busy panel
        // away, or the player would be left behind it.
        try
        {
            ScrollToAlbumHeader(levelUnlocked, immediate: false);
            yield return Wait.Seconds(UntilHeart);
            newLevel.Text = levelUnlocked.ToString(Numbers);
            // The clip ends by hiding the heart, so it has to be switched on for each promotion.
            levelUpHeart.Active = true;
            AudioManager.Instance.Play("Complete");
            yield return levelUpHeart.Play(LevelUp);
            CompletePromotionCR(levelUnlocked);
        }
        finally
        {
            AppManager.BusyPanelHide();
        }
        LevelPanel.Instance?.UpdateUI();
        UpdateAlbumIfChanged();
    }

    private void CompletePromotionCR(int level)
    {
        // The level goes first, then its offers, and only then is the album rebuilt from both. The
        // jump to the header follows, since it needs the new rows.
        LevelPanel.Instance?.PromoteLevel(level);
        AlbumCardSpecialOffer.Instance!.AddOffersOnLevelUp();
        CreateAlbum();
        ScrollToAlbumHeader(level, immediate: true);
        int credits = FirebaseHelper.GetInt("CreditsLevelUp", 0);
        // Without a setting there are 0 credits, and neither a booking nor flying coins.
        if (credits <= 0) return;
        Economics.Instance.AddCredits(credits, "level up", showAnimation: false);
        CoinCollector.Instance?.Fly(levelUpHeart, credits);
    }

    private void CheckLevelWhenIdle()
    {
        // Waits for the scrolling to end, because a promotion scrolls the album itself.
        if (LevelPanel.GetLevelMode() > 0 && Node.ActiveInScene && !IsScrolling) CheckForLevelPromotion();
    }
}
