using Wubbix.Pet;

namespace Wubbix.Collections;

/// <summary>Draws what lies in a chest. It belongs to the player at once; the cards only show it.</summary>
internal sealed class ChestCards
{
    /// <summary>For a list without any amount.</summary>
    private const int CoinsOtherwise = 100;

    private readonly Dictionary<NewItemCard, Prize> unclaimed = [];
    private List<CreateElement>? options;

    public void Fill(NewItemCard card1, NewItemCard card2)
    {
        HandOver();
        var (first, second) = GameUtils.Dice.NextSingle() < .5f ? (card1, card2) : (card2, card1);
        options ??= Everything();
        options.RemoveAll(element => element.Level < 0 || !element.IsLockedInAlbum);

        var element = GameUtils.RandomItem(options);
        Fill(first, element);
        bool hasTwo = element is not null && ChestPanel.OpenedGachas % 2 == 0;
        Fill(second, hasTwo ? DrawUnlike(element!) : null);
    }

    /// <summary>Gives the player what is on the card.</summary>
    /// <returns>Seconds to wait before going on.</returns>
    public float Claim(NewItemCard card)
    {
        bool isOwed = unclaimed.Remove(card, out var coins);
        return isOwed && !Winnings.Take(coins) ? 0 : card.OnClaim();
    }

    /// <summary>Pays the coins that nobody has claimed.</summary>
    public void HandOver()
    {
        foreach (var coins in unclaimed.Values) Winnings.HandOver(coins);
        unclaimed.Clear();
    }

    private static List<CreateElement> Everything()
    {
        var data = CreateData.Instance;
        List<CreateElement> all = [.. data.Protos, .. data.Decos, .. data.ProtoColors, .. data.IrisColors];
        if (DressRoomMenu.PetAccessoryMode == 1) all.AddRange(data.PetAccessories);
        all.RemoveAll(static element => element.IsNone);
        return all;
    }

    /// <summary>Of another kind, if there is any.</summary>
    private CreateElement? DrawUnlike(CreateElement first) =>
        GameUtils.RandomItem(options!.FindAll(element => element.Type != first.Type)) ?? GameUtils.RandomItem(options);

    private void Fill(NewItemCard card, CreateElement? element)
    {
        if (element is null)
        {
            FillWithCoins(card);
            return;
        }
        element.AlbumUnlock();
        options!.Remove(element);
        card.SetElement(element);
    }

    private void FillWithCoins(NewItemCard card)
    {
        var amounts = FirebaseHelper.GetInts("GachaCoinsOptions", "50,100,100,100,200,500,1000");
        amounts.RemoveAll(static coins => coins <= 0);
        int amount = amounts.Count > 0 ? GameUtils.RandomItem(amounts) : CoinsOtherwise;
        Winnings.Keep(unclaimed[card] = Prize.Coins(amount));
        card.SetCoins(amount);
    }
}
