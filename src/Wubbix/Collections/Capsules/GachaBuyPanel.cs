using Wubbix.Gallery;
using Wubbix.Services;

namespace Wubbix.Collections;

/// <summary>Sells capsules for credits, and tells what is missing.</summary>
public sealed partial class GachaBuyPanel : Panel, IUpdated
{
    /// <summary>Seconds in which the pet eats the gems.</summary>
    private const float HandOver = .7f;

    private const float FillSeconds = 1.5f;
    private const int ShowsProgress = 1;

    /// <summary>None before the main scene is there.</summary>
    public static GachaBuyPanel? Instance => Stage.Current.Scenes.Get<GachaBuyPanel>();

    /// <summary>A capsule has been paid for and is about to be shown.</summary>
    public bool WaitingForOpenPanel { get; private set; }

    /// <summary>Buys a capsule, or tells why not.</summary>
    public override void Show()
    {
        AppManager.CrashlyticsLog("Showing gacha buy panel");
        if (!CreateData.Instance.AnythingLeftInAlbum()) InAppMessage.Show("You've unlocked all the cards!\nMore cards coming soon.");
        else if (NeedsNetwork()) InAppMessage.Show("No internet connection. Please connect.");
        else if (Economics.Instance.Credits >= Economics.Instance.GetGachaPrice()) Buy();
        else ShowNoMoneyDialog();
    }

    public void Buy() => Buy(Economics.Instance.GetGachaPrice());

    /// <summary>The capsule is the player's as soon as it is paid; the rest is a show.</summary>
    public void Buy(int price)
    {
        if (WaitingForOpenPanel) return;
        FingerPanel.Instance?.Hide();
        if (Economics.Instance.Credits < price)
        {
            GetCredits();
            return;
        }
        AudioManager.Instance.Play("BuyDIYElement");
        Economics.Instance.AddCredits(-price, "gachaBuy", showAnimation: true);
        GachaManager.BuyGacha();
        // Goes on when this panel closes.
        GachaManager.Instance!.Run(ShowCapsule());
    }

    /// <summary>For testers: takes all gems, so that the offer can be seen.</summary>
    public static void OnDebugReset() => Economics.Instance.AddCredits(-Economics.Instance.Credits, "other", showAnimation: true);

    public void Update()
    {
        if (WaitingForOpenPanel) return;
        if (GachaManager.GachaCount > 0) Hide();
        else if (GameUtils.IsEditorLeftShift) Buy(0);
    }

    private static bool NeedsNetwork() =>
        GachaManager.OpenedGachas > 0 && FirebaseHelper.GetInt("NoInternetNoGachaMode", 0) == 1
        && OutsideServices.Current.InternetReachability == NetworkReachability.NotReachable;

    private IEnumerator<Wait> ShowCapsule()
    {
        WaitingForOpenPanel = true;
        AppManager.BusyPanelShow(false);
        try
        {
            GachaOpenPanel.Instance!.EatGems();
            yield return Wait.Seconds(HandOver);
            GachaOpenPanel.Instance.Show(GachaSource.Buy);
        }
        finally
        {
            WaitingForOpenPanel = false;
            AppManager.BusyPanelHide();
        }
        if (!GachaOpenPanel.IsFast) yield break;
        yield return Wait.Seconds(HandOver);
        GachaOpenPanel.Instance.Open();
    }

    private void GetCredits()
    {
        if (IsLive) Hide();
        if (SlimeGallery.IsGalleryActive()) SlimeGallery.Instance!.ChangeGroup(SlimeGallery.Group.Store);
        else if (StorePanel.Instance?.Show("GachaBuyPanel", null, null) != true) ShowNoMoneyDialog();
    }

    private void ShowNoMoneyDialog()
    {
        int credits = Economics.Instance.Credits, price = Economics.Instance.GetGachaPrice();
        bool showsProgress = FirebaseHelper.GetInt("NoMoneyForGachaType", 1) == ShowsProgress;
        if (!showsProgress) AppManager.AnalyticsEvent("GachaOffer", new() { ["affordable"] = false });
        base.Show();
        ShowMissing(credits, price, showsProgress);
        float fill = Math.Clamp((float)credits / price, .1f, .9f);
        Tween.Value(Node, 0, fill, FillSeconds, value => progressAmount.Value = value, EaseFunc.SineEaseInOut);
    }
}
