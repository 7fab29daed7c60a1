/*
 * Keeps the banner in step with purchases, rooms and popups. UpdateBanner judges the whole
 * situation anew at each call, so a caller only has to say that something has changed. Popups
 * reach it through their open and close events; a purchase goes through OnStoreUpdate, which hides
 * the banner directly.
 */
using System.Text.RegularExpressions;
using Wubbix.Ads;
using Wubbix.Pet;
using Wubbix.Services;

namespace Wubbix.App;

/// <summary>Decides when the banner is there.</summary>
public sealed partial class AppManager
{
    private const string AllScreens = "Play, Eat, Wash, Sleep, Dress, Game, Rhythm, StickersShow, VoiceRepeat";

    private bool delayUpdateBanner;

    /// <summary>The banner stays as it is until the game comes back from the background.</summary>
    public static void DelayUpdateBanner()
    {
        if (Instance is { } app) app.delayUpdateBanner = true;
    }

    public static void UpdateBanner()
    {
        // Also returns when there is no instance, since null fails the inner pattern. Resume
        // clears the delay and calls again one frame later.
        if (!UserData.OnBoardingDone || Instance is not { delayUpdateBanner: false }) return;
        if (IAPManager.NoAds || !MayShowBannerIn(WubbixManager.Instance?.GetAppState() ?? WubbixManager.State.Play))
        {
            AdManager.Hide();
            return;
        }
        // Under a popup no banner is asked for, but the ads still learn that they are covered.
        bool isCovered = ModalPanel.IsAnyActive();
        if (!isCovered) AdManager.TryShowAd(AdFlow.AppBanner);
        AdManager.OnModalPanelShowing(isCovered);
    }

    /// <summary>The list holds whole names of rooms, or a star for all.</summary>
    private static bool MayShowBannerIn(WubbixManager.State state) =>
        Regex.IsMatch(FirebaseHelper.GetString("BannerScreens", AllScreens), $@"\b{state}\b|\*", RegexOptions.IgnoreCase);

    private static void PopupOpened(string name) => UpdateBannerWhenReady();
    private static void PopupClosed(string name) => UpdateBannerWhenReady();

    private static void UpdateBannerWhenReady()
    {
        // Popups during the start are passed over; InitApp calls UpdateBanner itself once ready is
        // set.
        if (Ready) UpdateBanner();
    }

    private static void OnStoreUpdate(string? productId)
    {
        // Only the thanks depend on the product; what follows runs on any update while NoAds
        // holds, even with a null id.
        if (productId is not null && IAPManager.NoAdsProducts.Contains(productId) && CommonUIManager.NoAdsPurchasedPopup is { } thanks)
            thanks.Active = true;
        if (!IAPManager.NoAds) return;
        if (CommonUIManager.NoAdsPopup is { Node.Active: true } offer) offer.Hide();
        AdManager.Hide();
        ResizerBase.FixAll();
    }
}
