/*
 * Hands out the starting items, then stamps a level, an order and a cost on the elements that the
 * milestones give. Initialize takes the starting items first, so they claim level 0 and the lowest
 * order numbers; a milestone that names one of them again is turned down by TrySetLevel. One
 * running count spans both passes, and both draw on the same PriceTables. MPService calls this
 * while it reads the milestone list.
 */
using Wubbix.Pet;

namespace Wubbix.Progress;

/// <summary>Gives the player what there is from the start, and every element its place on the road and its price.</summary>
public sealed class PetMilestones
{
    private const string AVAILABLE_ITEMS_FILE = "data/TestData/available_items.json";

    /// <summary>
    /// The Order of the next element placed; a refused element uses up no number.
    /// </summary>
    private int placedCount;

    public static PetMilestones Instance => Stage.Current.One<PetMilestones>();

    public void Initialize(IReadOnlyList<MilestoneData>? milestones)
    {
        if (milestones is null) return;
        placedCount = 0;
        var prices = new PriceTables();
        var firstItems = ReadFirstItems();
        // Only for a pet without a look, as dressing would overwrite the one it has.
        if (!WubbixManager.HasLook) DressNewPet(firstItems);
        foreach (var slot in firstItems) GiveFirstItem(slot, prices);
        // Each milestone gets its own cursors, scaled by its factor: at 1.2 a price of 50 becomes
        // 60, while 20 gives 2.4 tens and stays 20.
        foreach (var milestone in milestones) PlaceRewards(milestone, prices.At(milestone.Index));
    }

    /// <returns>False for what stands on an earlier milestone, which it keeps.</returns>
    public bool TrySetLevel(CreateElement element, int index)
    {
        // A level below 0 means not placed yet, so the first placement wins.
        if (element.Level >= 0)
        {
            Log.Error($"Item {CreateData.ElementToStringKey(element)} appears both in milestone {element.Level} and milestone {index}");
            return false;
        }
        element.Level = index;
        element.Order = placedCount++;
        return true;
    }

    /// <summary>Prices stay whole tens; what is free or not for sale stays so.</summary>
    public static List<int> MultiplyByFactor(IReadOnlyList<int> prices, float factor) =>
        [.. prices.Select(price => price > 0 ? (int)MathF.Round(price * factor * .1f) * 10 : price)];

    private static List<MilestoneRewardData> ReadFirstItems()
    {
        string remote = FirebaseHelper.GetString("MPAvailableItemsOnFirstLevel", "");
        Log.Message($"[MilestoneProgressionService] Available items was loaded from Firebase: {remote.Length > 0}");
        // TryCreate gives null for entries that can't be used, and OfType drops them.
        return [.. MilestoneDto.ReadList<MilestoneRewardDto>(remote, AVAILABLE_ITEMS_FILE).Select(static entry => MilestoneRewardData.TryCreate(entry, -1, MPRewardSource.none)).OfType<MilestoneRewardData>()];
    }

    /// <summary>The first body, colour and eyes of the list are the ones that a new pet comes with.</summary>
    private static void DressNewPet(List<MilestoneRewardData> firstItems)
    {
        WubbixManager.CurrentDeco = WubbixManager.CurrentDeco2 = CreateElement.NONE;
        // A kind that the list lacks leaves the current value alone.
        if (First(MPRewardType.proto) is { } body) WubbixManager.CurrentProto = body;
        if (First(MPRewardType.color) is { } colour) WubbixManager.CurrentColor = colour;
        if (First(MPRewardType.iriscolor) is { } eyes) WubbixManager.CurrentIrisColor = eyes;

        string? First(MPRewardType type) => firstItems.Find(slot => slot.Type == type)?.Reward.GetAssetID();
    }

    private void GiveFirstItem(MilestoneRewardData slot, PriceTables prices)
    {
        if (slot.Reward is MPCreateElementReward { Element: var element })
        {
            TrySetLevel(element, 0);
            // Set even if the level was refused: the price depends on the kind alone, without a
            // milestone's factor.
            element.Cost = prices.FirstPrice(element.Type);
        }
        MPRewardsService.Instance.TryGiveReward(slot, setFree: true, sendAnalytics: false);
        MPRewardsService.Instance.RegisterPreUnlockedRewards(slot);
    }

    private void PlaceRewards(MilestoneData milestone, Dictionary<CreateElement.ElemType, CostCursor> prices)
    {
        // The box comes before the path, which settles order and price. The price is taken last in
        // the condition, so a refused duplicate doesn't move the cursor on.
        foreach (var slot in milestone.MilestoneRewards.Concat(milestone.PathRewards))
            if (slot?.Reward is MPCreateElementReward { Element: var element } && TrySetLevel(element, milestone.Index) && prices.TryGetValue(element.Type, out var price))
                element.Cost = price.Next();
    }
}
