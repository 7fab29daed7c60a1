/*
 * Makes the pet sick, shows the symptom and takes it away again. The HealDevice of the wash room
 * decides which trigger and which lasting flag of the animator belong to a sickness, so
 * ShowSymptom and Heal have to tell the cases apart in the same way. The dragging methods only
 * play the handling of a tool and leave IsSick alone.
 */
namespace Wubbix.Pet;

/// <summary>Sickness, and what heals it.</summary>
public sealed partial class PetFace
{
    public void GoSick()
    {
        WashRoom.Instance?.DetermineSicknessType();
        IsSick = true;
        ShowSymptom();
    }

    public void Heal()
    {
        // Without a wash room, as with any other device, this falls through to "Heal".
        animator.Fire(WashRoom.Instance?.HealDevice switch
        {
            WashRoom.HealingDevice.Pacifier => "SootheCrying",
            WashRoom.HealingDevice.Toothbrush => "BrushTeeth",
            _ => "Heal",
        });
        IsSick = false;
        // All three flags are cleared, whichever device was used, so no symptom outlasts the
        // sickness.
        animator.Set("Sick", false);
        animator.Set("Cry", false);
        animator.Set("DirtyTeeth", false);
        FeelHappy();
        SpeechBubblesController.ShowIfNeeded();
    }

    public void SootheCrying() => Soothe("SootheCrying", "Cry");
    public void BrushTeeth() => Soothe("BrushTeeth", "DirtyTeeth");

    public void DragPill(bool drag) => DragTool("PressPill", "ReleasePill", drag);
    public void DragToothbrush(bool drag) => DragTool("PressToothbrush", "ReleaseToothbrush", drag);
    public void DragPacifier(bool drag) => DragTool("PressPacifier", "ReleasePacifier", drag);
    public void UseSyringe() => animator.Fire("SyringeInject");

    /// <summary>For testers.</summary>
    public void ForceCrying() => ForceSickness("# Forcing crying :( ", WashRoom.HealingDevice.Pacifier);

    /// <summary>For testers.</summary>
    public void ForceDirtyTooth() => ForceSickness("# Forcing dirty tooth :( ", WashRoom.HealingDevice.Toothbrush);

    private void ForceSickness(string message, WashRoom.HealingDevice device)
    {
        Log.Message(message);
        if (WashRoom.Instance is { } room) room.HealDevice = device;
        IsSick = true;
        ShowSymptom();
    }

    private void ShowSymptom()
    {
        var (trigger, flag) = WashRoom.Instance?.HealDevice switch
        {
            WashRoom.HealingDevice.Pacifier => ("GoCry", "Cry"),
            WashRoom.HealingDevice.Toothbrush => ("GoTeeth", "DirtyTeeth"),
            _ => ("GoSick", "Sick"),
        };
        animator.Fire(trigger);
        // The flag follows one frame after the trigger and takes IsSick as it is then: a pet
        // healed in between does not get its symptom back.
        GameUtils.DelayedFrameActionInvoke(this, () => animator.Set(flag, IsSick), 1);
    }

    private void Soothe(string trigger, string flag)
    {
        animator.Fire(trigger);
        animator.Set(flag, false);
        FeelHappy();
    }

    private void DragTool(string press, string release, bool drag)
    {
        // Both triggers are withdrawn first, so that a press still waiting to be used cannot play
        // after its release.
        animator.Unfire(press);
        animator.Unfire(release);
        animator.Fire(drag ? press : release);
    }
}
