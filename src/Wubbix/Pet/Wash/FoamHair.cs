using System.Numerics;

namespace Wubbix.Pet;

/// <summary>What foam on the pet's head piles up to. Pixels from the middle of the drawing boards, y down.</summary>
public static class FoamHair
{
    private const float Left = -170, Right = 170, Top = -450, Bottom = -190;

    /// <summary>From below.</summary>
    public static readonly (Vector2 Place, float Radius)[] Puffs =
    [
        (new(14, -296), 44), (new(-38, -290), 40), (new(66, -286), 36), (new(-86, -276), 32), (new(106, -266), 26), (new(136, -246), 16),
        (new(-10, -346), 37), (new(40, -334), 33), (new(-60, -328), 30), (new(82, -316), 22), (new(124, -294), 9),
        (new(6, -388), 23), (new(-38, -366), 16), (new(38, -374), 12), (new(20, -414), 9),
    ];

    public static bool IsOnHead(Vector2 place) => place is { X: > Left and < Right, Y: > Top and < Bottom };
}
