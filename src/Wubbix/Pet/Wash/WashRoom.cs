using Engine;

namespace Wubbix.Pet;

/// <summary>The tools that clean and heal the pet.</summary>
public sealed partial class WashRoom : Component
{
    /// <summary>What makes a sick pet well. The member names are stored.</summary>
    public enum HealingDevice
    {
        Pill = 0,
        Syringe = 1,
        Pacifier = 2,
        Toothbrush = 3,
    }

    /// <summary>None until the pet's scene is there.</summary>
    public static WashRoom? Instance => Stage.Current.Scenes.Get<WashRoom>();

    public new bool IsActive { get => Node.ActiveInScene; set => Node.Active = value; }

    /// <summary>What heals the present sickness.</summary>
    public HealingDevice? HealDevice { get; set; }

    /// <summary>A sickness begins: chooses what will heal it.</summary>
    public void DetermineSicknessType() => HealDevice ??= HealingDevice.Pill;

    /// <summary>Sets the tools up, once.</summary>
    public void Init() { }

    /// <summary>What would heal the pet asks to be taken.</summary>
    public void ShowCureCTA() { }
}
