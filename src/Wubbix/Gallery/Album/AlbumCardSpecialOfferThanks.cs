/*
 * Unlocks a card as soon as the panel opens and tries to show an ad only after it closes. Show
 * stores the callback and unlocks through AlbumCardSpecialOffer.UnlockCard, then Hide closes the
 * panel and goes on to AfterAd, with or without an ad between. AfterAd scrolls to the card and
 * tells the caller.
 */
using Wubbix.Ads;

namespace Wubbix.Gallery;

/// <summary>Gives the card first; an ad may follow when the player has looked at it.</summary>
public sealed class AlbumCardSpecialOfferThanks : Panel
{
    private readonly AlbumCard card = AlbumCard.Build(Look.At(300, 208, AlbumCard.Width, AlbumCard.Height));
    private Action? hideAction;

    private static PopupLook Look { get; } = new("All yours!", 520, 408) { Width = 440, RibbonWidth = 320, PetMood = "joy", IsFestive = true };

    /// <summary>None before the main scene is there.</summary>
    public static AlbumCardSpecialOfferThanks? Instance => Stage.Current.Scenes.Get<AlbumCardSpecialOfferThanks>();

    public static Node Build()
    {
        var panel = new AlbumCardSpecialOfferThanks();
        panel.card.SetAsZoomed();
        panel.card.Node.Scale = 1.56f;
        return PopupFrame.Build("AlbumCardSpecialOfferThanks", Look, panel,
            panel.card.Node, PaperButton.Primary("OkButton", Look.At(300, 406, 250, 84), "Thanks!", panel.Hide));
    }

    public void Show(CreateElement element, Action? onHide)
    {
        hideAction = onHide;
        card.Set(element);
        // Unlocked before the panel opens, so the card doesn't depend on how the panel or the ad
        // ends.
        AlbumCardSpecialOffer.UnlockCard(element);
        Show();
        AudioManager.Instance.Play("Shine");
    }

    public override void Hide()
    {
        base.Hide();
        // ShowIfAvailable returning false means no ad will lead to AfterAd, so it is called
        // directly; otherwise the caller would never hear that the panel closed.
        if (!AdManager.ShowIfAvailable(AdFlow.AlbumSpecialClosed, AfterAd)) AfterAd();
    }

    private void AfterAd()
    {
        SlimeGallery.Instance?.ScrollToAlbumCards([card.Element!]);
        AudioManager.Instance.Play("Reward");
        hideAction?.Invoke();
    }
}
