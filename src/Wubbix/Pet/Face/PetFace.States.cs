/*
 * Answers questions about what the face is playing by comparing the current state of the
 * expressions layer with known state names. The rest of the face uses the answers as gates: poking
 * pauses during tooth brushing, happiness ends back in idle, and a tap is answered only in idle or
 * while sulking.
 */
namespace Wubbix.Pet;

/// <summary>What the face shows right now.</summary>
public sealed partial class PetFace
{
    /// <summary>
    /// Made by the same HashOf as the current state, since .NET seeds string hashes anew for each
    /// process: they must not be saved or written as constants. The names have to match the states
    /// exactly, including case.
    /// </summary>
    private static readonly int
        idleStateHash = HashOf("PetFaceIdle"),
        idleFollowStateHash = HashOf("PetFaceIdleFollow"),
        idleFollowPlayStateHash = HashOf("PetFaceIdleFollowPlay"),
        yawnStateHash = HashOf("PetFaceBYawn1"),
        screamStateHash = HashOf("PetFaceBScream1"),
        syringeStateHash = HashOf("PetInjection"),
        toothBrushHash = HashOf("PetDirtyTeethCleaning"),
        healHash = HashOf("PetFaceSickHeal3"),
        sootheCryingHash = HashOf("PetFaceCrySoothe");

    /// <summary>Tells what the face plays now; good for comparing within one run of the game.</summary>
    public int GetExpressionHash() => HashOf(expressions.State);

    public bool InIdle() => IsOneOfIdle(GetExpressionHash());
    public bool IsSulking => expressions.State is "PetFaceBored" or "PetFaceHungry" or "PetFaceDirty" or "PetFaceTired";
    public bool InYawn() => GetExpressionHash() == yawnStateHash;
    public bool InScream() => GetExpressionHash() == screamStateHash;
    public bool InSyringeInjectionAnimation() => GetExpressionHash() == syringeStateHash;
    public bool InBrushingTeethAnimation() => GetExpressionHash() == toothBrushHash;
    public bool InHealAnimation() => GetExpressionHash() == healHash;
    public bool InSootheCryingAnimation() => GetExpressionHash() == sootheCryingHash;
    public bool IsInHealingAnimation() => InBrushingTeethAnimation() || InHealAnimation() || InSootheCryingAnimation();

    /// <summary>False while the pet gets an injection.</summary>
    public bool IsTabSwitchingAvailable() => !InSyringeInjectionAnimation();

    /// <summary>
    /// Goes by the face's own flags, not by the state being played.
    /// </summary>
    public bool IsDuringDrinkAnimation() => isDrinkingStarted || isDrinkTrigger;

    private static int HashOf(string state) => string.GetHashCode(state, StringComparison.Ordinal);
    private static bool IsOneOfIdle(int state) => state == idleStateHash || state == idleFollowStateHash || state == idleFollowPlayStateHash;
}
