/*
 * Brings the client's callbacks to the main thread and turns them into the state of a single
 * AdData. Request makes a listener for each load, so a late call still reaches the ad it belongs
 * to and not its successor. Loading marks the ad ready; failing and closing settle its result and
 * hand it to DelayedFinalizeAndReload.
 */
namespace Wubbix.Ads;

/// <summary>What the client tells of its ads, on any thread. A film counts as skipped until its reward is earned.</summary>
public sealed partial class AdmobAds
{
    private sealed class Listener(AdmobAds owner, AdData ad) : IDirectAdListener
    {
        public void OnLoaded() => Tell(() => owner.HandleLoaded(ad));
        public void OnFailed(string error) => Tell(() => owner.HandleFailed(ad, error));
        public void OnRewarded() => Tell(() => ad.Result = AdResult.Finished);
        public void OnClosed() => Tell(() => owner.HandleClosed(ad));
        /// <summary>
        /// Money comes in millionths: 2,500,000 micros are passed on as 2.5.
        /// </summary>
        public void OnPaid(string currency, long micros) => Tell(() =>
            AdManager.RegisterImpressionRevenue(owner.GetName(), ad.MediatedNetwork, "unknown", ad.Type, currency, micros / 1e6, owner));

        private static void Tell(Action action) => MainThreadDispatcher.RunOnMainThread(action);
    }

    private void HandleLoaded(AdData ad)
    {
        ad.IsReady = true;
        if (ad.Type == AdType.Rewarded) ad.Result = AdResult.Skipped;
        if (FirebaseHelper.GetBool("AdmobReadResponseInfo", false) && clientAds.GetValueOrDefault(ad.Type)?.AdapterName is { } adapter) ad.MediatedNetwork = adapter;
        AdManager.NotifyAdLoaded(ad, GetName(), ad.MediatedNetwork);
        if (ad.Type == AdType.Banner) AdManager.ForceUpdateBannerView();
    }

    private void HandleFailed(AdData ad, string error)
    {
        // A failure told after closing would otherwise turn a settled result into Failed.
        if (ad.DidClose) return;
        AdManager.Helper.SendToCrashAnalyticsLog($"Error in {GetName()}, {ad.Type}: {error}");
        ad.Result = AdResult.Failed;
        DelayedFinalizeAndReload(ad, ad.IsVisible ? 0 : ReadFailDelay());
    }

    private void HandleClosed(AdData ad)
    {
        ad.DidClose = true;
        // A film keeps what it has: Skipped, or Finished if the reward has come.
        if (ad.Type != AdType.Rewarded) ad.Result = AdResult.Finished;
        DelayedFinalizeAndReload(ad);
    }
}
