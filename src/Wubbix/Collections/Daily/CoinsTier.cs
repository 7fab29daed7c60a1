namespace Wubbix.Collections;

/// <summary>How large a heap of coins looks. The names are those of its movements.</summary>
public enum CoinsTier
{
    CoinsTiny = 0,
    CoinsSmall = 1,
    CoinsMedium = 2,
}
