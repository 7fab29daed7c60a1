/*
 * Takes the calls and draws nothing; InitializeDebugUI adds it to the manager's node when no debug
 * UI is there, so callers needn't check for null.
 */
namespace Wubbix.Ads;

/// <summary>For games that draw no ads themselves.</summary>
public sealed class FakeAdManagerDebugUI : AdManagerDebugUI
{
    public override void SetDummyBannerVisibility(bool isVisible, Func<float>? height = null) { }
    public override void ShowDummyAd(string? info, Action onClose, Action? onSkip = null, Action? onFail = null, float rewardSeconds = 0) { }
    public override void ShowAdBackupClosePanel() { }
    public override void HideAdBackupClosePanel() { }
    public override void SetTestSuiteMode(bool isOn) { }
    public override bool IsTestSuiteModeOn() => false;
}
