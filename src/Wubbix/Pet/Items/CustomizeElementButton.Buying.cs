using Wubbix.Ads;
using Wubbix.Collections;

namespace Wubbix.Pet;

/// <summary>What it costs: coins or a film.</summary>
public sealed partial class CustomizeElementButton
{
    /// <param name="forceRV">A film, whatever the price.</param>
    public void TryToBuy(bool forceRV)
    {
        int cost = Element!.Cost;
        if (forceRV || cost < 0)
        {
            FlowManager.SimpleRVShow(AdFlow.BuyElement, AfterPay, onUnavailable: AppManager.ShowNoRVMessage);
            return;
        }
        if (!UserData.TryPay(cost))
        {
            price?.Play(Refusal);
            CommonUIManager.NoMoneyMessage?.ShowBeside(Node, MessageFoot);
            return;
        }
        AfterPay();
    }

    public void AfterPay()
    {
        if (IsConsumable) TakePiece();
        else Keep();
    }

    private void TakePiece()
    {
        var element = Element!;
        UserData.Instance.AddElementToInventory(element);
        RefreshCount();
        RefreshNew();
        icon.Node.Play(Bought);
        inventory?.Play(Motions.Hop);
        if (element is CreateElementFood food)
        {
            DraggableFood.Instance?.Set(food);
            StickerProgressData.IncreaseProgress(.02f);
        }
        DailyMissionsManager.MissionProgress(MissionType.BuyFood);
        AppManager.AnalyticsEvent("BuyFood", new() { ["food"] = element.Name });
    }

    private void Keep()
    {
        var element = Element!;
        Unlock();
        Apply(preview: false);
        AppManager.AnalyticsEvent("BuyAsset", new() { ["name"] = element.Name, ["type"] = element.Type.ToString() });
        AppManager.AnalyticsEvent("GachaOpen", sendCountEvent: true);
        DressRoomMenu.Instance?.HidePaySpot();
        DressRoomMenu.Instance?.ShowAssetName(element);
        StickerProgressData.IncreaseProgress(.1f);
    }

    private void Unlock()
    {
        ElemState = CreateElement.ElemState.Open;
        Element!.AlbumUnlock();
        ShowState();
        Node.Play(Motions.SlapOn);
    }
}
