using System.Globalization;
using SkiaSharp;

namespace Wubbix.Collections;

public sealed class LuckyWheelCoinsBonus(int coins, CoinsTier coinTier) : LuckyWheelBonus
{
    /// <summary>Until the coin has reached the counter, and the player has read what it shows then.</summary>
    private const float PaymentSeconds = 1.7f;

    public int Coins => coins;
    public CoinsTier CoinTier => coinTier;
    public override string ID => $"{nameof(LuckyWheelCoinsBonus)}.{coins}";
    public override Prize Prize => Prize.Coins(coins);
    public override string Text => coins.ToString("N0", CultureInfo.InvariantCulture);
    public override bool IsCoins => true;

    protected override (string? Name, SKColor? Dye) Picture => (coinTier.Picture(), null);

    public override void ReceiveBonusBeforeAd(LuckyWheel wheel, Action afterReceiveBonus)
    {
        Winnings.HandOver(Prize);
        CoinsPanel.Instance?.OneCoinFly(wheel.WinIcon);
        GameUtils.DelayedActionInvoke(wheel, afterReceiveBonus, PaymentSeconds);
    }

    public override void ReceiveBonusAfterAd(LuckyWheel wheel, Action afterReceiveBonus)
    {
        // A wheel that closes now brings the counter back.
        CoinsPanel.Instance?.Hide();
        afterReceiveBonus();
    }
}
