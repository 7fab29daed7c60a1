using System.Text.Json.Serialization;

namespace Wubbix.Progress;

/// <summary>What one level sells in a game without milestones.</summary>
public sealed class PetLevel
{
    private sealed class Memory
    {
        public int TotalElements;
    }

    /// <summary>Text keys of elements.</summary>
    public List<string> PaidItems { get; init; } = [];

    [JsonIgnore]
    public IEnumerable<CreateElement> Elements => PaidItems.Select(CreateData.Instance.GetElement).OfType<CreateElement>();

    /// <summary>How many elements stand on levels so far.</summary>
    public static int TotalElements => Stage.Current.One<Memory>().TotalElements;

    /// <summary>Gives the level's elements their places and prices. What stands on an earlier level stays there.</summary>
    public void Init(int index)
    {
        var prices = new PriceTables().At(index);
        foreach (var element in Elements)
        {
            if (element.Level >= 0)
            {
                Log.Error($"Item {CreateData.ElementToStringKey(element)} appears both in level {element.Level} and level {index}");
                continue;
            }
            element.Level = index;
            element.Order = Stage.Current.One<Memory>().TotalElements++;
            if (prices.TryGetValue(element.Type, out var price)) element.Cost = price.Next();
        }
    }
}
