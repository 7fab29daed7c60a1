namespace Wubbix.Progress;

/// <summary>What elements cost in coins, by kind, and how much dearer they become along the road.</summary>
internal sealed class PriceTables
{
    private readonly Dictionary<CreateElement.ElemType, List<int>> basePrices = new()
    {
        [CreateElement.ElemType.proto] = Read("PricesBaseSlime", "100,100,200,200,300,300,500,1000"),
        [CreateElement.ElemType.color] = Read("PricesBaseColor", "50,50,50,100,100,100,150,150,150,300"),
        [CreateElement.ElemType.deco] = Read("PricesBaseDeco", "100,200,200,200,300,300,300,400,400,500"),
        [CreateElement.ElemType.food] = Read("PricesBaseFood", "10,20,30,50"),
        [CreateElement.ElemType.iriscolor] = Read("PricesBaseIrisEyelid", "50,50,50,100,100,100,150,150,150,300"),
        [CreateElement.ElemType.eyelidcolor] = Read("PricesBaseIrisEyelid", "50,50,50,100,100,100,150,150,150,300"),
        [CreateElement.ElemType.accessory] = Read("PricesBaseAccessory", "-1"),
    };

    private readonly List<float> factors = FirebaseHelper.GetFloats("PricesLevelFactor", "1, 1.2, 1.5, 1.7, 2, 2.5, 3");

    /// <summary>0 for kinds that have no prices.</summary>
    public int FirstPrice(CreateElement.ElemType type) => GameUtils.GetClamped(basePrices.GetValueOrDefault(type), 0);

    /// <summary>The prices of one milestone, each list from its start.</summary>
    public Dictionary<CreateElement.ElemType, CostCursor> At(int milestone)
    {
        float factor = GameUtils.GetClamped(factors, milestone);
        return basePrices.ToDictionary(list => list.Key, list => new CostCursor(PetMilestones.MultiplyByFactor(list.Value, factor)));
    }

    private static List<int> Read(string key, string usual) => FirebaseHelper.GetInts(key, usual);
}
