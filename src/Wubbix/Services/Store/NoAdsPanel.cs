using Wubbix.Pet;

namespace Wubbix.Services;

/// <summary>The button that leads to the game without ads. It stands with the others at the side of the pet's rooms.</summary>
public sealed class NoAdsPanel : Panel
{
    /// <summary>0 no offer at all, 1 the button buys at once, 2 it opens the offer.</summary>
    public static int NoAdsMode => FirebaseHelper.GetInt("NoAdsMode", 1);

    public bool IsActive => Node.Active;

    /// <summary>Buttons of the common screens vanish whenever anything opens.</summary>
    internal static bool HasRoomForButtons =>
        UserData.OnBoardingDone && !ModalPanel.IsAnyActive()
        && WubbixManager.Instance?.GetAppState() is WubbixManager.State.Play or WubbixManager.State.Eat or WubbixManager.State.Wash or WubbixManager.State.Sleep
        && GamesMenu.Instance is not { IsActive: true } && FoodStore.Instance is not { IsActive: true } && BlenderEngine.Instance is not { IsActive: true };

    public static Node Build()
    {
        var panel = new NoAdsPanel();
        var button = SideButton.Build("NoAdsPanel", SideButton.Place.RightNoAds, "icons/no-ads", "No ads", 4, panel.PressBuy);
        button.Add(panel);
        return button;
    }

    public void Init()
    {
        ModalPanel.OnEnableAction += Refresh;
        ModalPanel.OnDisableAction += Refresh;
        IAPManager.OnStoreUpdate += Refresh;
        Hide();
    }

    /// <summary>Decides anew whether this screen has the button.</summary>
    /// <param name="from">What has just opened, closed or been bought.</param>
    public void Refresh(string? from = null) => SetActive(NoAdsMode != 0 && HasRoomForButtons && IAPManager.Ready && !IAPManager.NoAds);

    public void SetActive(bool show) => Node.Active = show;

    public void PressBuy()
    {
        if (NoAdsMode == 2) CommonUIManager.NoAdsPopup?.Show();
        else Buy();
    }

    internal static void Buy()
    {
        if (IAPManager.Ready) IAPManager.Instance!.PurchaseProduct(IAPManager.PRODUCT_NO_ADS, "button");
        else InAppMessage.Show("Check your internet connection and try again later.");
    }

    protected override void OnDestroy()
    {
        ModalPanel.OnEnableAction -= Refresh;
        ModalPanel.OnDisableAction -= Refresh;
        IAPManager.OnStoreUpdate -= Refresh;
    }
}
