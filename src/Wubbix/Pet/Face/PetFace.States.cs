namespace Wubbix.Pet;

/// <summary>What the face shows right now.</summary>
public sealed partial class PetFace
{
    public bool InIdle() => expressions.State is "PetFaceIdle" or "PetFaceIdleFollow" or "PetFaceIdleFollowPlay";
    public bool InYawn() => expressions.State == "PetFaceBYawn1";
    public bool InScream() => expressions.State == "PetFaceBScream1";
    public bool InSyringeInjectionAnimation() => expressions.State == "PetInjection";
    public bool InBrushingTeethAnimation() => expressions.State == "PetDirtyTeethCleaning";
    public bool InHealAnimation() => expressions.State == "PetFaceSickHeal3";
    public bool InSootheCryingAnimation() => expressions.State == "PetFaceCrySoothe";
    public bool IsInHealingAnimation() => InBrushingTeethAnimation() || InHealAnimation() || InSootheCryingAnimation();

    /// <summary>False while the pet gets an injection.</summary>
    public bool IsTabSwitchingAvailable() => !InSyringeInjectionAnimation();

    public bool IsDuringDrinkAnimation() => isDrinkingStarted || isDrinkTrigger;
}
