/*
 * Offers one locked album card in return for a video. Show keeps the card and the caller's
 * callback, then hands over to the thanks panel, unlocks without a video, starts a video at once,
 * or opens the popup. OnAdComplete unlocks the card and closes, and Hide tells the callback even
 * if the popup never opened.
 */
using Wubbix.Ads;
using Wubbix.Services;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>Offers a locked card for a video.</summary>
public sealed partial class AlbumCardSpecialOffer : Panel
{
    private readonly AlbumCard card = AlbumCard.Build(Look.At(300, 208, AlbumCard.Width, AlbumCard.Height));
    private Action? hideAction;

    private static PopupLook Look { get; } = new("For you!", 520, 408) { Width = 440, RibbonWidth = 300, PetMood = "eager" };

    /// <summary>None before the main scene is there.</summary>
    public static AlbumCardSpecialOffer? Instance => Stage.Current.Scenes.Get<AlbumCardSpecialOffer>();

    public static Node Build()
    {
        var panel = new AlbumCardSpecialOffer();
        panel.card.SetAsZoomed();
        panel.card.Node.Scale = 1.56f;
        return PopupFrame.Build("AlbumCardSpecialOffer", Look, panel,
            panel.card.Node,
            VideoButton.Build("GetButton", Look.At(300, 406, 270, 84), "Get it", AdFlow.CardSpecialOffer, () => panel.ShowRewarded()),
            PaperButton.Close(Look.At(514, 10, 66, 66), panel.Hide));
    }

    /// <param name="onHide">Called when the player has taken the card or not.</param>
    public void Show(CreateElement element, Action? onHide)
    {
        if (FirebaseHelper.GetInt("AlbumCardOfferMode", 0) == 1)
        {
            AlbumCardSpecialOfferThanks.Instance?.Show(element, onHide);
            return;
        }
        // Stored only after the thanks panel had its chance, since that panel keeps its own
        // callback.
        hideAction = onHide;
        card.Set(element);
        // The unlock waits one frame, so Show has returned before onHide runs.
        if (IAPManager.NoAds)
        {
            // The panel stays closed, so the slime keeps the time.
            GameUtils.DelayedFrameActionInvoke(Slimer.Instance!, OnAdComplete, 1);
            return;
        }
        int quickMode = FirebaseHelper.GetInt("AlbumSpecialOfferQuickMode", 0);
        // Mode 2 tries the video for everyone, mode 1 only when IsSenior holds. If ShowRewarded
        // returns false, the popup opens as usual.
        if ((quickMode == 2 || (quickMode == 1 && GateManager.IsSenior())) && ShowRewarded()) return;
        Show();
        AudioManager.Instance.Play("CardOfferOpen");
    }

    public override void Hide()
    {
        // Hide also ends the ways that leave the popup closed, so only an open one is closed here.
        if (Node.Active) base.Hide();
        var told = hideAction;
        // Cleared before the call, so a second Hide tells nobody and a callback that calls Show
        // again keeps its new action.
        hideAction = null;
        told?.Invoke();
    }

    /// <summary>The card is the player's from now on.</summary>
    public static void UnlockCard(CreateElement element)
    {
        element.AlbumUnlock();
        Stage.Current.Preferences.Flush();
        SlimeGallery.Instance?.UpdateAlbumIfChanged();
        SlimeCreator.Instance?.UpdateElements(element.Type, element);
    }

    private bool ShowRewarded() => AdManager.ShowIfAvailable(AdFlow.CardSpecialOffer, OnAdComplete, Hide, Hide);

    private void OnAdComplete()
    {
        // Read before Hide, whose callback may already put another card here.
        var element = card.Element!;
        UnlockCard(element);
        Hide();
        element.SetFirstTimeVisible();
        SlimeGallery.Instance?.ScrollToAlbumCards([element]);
        AudioManager.Instance.Play("Reward");
    }
}
