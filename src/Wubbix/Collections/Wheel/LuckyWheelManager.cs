using Wubbix.Ads;
using Wubbix.Pet;
using Wubbix.Services;

namespace Wubbix.Collections;

/// <summary>The spins of the lucky wheel: how many the player has, and when there are new ones.</summary>
public sealed class LuckyWheelManager
{
    public const string SPINS_KEY = "LuckyWheelSpins", UPDATED_KEY = "LuckyWheelSpinsUpdatedTime", FIRST_SPIN_KEY = "LuckyWheelFirstSpinUsed";

    private bool isListening, firstSpinUsed;
    private int hoursToRefreshSpins = 3;

    public static LuckyWheelManager Instance => Stage.Current.One<LuckyWheelManager>();

    /// <summary>The way to the wheel is shown.</summary>
    public static bool IsAvailable => Instance is { IsEnabled: true } wheel && (wheel.DailyLimitReachedMode != 0 || wheel.SpinsLeft.Value > 0);

    public ReactiveProperty<bool> Initialized { get; } = new();
    public ReactiveProperty<int> SpinsLeft { get; } = new();

    /// <summary>New spins bring new prizes.</summary>
    public bool NeedRefresh { get; set; }

    public bool IsEnabled { get; private set; }
    public int DefaultAmountOfSpins { get; private set; } = 3;

    /// <summary>Of a hundred flying bonuses, so many are wheels.</summary>
    public int FlyingChestProbability { get; private set; }

    /// <summary>Amounts of the coin prizes, in the order of their places.</summary>
    public List<int> CoinsBundlesSize { get; private set; } = [];

    /// <summary>Only the first of the new spins is free, the others cost a video.</summary>
    public bool IsOnlyFirstSpinFreeMode { get; private set; }

    /// <summary>Without spins, 0 hides the way to the wheel and 1 shows when there are new ones.</summary>
    public int DailyLimitReachedMode { get; private set; }

    /// <summary>When there are new spins. UTC.</summary>
    public DateTime TimeToUpdate { get; private set; }

    /// <summary>The player may get another spin for a video.</summary>
    public static bool HasFilms => !IAPManager.NoAds && !FilmsOfTheDay.AreOver(AdFlow.LuckyWheelSpin);

    public static TimeSpan UntilNewSpins() => Instance.TimeToUpdate - Stage.Current.Clock.UtcNow;

    public bool IsFirstSpinUsed => firstSpinUsed;

    private static Preferences Stored => Stage.Current.Preferences;

    /// <summary>Opens the wheel from anywhere.</summary>
    public static void OpenLuckyWheel() =>
        FlowManager.Open<LuckyWheelController>(FlowManager.SCENE_LUCKY_WHEEL, static _ => FlowManager.ShowLuckyWheel(needCloseAll: true));

    /// <summary>Reads what is stored and the remote rules; again when the player's progress has been restored.</summary>
    public void Init()
    {
        firstSpinUsed = Stored.GetInt(FIRST_SPIN_KEY) == 1;
        Listen();
        ReadRules();
        var lastUpdate = GameUtils.GetPastDate(UPDATED_KEY, default);
        TimeToUpdate = lastUpdate == default ? Stage.Current.Clock.UtcNow : lastUpdate.AddHours(hoursToRefreshSpins);
        SpinsLeft.Value = Stored.GetInt(SPINS_KEY);
        TryUpdateSpins();
        if (IsEnabled && AppManager.Instance is { } app) app.Run(UpdateSpinsSoon());
        PlayRoomMenu.Instance?.SetLuckyWheelButton();
        LuckyWheelController.LuckyWheel?.TryHide();
        Initialized.Value = true;
    }

    /// <summary>Brings new spins when it is time. More than the usual number is lost then.</summary>
    public void TryUpdateSpins()
    {
        var now = Stage.Current.Clock.UtcNow;
        if (now < TimeToUpdate) return;
        TimeToUpdate = now.AddHours(hoursToRefreshSpins);
        GameUtils.SetPrefsDate(UPDATED_KEY, now);
        SpinsLeft.Value = DefaultAmountOfSpins;
        NeedRefresh = true;
        SetFirstSpinUsed(false);
    }

    public void AddSpin() => SpinsLeft.Value++;
    public void SpendSpin() => SpinsLeft.Value--;

    /// <summary>The spin that begins is the free one, if that hasn't been used.</summary>
    public void CheckFirstSpin()
    {
        if (!IsOnlyFirstSpinFreeMode || firstSpinUsed) return;
        SetFirstSpinUsed(true);
        Stored.Flush();
    }

    private void SetFirstSpinUsed(bool isUsed)
    {
        firstSpinUsed = isUsed;
        Stored.SetInt(FIRST_SPIN_KEY, isUsed ? 1 : 0);
    }

    private void ReadRules()
    {
        IsEnabled = FirebaseHelper.GetInt("LuckyWheelMode", 0) == 1;
        IsOnlyFirstSpinFreeMode = FirebaseHelper.GetBool("LuckyWheelOnlyFirstSpinFreeMode", false);
        DefaultAmountOfSpins = FirebaseHelper.GetInt("LuckyWheelDefaultAmountOfSpins", 3);
        hoursToRefreshSpins = FirebaseHelper.GetInt("LuckyWheelTimeToRefreshSpins", 3);
        FlyingChestProbability = FirebaseHelper.GetInt("FlyingChestLuckyWheelProbability", 50);
        CoinsBundlesSize = FirebaseHelper.GetInts("LuckyWheelCoinsBundlesSize", "500,200,500,1000");
        DailyLimitReachedMode = FirebaseHelper.GetInt("LuckyWheelDailyLimitReachedMode", 0);
    }

    private IEnumerator<Wait> UpdateSpinsSoon()
    {
        yield return Wait.RealSeconds(1);
        TryUpdateSpins();
    }

    private void Listen()
    {
        if (isListening) return;
        isListening = true;
        SpinsLeft.Subscribe(static spins =>
        {
            Stored.SetInt(SPINS_KEY, spins);
            PlayRoomMenu.Instance?.SetLuckyWheelButton();
        });
        SignalBus.Instance.AddListener<GameStateChangedSignal>(MakeRoomForStickers);
        SignalBus.Instance.AddListener<ChestPanelActivatedSignal>(MakeRoomForChest);
    }

    /// <summary>A full page of the sticker book has a chest too; the wheel waits until the book is closed.</summary>
    private static void MakeRoomForChest(ChestPanelActivatedSignal chest)
    {
        if (WubbixManager.Instance?.GetAppState() != WubbixManager.State.StickersShow) MakeRoom(chest.Activated);
    }

    private static void MakeRoomForStickers(GameStateChangedSignal change)
    {
        if (change.From == change.To) return;
        if (change.From == WubbixManager.State.StickersShow) MakeRoom(false);
        else if (change.To == WubbixManager.State.StickersShow) MakeRoom(true);
    }

    /// <summary>A prize that has a show of its own hides the wheel; with spins left it comes back afterwards.</summary>
    private static void MakeRoom(bool isNeeded)
    {
        if (LuckyWheelController.LuckyWheel is not { IsReceivingReward: true } wheel) return;
        if (isNeeded) wheel.SetState(LuckyWheel.State.OFF);
        else if (IsAvailable && Instance.SpinsLeft.Value > 0) FlowManager.ShowLuckyWheel(needCloseAll: false);
        else wheel.Leave();
    }
}
