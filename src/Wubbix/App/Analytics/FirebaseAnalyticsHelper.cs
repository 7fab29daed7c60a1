/*
 * Tells the analytics client what the player has consented to and switches collection on.
 * StartAnalytics does this once, then listens for new privacy answers, which go through
 * UpdateConsent. Both paths end in SendConsent, which combines the consent given with the IsMature
 * flag held in the stage's Memory.
 */
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.App;

/// <summary>Starts analytics once the player has been asked, and passes their answers on.</summary>
public static class FirebaseAnalyticsHelper
{
    private sealed class Memory
    {
        public bool IsStarted, IsMature;
    }

    /// <summary>
    /// Shared by all events sent through LogEvent, so it must stay empty.
    /// </summary>
    private static readonly Dictionary<string, object> Nothing = [];

    public static bool IsStarted => State.IsStarted;

    private static Memory State => Stage.Current.One<Memory>();
    private static IAnalyticsClient Client => OutsideServices.Current.Analytics;

    public static void StartAnalytics(bool isMature)
    {
        if (IsStarted)
        {
            Log.Message("FirebaseAnalyticsHelper.StartAnalytics called multiple times - ignoring duplicate call");
            return;
        }
        bool hasConsent = AdManager.MayPickAds();
        Log.Message($"Starting Firebase Analytics - GDPR consent: {hasConsent}, Child: {!isMature}");
        // Set before SendConsent, which reads it. Consent in turn goes out before collection is
        // enabled, so collecting starts under the player's answer.
        State.IsMature = isMature;
        SendConsent(hasConsent);
        Client.SetCollectionEnabled(true);
        State.IsStarted = true;
        // Reached once per Memory thanks to the check above, so answers are not handled twice.
        // IsMature is refreshed before UpdateConsent sends it on.
        SignalBus.Instance.AddListener<PrivacyAnsweredSignal>(static _ =>
        {
            State.IsMature = GateManager.IsSenior();
            UpdateConsent(AdManager.MayPickAds());
        });
    }

    /// <summary>The player has changed their mind about personal ads.</summary>
    public static void UpdateConsent(bool hasGDPRConsent)
    {
        if (!IsStarted)
        {
            Log.Warning("FirebaseAnalyticsHelper.UpdateConsent called before StartAnalytics");
            return;
        }
        SendConsent(hasGDPRConsent);
        Log.Message($"Updated Firebase Consent - GDPR: {hasGDPRConsent}");
    }

    public static void LogEvent(string name) => Client.LogEvent(name, Nothing);
    public static void LogEventLogin() => LogEvent("login");

    private static void SendConsent(bool hasConsent)
    {
        // Storage for analytics is granted either way. The other three need both conditions:
        // consent true with IsMature false still sends false.
        bool allowsAds = hasConsent && State.IsMature;
        Client.SetConsent(new(AnalyticsStorage: true, allowsAds, allowsAds, allowsAds));
    }
}
