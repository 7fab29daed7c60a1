using System.Globalization;
using Wubbix.Gallery;
using static Wubbix.Progress.CreateElement;

namespace Wubbix.Collections;

/// <summary>What is in a capsule.</summary>
public sealed partial class GachaManager
{
    private const string LAST_PROTO_KEY = "lastProtoIndex", LAST_DECO_KEY = "lastDecoIndex";

    /// <summary>Openings after which something larger than a colour is due.</summary>
    private const int LongWithout = 3;

    /// <summary>Shares of the price, and how often they come. The last three are mere consolation.</summary>
    private static readonly (float Share, int Weight)[] CoinShares =
        [(.1f, 22), (.2f, 21), (.5f, 5), (1, 4), (1.5f, 3), (2, 2), (3, 1), (.01f, 25), (.02f, 24), (.05f, 23)];

    private List<CoinPrize> coinPrizes = [];

    /// <summary>Draws what is in the next capsule and gives it to the player; the cards only show it.</summary>
    public void GachaOpened(AlbumCard card1, AlbumCard card2, GachaSource source)
    {
        OpenedGachas++;
        bool onlyCoins = LevelPanel.GetLevelMode() >= 1;
        Fill(card1, onlyCoins ? null : DrawFirst(source));
        Fill(card2, !onlyCoins && GameUtils.Dice.NextSingle() > .5f ? CreateData.Instance.RandomAlbumUnlock(ElemType.color) : null);
        int credits = card1.Coins + card2.Coins;
        if (credits > 0) Economics.Instance.AddCredits(credits, "gachaPrize", showAnimation: false);
        GachaCount--;
        SlimeGallery.Instance?.UpdateHeaders();
        Report(card1, card2, source, credits);
    }

    /// <summary>An amount in credits, rounded up to what is easy to read.</summary>
    public int RandomCoinsPrize()
    {
        int prize = WeightedRandomization.Choose(coinPrizes).Amount, unit = prize < 100 ? 10 : 100;
        return (int)MathF.Ceiling(FirebaseHelper.GetFloat("GachaPrizeFactor", 1) * prize / unit) * unit;
    }

    /// <summary>The player has waited long enough for a new slime.</summary>
    public static bool ForceProto()
    {
        int opened = OpenedGachas, last = Stored.GetInt(LAST_PROTO_KEY);
        return FirebaseHelper.GetInt("GachaProtoProbabiltyMode", 0) switch
        {
            0 => opened >= last + 6,
            1 => opened >= last + opened / 7 + 1,
            _ => false,
        };
    }

    private static List<CoinPrize> ListCoinPrizes(int price) =>
        [.. CoinShares.SkipLast(FirebaseHelper.GetInt("GachaCoinMode", 0) == 0 ? 0 : 3).Select(row => new CoinPrize((int)MathF.Ceiling(price * row.Share), row.Weight))];

    private void Fill(AlbumCard card, CreateElement? element)
    {
        if (element is null) card.SetCoins(RandomCoinsPrize());
        else card.Set(element);
    }

    /// <summary>None when the player has everything.</summary>
    private static CreateElement? DrawFirst(GachaSource source)
    {
        var data = CreateData.Instance;
        var element = DrawDue(source) ?? data.RandomAlbumUnlock(ElemType.proto, ElemType.deco, ElemType.color);
        if (element?.Type == ElemType.proto) Stored.SetInt(LAST_PROTO_KEY, OpenedGachas);
        if (element?.Type == ElemType.deco) Stored.SetInt(LAST_DECO_KEY, OpenedGachas);
        return element;
    }

    /// <summary>What it is time for; none when anything may come.</summary>
    private static CreateElement? DrawDue(GachaSource source)
    {
        var data = CreateData.Instance;
        int opened = OpenedGachas;
        if (opened <= 1) return data.RandomAlbumUnlock(ElemType.proto) ?? data.RandomAlbumUnlock(ElemType.deco);
        if (ForceProto()) return data.RandomAlbumUnlock(ElemType.proto);
        bool isLongWithout = opened >= Stored.GetInt(LAST_PROTO_KEY) + LongWithout && opened >= Stored.GetInt(LAST_DECO_KEY) + LongWithout;
        bool isFirstBought = source == GachaSource.Buy && BoughtGachas == 1;
        return isLongWithout || isFirstBought ? data.RandomAlbumUnlock(ElemType.proto, ElemType.deco) : null;
    }

    private static void Report(AlbumCard card1, AlbumCard card2, GachaSource source, int credits) => AppManager.AnalyticsEvent("GachaOpen", new()
    {
        ["source"] = source.ToString().ToLowerInvariant(),
        ["card1type"] = TypeOf(card1), ["card2type"] = TypeOf(card2), ["card1data"] = DataOf(card1), ["card2data"] = DataOf(card2),
        ["credits"] = credits,
    }, sendCountEvent: true);

    private static string TypeOf(AlbumCard card) => card.Element?.Type.ToString() ?? "credits";
    private static string DataOf(AlbumCard card) => card.Element?.Name ?? card.Coins.ToString(CultureInfo.InvariantCulture);
}
