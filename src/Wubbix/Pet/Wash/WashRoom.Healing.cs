namespace Wubbix.Pet;

/// <summary>Each sickness asks for the next tool of a cycle.</summary>
public sealed partial class WashRoom
{
    /// <summary>What makes a sick pet well. The member names are stored.</summary>
    public enum HealingDevice
    {
        Pill = 0,
        Syringe = 1,
        Pacifier = 2,
        Toothbrush = 3,
    }

    private List<HealingDevice>? healingCycle;

    /// <summary>What heals the present sickness.</summary>
    public HealingDevice? HealDevice { get; set; }

    /// <summary>A sickness begins: chooses what will heal it.</summary>
    public void DetermineSicknessType() => HealDevice ??= GetHealingDevice();

    /// <summary>The next one that the player has reached; if there is none, the next one all the same.</summary>
    public HealingDevice GetHealingDevice()
    {
        healingCycle ??= ReadCycle();
        int next = Math.Max(0, UserData.LastHealingDeviceIndex) % healingCycle.Count;
        for (int i = 0; i < healingCycle.Count; i++)
        {
            int index = (next + i) % healingCycle.Count;
            if (!IsAvailable(healingCycle[index])) continue;
            next = index;
            break;
        }
        UserData.LastHealingDeviceIndex = next;
        return healingCycle[next];
    }

    public bool HasAvailableHealingDevice() => (healingCycle ??= ReadCycle()).Exists(IsAvailable);

    private static bool IsAvailable(HealingDevice device) => PimboFeatureService.Instance.IsFeatureAvailable(device.ToString());

    private static List<HealingDevice> ReadCycle()
    {
        var cycle = new List<HealingDevice>();
        foreach (string name in FirebaseHelper.GetString("HealingCycle", "Pill,Syringe,Toothbrush,Pacifier").Split(','))
            if (Enum.TryParse(name, out HealingDevice device) && Enum.IsDefined(device)) cycle.Add(device);
        return cycle.Count > 0 ? cycle : [.. Enum.GetValues<HealingDevice>()];
    }

    private void PutCureAway()
    {
        UserData.LastHealingDeviceUsed = HealDevice;
        HealDevice = null;
    }
}
