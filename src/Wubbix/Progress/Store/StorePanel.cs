using Wubbix.Ads;
using Wubbix.Gallery;
using Wubbix.Services;

namespace Wubbix.Progress;

/// <summary>The gem shop: credits for a video, and packs if the store sells any.</summary>
public sealed partial class StorePanel : MustInit.Item
{
    private const string STORE_ITEM = "StoreItem", REWARDED_PRODUCT = "RewardedCoinsProduct";

    /// <summary>Seconds in which the player watches the credits come in.</summary>
    private const float PayTime = 2;

    private Action? iapSuccessCallback, iapFailCallback;
    private Node? pendingProduct;
    private bool hadMoreButton;

    /// <summary>None before the main scene is there.</summary>
    public static StorePanel? Instance => Stage.Current.Scenes.Get<StorePanel>();

    public int StoreRewardedAdCoins { get; private set; }

    /// <summary>The pack that the player has pressed; empty for none.</summary>
    public string PendingProductName => pendingProduct?.Name ?? "";

    /// <summary>On the counter; there is no use for it while the shop is open.</summary>
    private Node? MoreButton => Stage.Scenes.Get<CreditsPanel>()?.GetCoinsButton;

    public override void LateInit()
    {
        IAPManager.OnStoreUpdate += OnStoreUpdate;
        MoreButton?.Get<Button>()!.Clicked += OnMoreCoins;
    }

    /// <param name="source">Who asks, for analytics.</param>
    /// <param name="onIAPSuccess">Called when the player has come away able to go on.</param>
    /// <returns>Whether the shop is open now.</returns>
    public bool Show(string source, Action? onIAPSuccess, Action? onIAPFail)
    {
        var data = new Dictionary<string, object> { ["source"] = source, ["credits"] = Economics.Instance.Credits.ToString() };
        if (!Economics.Instance.StoreIsActive)
        {
            AppManager.AnalyticsEvent("StoreInactive", data);
            return false;
        }
        if (!IAPManager.Ready)
        {
            Log.Error("Store not ready.");
            AppManager.AnalyticsEvent("StoreNotReady", data);
            onIAPFail?.Invoke();
            return false;
        }
        (iapSuccessCallback, iapFailCallback) = (onIAPSuccess, onIAPFail);
        Node.Active = true;
        hadMoreButton = MoreButton is { Active: true };
        Economics.Instance.InfoPanelShow(isActive: true, showEnergy: true, showBg: true);
        Refresh(productList);
        AppManager.AnalyticsEvent("StoreOpen", data);
        return true;
    }

    /// <summary>Whoever waited for a purchase is no longer told.</summary>
    public void Hide()
    {
        (pendingProduct, iapSuccessCallback, iapFailCallback) = (null, null, null);
        if (!Node.Active) return;
        Get<PopupFrame>()!.Close();
        MoreButton?.Active = hadMoreButton;
    }

    public void OnMoreCoins()
    {
        if (Node.Active) return;
        if (SlimeGallery.IsGalleryActive()) SlimeGallery.Instance!.ChangeGroup(SlimeGallery.Group.Store);
        else Show("InfoPanel", null, null);
    }

    // ---- rows

    /// <summary>Fills the rows of a list, here or in the gallery.</summary>
    public void Refresh(Node list)
    {
        foreach (var row in list.SelfAndBelow)
        {
            if (row.Tag != STORE_ITEM || row.Name.StartsWith("Image", StringComparison.Ordinal)) continue;
            AppManager.Try(() => SetUp(row), $"Filling the store's row {row.Name}");
        }
    }

    private void SetUp(Node row)
    {
        if (row.Name == REWARDED_PRODUCT) SetUpRewardedRow(row);
        else SetUpPack(row);
    }

    private void SetUpRewardedRow(Node row)
    {
        StoreRewardedAdCoins = FirebaseHelper.GetInt("StoreRewardedAdCoins", 0);
        row.Active = !IAPManager.NoAds && StoreRewardedAdCoins > 0;
        row.Find("CoinNum")!.Get<Label>()!.Show(StoreRewardedAdCoins);
    }

    private void SetUpPack(Node row)
    {
        row.Find("PriceText")!.Get<Label>()!.Text = IAPManager.GetPrice(row.Name);
        row.Find("Button")!.Get<Button>()!.Clicked = () => BuyProduct(row);
    }

    // ---- packs

    private void BuyProduct(Node row)
    {
        if (!IAPManager.Ready)
        {
            InAppMessage.Show("No internet connection.\nPlease connect.");
            return;
        }
        pendingProduct = row;
        AppManager.AnalyticsEvent("StoreProductClick", new() { ["product"] = row.Name });
    }

    private void OnStoreUpdate(string? productId)
    {
        if (!Node.Active) return;
        if (!string.IsNullOrEmpty(productId)) Succeed();
        else if (pendingProduct is not null) iapFailCallback?.Invoke();
    }

    private void Succeed()
    {
        var succeeded = iapSuccessCallback;
        Hide();
        succeeded?.Invoke();
    }

    // ---- credits for a video

    private void BuyCoinsRewardedAd(Node row)
    {
        FlowManager.SimpleRVShow(AdFlow.BuyCoins, () => PayForVideo(row), HideWithoutVideo, HideWithoutVideo);

        void HideWithoutVideo() => row.Active = AdManager.IsAvailable(AdFlow.BuyCoins);
    }

    private void PayForVideo(Node row)
    {
        Economics.Instance.AddCredits(StoreRewardedAdCoins, "RewardedAd", showAnimation: false);
        CoinCollector.Instance?.Fly(row, StoreRewardedAdCoins);
        // Lives on when the shop is closed meanwhile.
        Economics.Instance.Run(LetCreditsComeIn());
    }

    private IEnumerator<Wait> LetCreditsComeIn()
    {
        AppManager.BusyPanelShow(false);
        try { yield return Wait.Seconds(PayTime); }
        finally { AppManager.BusyPanelHide(); }
        if (iapSuccessCallback is not null && Economics.Instance.Credits >= Economics.Instance.GetGachaPrice()) Succeed();
    }

    protected override void OnDestroy() => IAPManager.OnStoreUpdate -= OnStoreUpdate;
}
