namespace Wubbix.Collections;

/// <summary>What the cards come in. All parts share one page.</summary>
/// <param name="Lid">Flies off; none where it stays on.</param>
internal sealed record CapsuleArt(string Closed, string Open, string? Lid)
{
    private static readonly CapsuleArt Capsule = new("prizes/capsule", "prizes/capsule-cup", "prizes/capsule-lid"), Chest = new("prizes/chest", "prizes/chest-open", null);

    public static CapsuleArt Now => GachaManager.GachaDesign == 1 ? Chest : Capsule;
}
