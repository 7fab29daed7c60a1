using Wubbix.Gallery;

namespace Wubbix.Collections;

/// <summary>The player's capsules: bought with credits, won with recipes, and now and then free.</summary>
public sealed partial class GachaManager : Component, IUpdated
{
    private const string COUNT_KEY = "gachaCount", OPENED_KEY = "openedGachas", BOUGHT_KEY = "boughtGachas";

    /// <summary>None before the main scene is there.</summary>
    public static GachaManager? Instance => Stage.Current.Scenes.Get<GachaManager>();

    /// <summary>How many capsules and chests the player has opened.</summary>
    public static int OpenedGachas
    {
        get => Stored.GetInt(OPENED_KEY);
        set => Stored.SetInt(OPENED_KEY, value);
    }

    /// <summary>How many wait to be opened.</summary>
    public static int GachaCount
    {
        get => Stored.GetInt(COUNT_KEY);
        set
        {
            if (value < 0) AppManager.LogException("Gacha number Too Low:" + value);
            Stored.SetInt(COUNT_KEY, value);
            UserData.SetDirty();
        }
    }

    /// <summary>1 wraps the cards as presents, other numbers put them into capsules.</summary>
    public static int GachaDesign => FirebaseHelper.GetInt("GachaDesign", 2);

    /// <summary>The prizes are known and free capsules come.</summary>
    public bool Ready { get; private set; }

    /// <summary>Bought or won, also by those who have bought some before they were counted.</summary>
    private static int BoughtGachas
    {
        get => Stored.GetInt(BOUGHT_KEY, AppManager.GetEventCount("GachaBuy"));
        set => Stored.SetInt(BOUGHT_KEY, value);
    }

    private static Preferences Stored => Stage.Current.Preferences;

    /// <summary>Once the configuration and the prices are there.</summary>
    public void OnAppInit()
    {
        if (Economics.EconomicsMode != Economics.Mode.Gacha || Ready) return;
        int price = Economics.Instance.GetGachaPrice();
        coinPrizes = ListCoinPrizes(price);
        AppManager.AnalyticsEvent("GachaSettings", new() { ["price"] = price });
        ScheduleFreeGacha();
        Ready = true;
    }

    /// <summary>One capsule more, bought or won.</summary>
    public static void AddGacha()
    {
        GachaCount++;
        BoughtGachas++;
    }

    /// <summary>The player has just paid for it.</summary>
    public static void BuyGacha()
    {
        AddGacha();
        AppManager.AnalyticsEvent("GachaBuy", new() { ["price"] = Economics.Instance.GetGachaPrice() }, sendCountEvent: true);
    }

    /// <param name="level">The recipe that was worth it, counted from 0.</param>
    public static void QuestAwardGacha(int level)
    {
        AddGacha();
        AppManager.AnalyticsEvent("GachaQuest", new() { ["level"] = level });
    }

    /// <summary>The player could buy the very first capsule.</summary>
    public static bool IsFirstGachaBuyAvailable(bool requireOnboardingDone) =>
        Economics.Instance.Credits >= Economics.Instance.GetGachaPrice() && GachaCount <= 0 && BoughtGachas == 0
        && CreateData.Instance.AnythingLeftInAlbum() && (!requireOnboardingDone || UserData.OnBoardingDone);

    /// <summary>The player has tapped a reminder: opens the album, and a capsule if one waits.</summary>
    /// <param name="isGacha">The reminder was about a capsule.</param>
    public void FromNotification(bool isGacha)
    {
        if (!UserData.OnBoardingDone || SlimeGallery.Instance is not { } gallery) return;
        if (!SlimeGallery.IsGalleryActive()) gallery.Show();
        gallery.ChangeGroup(SlimeGallery.Group.Album);
        if (isGacha && GachaCount > 0) GameUtils.DelayedFrameActionInvoke(this, static () => GachaOpenPanel.Instance?.Show(GachaSource.Notification), 2);
    }

    public void Update()
    {
        if (!Ready) return;
        GiveFreeGacha();
        if (GachaInfoPanel.Instance is { IsLive: true } info) info.GachaCount = GachaCount;
    }
}
