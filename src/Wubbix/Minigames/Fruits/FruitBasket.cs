namespace Wubbix.Minigames;

/// <summary>All fruits from the smallest to the largest, and how they fall.</summary>
public sealed record FruitBasket
{
    public const int Count = 9;

    /// <summary>A fruit's type is its place in this list.</summary>
    public FruitKind[] Fruits { get; init; } = [.. Enumerable.Range(0, Count).Select(static type => new FruitKind("kiwi", 26 + 13 * type))];

    /// <summary>Units a second each second.</summary>
    public float Gravity { get; init; } = 20;

    public bool IsPlayable => Gravity > 0 && Fruits.Length == Count && Array.TrueForAll(Fruits, static fruit => fruit.Radius is > 5 and < 250);
}
