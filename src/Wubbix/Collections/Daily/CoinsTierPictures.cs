/*
 * Gives each tier its image name; whatever isn't tiny or small gets the big heap.
 */
namespace Wubbix.Collections;

public static class CoinsTierPictures
{
    public static string Picture(this CoinsTier tier) => tier switch
    {
        CoinsTier.CoinsTiny => "marks/coin",
        CoinsTier.CoinsSmall => "marks/coins",
        _ => "marks/coins-big",
    };
}
