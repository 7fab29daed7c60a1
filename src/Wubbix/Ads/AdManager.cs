using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>Shows an ad for an occasion and tells how it ended. No ad network is connected: test ads stand in for all of them.</summary>
public sealed partial class AdManager
{
    private bool isInitialized, isPlayingAd;
    private Trouble trouble;

    /// <summary>An ad fills the screen.</summary>
    public static bool IsPlayingAd => Instance.isPlayingAd;

    /// <summary>What the test ads suffer from: they fail, or never load.</summary>
    public static Trouble Trouble { get => Instance.trouble; set => Instance.trouble = value; }

    private static AdManager Instance => Stage.Current.One<AdManager>();

    /// <summary>The first call starts the ads; each one tells anew whether the player is grown up.</summary>
    public static void Init(bool isMature)
    {
        if (Instance.isInitialized) return;
        Instance.isInitialized = true;
        CorvaneAds.Initialize();
    }

    public static bool IsGDPRPersonalizationApproved() => Stage.Current.Preferences.GetInt("GDPRApproved") == 1;

    public static bool IsStandardAdLoaded(AdType type) => Instance is { isInitialized: true, isPlayingAd: false } && Trouble != Trouble.NeverAnswers;

    public static bool IsAvailable(AdFlow flow) => IsStandardAdLoaded(flow.TypeOf());

    /// <summary>Shows the ad now, or returns false.</summary>
    public static bool ShowIfAvailable(AdFlow flow, Action? onComplete = null, Action? onError = null, Action? onSkip = null)
    {
        if (!IsAvailable(flow)) return false;
        if (flow.TypeOf() == AdType.Banner) RequestBanner();
        else Instance.Show(flow, onComplete, onError ?? onComplete, onSkip ?? onComplete);
        return true;
    }

    /// <summary>Exactly one of the handlers runs; those left out fall back to <paramref name="onComplete"/>.</summary>
    public static void TryShowAd(AdFlow flow, Action? onComplete = null, Action? onError = null, Action? onSkip = null, Action? onUnavailable = null)
    {
        if (onComplete is null && flow.TypeOf() != AdType.Banner)
            throw new ArgumentException($"onComplete must be defined for non-banner ad flows ({flow})");
        if (!ShowIfAvailable(flow, onComplete, onError, onSkip)) (onUnavailable ?? onComplete)?.Invoke();
        else if (flow.TypeOf() == AdType.Banner) onComplete?.Invoke();
    }

    /// <summary>The occasion has passed. Nothing is to be undone: an ad is never queued, and one that plays runs to its end.</summary>
    public static void Cancel(AdFlow flow) { }

    private void Show(AdFlow flow, Action? onComplete, Action? onError, Action? onSkip)
    {
        isPlayingAd = true;
        if (trouble == Trouble.Fails) End(AdResult.Failed);
        else TestAd.Show(flow, End);

        void End(AdResult result)
        {
            isPlayingAd = false;
            var chosen = result switch
            {
                AdResult.Finished => onComplete,
                AdResult.Skipped => onSkip,
                _ => onError,
            };
            chosen?.Invoke();
        }
    }
}
