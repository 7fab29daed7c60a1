using Wubbix.Ads;

namespace Screens;

/// <summary>The gem shop.</summary>
[Exhibits]
static class GemShop
{
    public static void Open(Stand stand)
    {
        AdManager.Init(true);
        PutUp(stand);
    }

    public static void WaitsForAVideo(Stand stand) => PutUp(stand);

    private static void PutUp(Stand stand)
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["StoreRewardedAdCoins"] = "500" });
        stand.Canvas.Add(StorePanel.Build().Hidden());
        stand.Canvas.Add(CreditsPanel.Build().Node);
        Economics.Instance.Credits = 740;
        StorePanel.Instance!.Show("test", null, null);
    }
}
