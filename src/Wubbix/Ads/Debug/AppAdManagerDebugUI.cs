/*
 * Opens each piece on a canvas of its own and remembers the banner, the test panel and the backup
 * close button, so that each exists once at most. Open and Remove belong together: the piece hangs
 * under a canvas and the canvas under a root, and Remove destroys that root. Full-screen ads
 * aren't remembered, because DebugAdPanel takes down its own canvas when it ends.
 */
namespace Wubbix.Ads;

/// <summary>Shows the pet's cinema in place of ads. Every piece lies on a canvas of its own over the game and is gone once it is hidden.</summary>
public sealed class AppAdManagerDebugUI : AdManagerDebugUI
{
    private const float BannerDepth = 40, PanelDepth = 45, AdDepth = 50;

    /// <summary>Below all popups, so that the debug menu can be used meanwhile.</summary>
    private const float TestSuiteDepth = 8;

    private Node? banner, testSuite, backupClose;

    public override void SetDummyBannerVisibility(bool isVisible, Func<float>? height = null)
    {
        // Removing first makes a second call replace the banner, so a changed position or height
        // function takes effect.
        Remove(ref banner);
        if (!isVisible) return;
        bool isAtTop = AdManager.GetBannerPosition() == BannerPosition.Top;
        banner = Open("DummyBannerCanvas", BannerDepth, new("DummyBanner", Rect.Fill())
        {
            DummyBanner.Build(isAtTop, height ?? (static () => AdManager.GetDefaultBannerHeight())),
        });
        if (isAtTop) banner.Add(BelowNotch());
        else AdManager.Helper.AddComponentAdManagerDebug(banner, ApplicationHelperBase.ComponentType.ResizeBySafeAreaBottom);
    }

    public override void ShowDummyAd(string? info, Action onClose, Action? onSkip = null, Action? onFail = null, float rewardSeconds = 0)
    {
        var panel = Open("DebugAdCanvas", AdDepth, DebugAdPanel.Build(info, onClose, onSkip, onFail, rewardSeconds), hidesOthers: true);
        // Only the corner with the clock and the close button keeps clear of the notch; the cinema
        // behind it still fills the screen.
        panel.Find(DebugAdPanel.Corner)!.Add(BelowNotch());
    }

    public override void ShowAdBackupClosePanel()
    {
        if (backupClose is not null) return;
        var button = new Node("CloseBtn", Rect.At(new(1, 1), 67, 67).Shift(-28.5f, -32.5f))
        {
            // A press only reports the event; the button stays until HideAdBackupClosePanel is
            // called. Helper must have been set by InitializeDebugUI before that.
            new Paper(PaperStyle.Close), new Button(() => Helper!.SendAnalyticsEvent(AdManager.BackupCloseEvent)), new ButtonSound("PopupClose"),
        };
        backupClose = Open("AdBackupCloseCanvas", PanelDepth, new("AdBackupClose", Rect.Fill()) { button });
        KeepInSight(backupClose);
    }

    public override void HideAdBackupClosePanel() => Remove(ref backupClose);

    public override void SetTestSuiteMode(bool isOn)
    {
        if (!isOn) Remove(ref testSuite);
        if (!isOn || testSuite is not null) return;
        // The panel's close button comes back through this method, which clears the field;
        // otherwise the panel would count as open and couldn't be opened again.
        testSuite = Open("TestSuiteCanvas", TestSuiteDepth, TestSuitePanel.Build(() => SetTestSuiteMode(false)));
        KeepInSight(testSuite);
    }

    public override bool IsTestSuiteModeOn() => testSuite is not null;

    /// <returns>The piece, whose canvas goes with it.</returns>
    private static Node Open(string canvasName, float depth, Node piece, bool hidesOthers = false)
    {
        var canvas = Canvas.BuildApart(canvasName, depth, hidesOthers);
        canvas.Add(piece);
        Stage.Current.Scenes.Lasting.Add(canvas.Parent!);
        return piece;
    }

    /// <summary>Also below a banner.</summary>
    private static void KeepInSight(Node piece) => AdManager.Helper.AddComponentAdManagerDebug(piece, ApplicationHelperBase.ComponentType.ResizeBySafeAreaTop);

    /// <summary>For ads, which don't make room for a banner.</summary>
    private static ResizeBySafeAreaTop BelowNotch() => new() { ResizeTop = true, ResizeBottom = true, IgnoreBanner = true };

    private static void Remove(ref Node? piece)
    {
        // The parent is the canvas and its parent the root that Open added to the stage. With null
        // nothing is destroyed.
        piece?.Parent!.Parent!.Destroy();
        piece = null;
    }
}
