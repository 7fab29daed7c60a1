using SkiaSharp;

namespace Wubbix.Progress;

public sealed class CreateElementFood() : CreateElement(ElemType.food)
{
    /// <summary>What the pet does after swallowing.</summary>
    public enum FoodEffect
    {
        Normal = 0,
        Spicy = 1,
        ColdShake = 2,
        Bahh = 3,
        Yummy = 4,
        BurpSmall = 21,
        BurpBig = 22,
        Sour = 30,
    }

    /// <summary>The part of a full belly that it fills, 0..1.</summary>
    public float Worth { get; init; }

    public FoodEffect Effect { get; init; }

    /// <summary>The colour that it gives to a drink.</summary>
    public SKColor BlenderColor { get; init; } = new(230, 166, 26);

    /// <summary>The picture after the first bite.</summary>
    public string? BittenImage { get; init; }
}
