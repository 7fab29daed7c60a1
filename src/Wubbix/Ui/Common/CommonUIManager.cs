/*
 * Gives static access to the shared popups by the names of their nodes, and sets up those that
 * need it. The properties go through Get and Find to the manager of the current stage, which
 * collects its panels at the first lookup and keeps them. While there is no manager they give
 * null, and callers have to allow for that. OnCreate makes the Init calls, and OnStart puts off
 * the preparation of large pictures.
 */
using Wubbix.Collections;
using Wubbix.Minigames;
using Wubbix.Pet;
using Wubbix.Services;

namespace Wubbix.Ui;

/// <summary>The popups and panels that every feature shares: found once, set up in order, reached from everywhere. None of them is there before the main scene.</summary>
public sealed partial class CommonUIManager(Camera runtimeCamera) : Component
{
    /// <summary>Seconds after the start, when the first room has been drawn.</summary>
    private const float LargePictures = 4;

    /// <summary>Panels that stand together.</summary>
    private static readonly string[] Groups = ["GamesUI", "IAPUI"];

    /// <summary>
    /// Null until the first lookup, then never refreshed: a panel added or renamed later isn't
    /// found under its new name.
    /// </summary>
    private Dictionary<string, Node>? panels;

    /// <summary>Before every other component of the main scene.</summary>
    public override int CreationOrder => -50;

    /// <summary>
    /// Asked anew each time and kept in no static field, so it follows the current stage.
    /// </summary>
    public static CommonUIManager? Instance => Stage.Current.Scenes.Get<CommonUIManager>();

    /// <summary>Where the coin counter stands while a popup gives coins.</summary>
    public static Node? CoinsInFront => Find("CoinsInFront");

    public static Node? BusyPanel => Find("BusyPanel");
    public static Node? DeferredPurchasePopup => Find("DeferredPurchasePopup");
    public static Node? NoAdsPurchasedPopup => Find("NoAdsPurchasedPopup");
    public static NoMoneyMessage? NoMoneyMessage => Get<NoMoneyMessage>("NoMoneyMessage");
    public static LockedInLevelMessage? LockedInLevelMessage => Get<LockedInLevelMessage>("LockedInLevelMessage");
    public static DebugMenuScreen? DebugMenuScreen => Get<DebugMenuScreen>("DebugMenuScreen");
    public static ColorGraphPanel? ColorGraphPanel => Get<ColorGraphPanel>("ColorGraphPanel");
    public static DeleteRemoteData? DeleteRemoteData => Get<DeleteRemoteData>("DeleteRemoteData");
    public static SettingsPopup? SettingsPopup => Get<SettingsPopup>("SettingsPopup");
    public static RatePopup? RatePopup => Get<RatePopup>("RatePopup");
    /// <summary>
    /// The key is the node's name, which needn't be the type's: this one is RatePanel, and
    /// DailyEmotionsManager is found as DailyEmotionsPanel.
    /// </summary>
    public static RatingManager? RatingManager => Get<RatingManager>("RatePanel");
    public static NoAdsPopup? NoAdsPopup => Get<NoAdsPopup>("NoAdsPopup");
    public static AppQuitPopup? AppQuitPopup => Get<AppQuitPopup>("AppQuitPopup");
    public static GamePausePanel? GamePausePanel => Get<GamePausePanel>("GamePausePanel");
    public static GameQuitPopup? GameQuitPopup => Get<GameQuitPopup>("GameQuitPopup");
    public static GamePausePopup? GamePausePopup => Get<GamePausePopup>("GamePausePopup");
    public static GameOverPopup? GameOverPopup => Get<GameOverPopup>("GameOverPopup");
    public static GameSuccessPopup? GameSuccessPopup => Get<GameSuccessPopup>("GameSuccessPopup");
    public static GameContinuePopup? GameContinuePopup => Get<GameContinuePopup>("GameContinuePopup");
    public static DailyRewardPanel? DailyRewardPanel => Get<DailyRewardPanel>("DailyRewardPanel");
    public static ChestPanel? ChestPanel => Get<ChestPanel>("ChestPanel");
    public static SleepyPopup? SleepyPopup => Get<SleepyPopup>("SleepyPopup");
    public static SeasonRewardPanel? SeasonRewardPanel => Get<SeasonRewardPanel>("SeasonRewardPanel");
    public static DailyEmotionsManager? DailyEmotionsManager => Get<DailyEmotionsManager>("DailyEmotionsPanel");
    public static PhotoBoothPanel? PhotoBoothPanel => Get<PhotoBoothPanel>("PhotoBoothPanel");
    public static LuckyWheelNoSpinsPopup? LuckyWheelNoSpinsPopup => Get<LuckyWheelNoSpinsPopup>("LuckyWheelNoSpinsPopup");

    /// <summary>
    /// Without a manager the lookups give null and those calls are skipped; GameRestorePopup is
    /// reached through its own static method instead.
    /// </summary>
    public static void CloseGamePopups()
    {
        GamePausePanel?.Hide();
        GameQuitPopup?.Hide();
        GamePausePopup?.Hide();
        GameOverPopup?.Hide();
        GameSuccessPopup?.Hide();
        GameContinuePopup?.Hide();
        GameRestorePopup.Hide();
    }

    public void IAPPopupCallback() => NoAdsPopup?.Hide();

    protected override void OnCreate()
    {
        // Get without a name asks this component's own node, not the dictionary of panels.
        Get<Canvas>()!.Camera = runtimeCamera;
        // This lookup already goes through Instance and the collected panels, so both must be
        // there by now. A lookup that gives null throws here, and the Init calls after it don't
        // run.
        NoMoneyMessage!.Init();
        LockedInLevelMessage!.Init();
        SettingsPopup!.Init();
        Get<FingerPanel>("FingerPanel")!.Init();
        DailyEmotionsManager!.Init();
        PhotoBoothPanel!.Init();
    }

    protected override void OnStart() => GameUtils.DelayedActionInvoke(this, PrepareLargePictures, LargePictures);

    private static void PrepareLargePictures()
    {
        // Its hill of jelly is large, and other screens have the same.
        Image.PrepareBelow(ChestPanel!.Node);
        Image.PrepareBelow(SettingsPopup!.Node);
        Image.PrepareBelow(PhotoBoothPanel!.Node);
        // The pet's face may be absent and is then skipped, while the three panels above must
        // exist.
        PetFace.Instance?.PreparePhotos();
    }

    /// <summary>
    /// Only a missing manager gives null. With a manager, a name that isn't in the dictionary
    /// throws, so a misspelt key shows at its first use.
    /// </summary>
    private static Node? Find(string name) => Instance is { } manager ? (manager.panels ??= manager.CollectPanels())[name] : null;
    private static T? Get<T>(string name) where T : class => Find(name)?.Get<T>();

    /// <summary>
    /// Takes the children of the canvas, the groups themselves among them, and then the children of
    /// each group. Names must differ across both levels, because ToDictionary throws on a
    /// duplicate: a second "SettingsPopup" inside IAPUI would make the lookup fail for every panel,
    /// not just for that one.
    /// </summary>
    private Dictionary<string, Node> CollectPanels() =>
        Node.Children.Concat(Groups.SelectMany(group => Node.Find(group)!.Children)).ToDictionary(static panel => panel.Name);
}
