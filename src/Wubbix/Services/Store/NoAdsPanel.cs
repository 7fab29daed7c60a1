using Wubbix.Ads;
using Wubbix.Pet;

namespace Wubbix.Services;

/// <summary>The button that leads to the game without ads.</summary>
public sealed class NoAdsPanel : ServiceButton
{
    /// <summary>0 no offer at all, 1 the button buys at once, 2 it opens the offer.</summary>
    public static int NoAdsMode => FirebaseHelper.GetInt("NoAdsMode", 1);

    public override bool IsWanted => NoAdsMode != 0 && !ApplicationHelper.IsNewPlayer && IAPManager.Ready && !IAPManager.NoAds;

    public static Node Build()
    {
        var panel = new NoAdsPanel();
        var button = SideButton.Build("NoAdsPanel", SideButton.Place.RightNoAds, "icons/no-ads", "No ads", 4, panel.PressBuy);
        button.Add(panel);
        return button;
    }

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
}
