using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Pet;
using Wubbix.Services;

namespace Wubbix.App;

/// <summary>Names the scenes, opens what lies over the pet and closes it.</summary>
public sealed partial class FlowManager : Component, IUpdated
{
    public const string SCENE_LOADER = "QZ_Loader";
    public const string SCENE_INTRO = "QZ_Intro";
    public const string SCENE_MAIN = "QZ_Wubbix";
    public const string SCENE_STICKERSBOOK = "QZ_Stickers";
    public const string SCENE_LUCKY_WHEEL = "QZ_LuckyWheel";

    private string comingScene = "";

    /// <summary>Around all ways out of the pet's rooms.</summary>
    public Group Ways { get; } = new();

    /// <summary>None until the main scene is there.</summary>
    public static FlowManager? Instance => Stage.Current.Scenes.Get<FlowManager>();

    /// <summary>
    /// The way into every minigame and album: starts the game when it isn't up, loads the scene when it isn't there, and then begins.
    /// </summary>
    public static void Open<T>(string sceneName, Action<T> begin) where T : Component
    {
        if (AppManager.Instance is null) AppManager.Init(() => Open(sceneName, begin));
        else if (Find() is { } manager) begin(manager);
        else
        {
            Instance?.CloseWaysFor(sceneName);
            AppManager.AddScene(sceneName, () => begin(Find() ?? throw new InvalidOperationException($"{sceneName} has no {typeof(T).Name}.")));
        }

        T? Find() => Stage.Current.Scenes.Get(sceneName)?.Get<T>();
    }

    public void Update()
    {
        if (!Ways.Interactable) Ways.Interactable = !AppManager.IsLoading(comingScene);
    }

    /// <summary>Of two fingers on two buttons, the first one chooses.</summary>
    private void CloseWaysFor(string sceneName) => (comingScene, Ways.Interactable) = (sceneName, false);

    /// <summary>Brings the game up under a scene that was opened on its own.</summary>
    public static void LaunchFlow()
    {
        if (AppManager.Instance is null) AppManager.Init(LaunchFlow);
    }

    /// <summary>Closes whatever lies over the pet.</summary>
    /// <param name="cleanup">Also lets go of what nobody needs any more.</param>
    public static void CloseAll(bool cleanup)
    {
        GateManager.Hide();
        CommonUIManager.DebugMenuScreen?.Hide();
        foreach (var screen in SceneUtils.FindByTypeAllScenes<ICloseable>(includeInactive: true).ToList()) AppManager.Try(screen.FinalizeAndClose);
        LuckyWheelController.CloseLuckyWheel();
        CommonUIManager.CloseGamePopups();
        if (cleanup && AppManager.Instance is not null) AppManager.Cleanup();
    }

    public static void ShowLuckyWheel(bool needCloseAll)
    {
        if (needCloseAll) WubbixManager.Instance?.ClearRoom();
        LuckyWheelController.ShowLuckyWheel(static () => CoinsPanel.Instance?.Hide());
    }

    public static void CloseLuckyWheel(Action? callback = null)
    {
        CloseAll(true);
        callback?.Invoke();
    }

    public static void ShowDebugMenu()
    {
        CloseAll(false);
        CommonUIManager.DebugMenuScreen?.Show();
        CoinsPanel.Instance?.Show();
    }

    /// <summary>No ads before the player has been in the games menu.</summary>
    public static bool DelayAdsUntilGames() => FirebaseHelper.GetBool("DelayAdsUntilGames", false) && UserData.GamesPressCount <= 0;

    /// <summary>Shows an ad between two screens, if there is one and the player has to see any, and goes on.</summary>
    public static void SimpleAdShow(AdFlow adFlow, Action callback)
    {
        if (IAPManager.NoAds || !UserData.OnBoardingDone || DelayAdsUntilGames())
        {
            callback();
            return;
        }
        AppManager.BusyPanelShow(true);
        AdManager.TryShowAd(adFlow, () => EndWaiting(callback));
    }

    /// <summary>Shows an ad that the player has chosen to watch. Only <paramref name="onOk"/> may reward them.</summary>
    public static void SimpleRVShow(AdFlow adFlow, Action? onOk, Action? onFailSkip = null, Action? onUnavailable = null)
    {
        AppManager.BusyPanelShow(true);
        AdManager.TryShowAd(adFlow, () => EndWaiting(onOk), Fail, () => EndWaiting(onFailSkip), () => EndWaiting(onUnavailable));

        // Whoever skips an ad knows why there is no reward.
        void Fail()
        {
            AppManager.ShowNoRVMessage();
            EndWaiting(onFailSkip);
        }
    }

    private static void EndWaiting(Action? callback)
    {
        try { callback?.Invoke(); }
        finally { AppManager.BusyPanelHide(); }
    }
}
