/*
 * Sells a sticker for coins, at a price looked up by the number already bought. A tap reaches Buy
 * through TryBuy of the base class, which ignores it while a sticker is pending.
 */
namespace Wubbix.Collections;

/// <summary>A sticker for coins. Each one makes the next dearer.</summary>
public sealed class StickerBuyButtonCoins : StickerBuyButton
{
    private const string DEFAULT_PRICES = "500,600,1000,1500,2000,2500,3000";
    private const float UntilCard = .25f;

    private readonly Label price = new(TextStyle.Number);

    private StickerBuyButtonCoins() : base("StickersBuyWithCoins") { }

    /// <summary>
    /// Worked out afresh at each read. With the default list, none bought gives 500 and two bought
    /// give 1000.
    /// </summary>
    private static int CoinsPrice => GameUtils.GetClamped(FirebaseHelper.GetInts("StickersBuyPrice", DEFAULT_PRICES), StickerProgressData.NumStickersBought);

    public static StickerBuyButtonCoins Build(float x)
    {
        var button = new StickerBuyButtonCoins();
        PaperButton.Offer("BuyCardMoney", Place(x), "marks/coin", button.price, button.TryBuy).Add(button);
        return button;
    }

    protected override void OnRefresh() => price.Show(CoinsPrice);

    protected override void Buy()
    {
        if (!UserData.TryPay(CoinsPrice))
        {
            CommonUIManager.NoMoneyMessage?.ShowBeside(Node);
            VibrationManager.PlayHaptic(HapticType.Failure);
            return;
        }
        // Raised only after paying, because CoinsPrice depends on it: the other way round, the
        // player would be charged for the sticker after this one.
        StickerProgressData.NumStickersBought++;
        // From now on the sticker is the player's, whatever happens to the book.
        StickerProgressData.PendingRecieveSticker = true;
        VibrationManager.PlayHaptic(HapticType.Success);
        AppManager.AnalyticsEvent("StickerUnlockedBuyCoins");
        // The pending flag is already set, so a second tap during this wait buys nothing.
        GameUtils.DelayedActionInvoke(this, StickersCreateData.Instance.GiveStickersGacha, UntilCard);
    }
}
