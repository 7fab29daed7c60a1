using Wubbix.Collections;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>The pet as it is seen: there or away, awake or asleep, just dressed.</summary>
public sealed partial class WubbixManager
{
    private const string IN_DRESS = "InDress";
    private const float SleepStickerStep = .1f;

    /// <summary>In the dress room the lower part of the screen is a drawer, so the pet moves up.</summary>
    public static readonly Choreography CameraMoves = new Choreography().While(IN_DRESS, new Clip().Y(.35f, -.68f, EaseFunc.SineEaseInOut));

    private readonly Particles dressupChangeVFX = new("dressup-change"), dressupBuyVFX = new("celebration");

    /// <summary>The pet's body, face and what it wears are shown.</summary>
    public bool IsSlimeGraphicsEnabled { get; private set; } = true;

    /// <summary>What shines round the pet when it puts something on.</summary>
    public Node BuildEffects()
    {
        var effects = new Node("Effects", 0, .4f) { new Node("DressupChangeVFX") { dressupChangeVFX }, new Node("DressupBuyVFX") { dressupBuyVFX } };
        effects.Scale = PetScene.Pixel;
        return effects;
    }

    public void EnableSlimeGraphics()
    {
        if (IsSlimeGraphicsEnabled || state is State.Game or State.StickersShow) return;
        ShowPet(true);
        if (PetStatus.Sleeping) PetFace.Instance?.SetSleep(true, now: true);
        else if (BlenderEngine.Instance is not { IsActive: true }) PetFace.Instance?.Appear(now: true);
        RefreshDirt();
    }

    public void DisableSlimeGraphics()
    {
        if (!IsSlimeGraphicsEnabled) return;
        PetFace.Instance?.AnimatorOnDisable();
        ShowPet(false);
        RefreshDirt();
        FlyManager.Instance?.Hide();
    }

    /// <summary>Follows the pet into its sleep and out of it.</summary>
    public void RefreshSleep()
    {
        PetFace.Instance?.SetSleep(PetStatus.Sleeping, now: false);
        SleepRoomMenu.Instance?.SetSleep(PetStatus.Sleeping);
        if (!PetStatus.Sleeping) return;
        SetAppState(State.Sleep);
        if (Clock.UtcNow <= StickerProgressData.NextSleepProgressIncrease) return;
        StickerProgressData.IncreaseProgress(SleepStickerStep);
        StickerProgressData.NextSleepProgressIncrease = Clock.UtcNow.AddHours(1);
    }

    /// <param name="buy">What the pet puts on has just been bought.</param>
    public void ShowDressupVFX(bool buy)
    {
        var effect = buy ? dressupBuyVFX : dressupChangeVFX;
        effect.Clear();
        effect.Stop();
        effect.Play();
        if (buy) PetFace.Instance?.OnBuyAsset();
        else AudioManager.Instance.Play("DressupChange");
    }

    private void ShowPet(bool isShown)
    {
        IsSlimeGraphicsEnabled = isShown;
        if (isShown) Slimer.Instance?.EnableSlimeGraphics();
        else Slimer.Instance?.DisableSlimeGraphics();
        if (Node.Find("PetFaceChildren") is { } face) face.Active = isShown;
        if (activeAccessory is { } accessory) accessory.Active = isShown;
    }
}
