/*
 * Shows the shop with fixed credits and a fixed reward for a film. Open adds ads first, while
 * WaitsForAVideo leaves them out, so no film is on offer yet.
 */
using Wubbix.Services;

namespace Screens;

/// <summary>The gem shop.</summary>
[Exhibits]
static class GemShop
{
    public static void Open(Stand stand)
    {
        stand.AddAds();
        stand.Wait(1);
        PutUp(stand);
    }

    public static void WaitsForAVideo(Stand stand) => PutUp(stand);

    /// <summary>The films of the day have been watched.</summary>
    public static void NoMoreFilms(Stand stand)
    {
        Open(stand);
        // The limit falls to 0 while the shop is open, and the wait gives it time to notice.
        FirebaseHelper.Activate(new Dictionary<string, string> { ["AdBuyCoinsPerDay"] = "0" });
        stand.Wait(1.2f);
    }

    private static void PutUp(Stand stand)
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["StoreRewardedAdCoins"] = "500" });
        // The purchase manager gets a moment to start before the panel that sells through it is
        // built.
        stand.Canvas.Add(new Node("Store") { new IAPManager() });
        stand.Wait(.1f);
        stand.Canvas.Add(StorePanel.Build().Hidden());
        stand.Canvas.Add(CreditsPanel.Build().Node);
        Economics.Instance.Credits = 740;
        StorePanel.Instance!.Show("test", null, null);
    }
}
