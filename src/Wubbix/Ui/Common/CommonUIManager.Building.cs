/*
 * Puts together the canvas that holds the shared popups and panels, gives it a camera of its own
 * and adds both to the scene. Build hands that camera to the manager, puts the manager on the
 * canvas and then adds the nodes from BuildPanels, whose order decides what covers what. The names
 * of these nodes are also the keys by which the manager finds its panels, so a node can't be
 * renamed here alone.
 */
using Wubbix.Collections;
using Wubbix.Minigames;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Slime;

namespace Wubbix.Ui;

public sealed partial class CommonUIManager
{
    // Over the pet and the intro, under ads and the loader.
    private const float Depth = 10;

    /// <summary>The canvas with all panels, and the camera that shows it: the world looks the same to it as to the main one.</summary>
    public static void Build(Scene scene)
    {
        // Camera and canvas must share the layer Canvas.Apart, or the camera wouldn't show the
        // panels.
        var camera = new Camera { Depth = Depth, Size = SlimeScene.CameraSize, Layers = Canvas.Apart };
        var canvas = Canvas.Build("CommonUI", camera, order: 1);
        canvas.Layer = Canvas.Apart;
        // The manager goes on before its panels but collects them only at the first lookup. That
        // lookup must come after the loop below, or the panels still to be added would be missing
        // from its dictionary.
        canvas.Add(new CommonUIManager(camera));
        canvas.Add(new AndroidBackListener());
        canvas.Add(new SavingNotice());
        foreach (var panel in BuildPanels()) canvas.Add(panel);
        scene.Add(new Node("CommonUICamera", 0, 0, -10) { camera });
        scene.Add(canvas);
        scene.Add(Ads.CrossProCanvas.Build(camera));
    }

    /// <summary>From the back to the front.</summary>
    private static IEnumerable<Node> BuildPanels() =>
    [
        new("GamesUI", Rect.Fill())
        {
            // Panels in this group and in IAPUI lie one level deeper than the others. The manager
            // reaches them through the group's name, so a further group must be entered in Groups
            // too.
            GamePausePanel.Build().Hidden(),
            GamePausePopup.Build().Hidden(),
            GameOverPopup.Build().Hidden(),
            GameSuccessPopup.Build().Hidden(),
            GameContinuePopup.Build().Hidden(),
            GameQuitPopup.Build().Hidden(),
        },
        DailyMissionsManager.Build(),
        DailyRewardPanel.Build().Hidden(),
        ChestPanel.Build().Hidden(),
        SeasonRewardPanel.Build().Hidden(),
        MilestoneRVClaimPopup.Build().Hidden(),
        LuckyWheelNoSpinsPopup.Build().Hidden(),
        DailyEmotionsManager.Build().Hidden(),
        PhotoBoothPanel.Build().Hidden(),
        SleepyPopup.Build().Hidden(),
        RatePopup.Build().Hidden(),
        RatingManager.Build().Hidden(),
        SettingsPopup.Build().Hidden(),
        new("IAPUI", Rect.Fill())
        {
            NoAdsPopup.Build().Hidden(),
            Notice.Build("DeferredPurchasePopup", "Almost yours!", "marks/clock", "The shop still has\nto say yes.", "OK").Hidden(),
            NoAdsThanks.Build().Hidden(),
        },
        AppQuitPopup.Build().Hidden(),
        GateManager.Build(),
        GameRestorePopup.Build().Hidden(),
        DeleteRemoteData.Build().Hidden(),
        new("CoinsInFront", Rect.Fill()),
        NoMoneyMessage.Build(),
        LockedInLevelMessage.Build(),
        FingerPanel.Build(),
        SplashOverlay.Build().Hidden(),
        BusyOverlay.Build().Hidden(),
        // The game waits while the store asks.
        TestPurchasePanel.Build().Hidden(),
        DebugMenuScreen.Build().Hidden(),
        ColorGraphPanel.Build().Hidden(),
        DebugPanel.Build(),
    ];
}
