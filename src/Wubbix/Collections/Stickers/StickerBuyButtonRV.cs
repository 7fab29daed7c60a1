using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Collections;

/// <summary>A sticker for a video. Whoever has paid for a game without ads isn't asked to watch any.</summary>
public sealed class StickerBuyButtonRV : StickerBuyButton
{
    private StickerBuyButtonRV() : base("StickersBuyWithVideo") { }

    public static StickerBuyButtonRV Build(float x)
    {
        var button = new StickerBuyButtonRV();
        FilmRest.Allow(PaperButton.Offer("BuyCardRV", Place(x), "marks/play-video", new Label("Free", TextStyle.Button), button.TryBuy), AdFlow.StickersRV).Add(button);
        return button;
    }

    protected override bool CheckConditions() => !IAPManager.NoAds;

    protected override void Buy() => FlowManager.SimpleRVShow(AdFlow.StickersRV, OnAdOK, onUnavailable: AppManager.ShowNoRVMessage);

    private static void OnAdOK()
    {
        StickersCreateData.Instance.GiveStickersGacha();
        AppManager.AnalyticsEvent("StickerUnlockedBuyRV");
    }
}
