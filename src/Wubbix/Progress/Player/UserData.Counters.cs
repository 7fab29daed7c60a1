/*
 * Keeps the player's counters, flags and last choices, each under a key of its own in the
 * preferences store. Getters read the store on each call, so no field here can go stale. Setters
 * that go through Store also mark the state dirty, upon which LateUpdate flushes the store and has
 * a backup made; those that call Stored directly leave that mark alone. Some counters fall back to
 * 1 instead of 0 for players who began before a certain version.
 */
using Wubbix.Pet;

namespace Wubbix.Progress;

/// <summary>What the player has pressed, tried and opened so far.</summary>
public sealed partial class UserData
{
    private const int OPENED_MP_HIGHEST = 1;

    public static int PhotoTakenCount
    {
        // The fallback counts only while nothing is stored. A player from before 2.05 reads 1, and
        // the next increment stores 2.
        get => Stored.GetInt("PhotoTakenCount", OneIfBegunBefore("2.05"));
        set => Store("PhotoTakenCount", value);
    }

    public static int GamesPressCount
    {
        get => Stored.GetInt("GamesPressCount", OneIfBegunBefore("1.15"));
        set => Store("GamesPressCount", value);
    }

    public static int CustomizePressCount
    {
        get => Stored.GetInt("CustomizePressCount", OneIfBegunBefore("1.15"));
        set => Store("CustomizePressCount", value);
    }

    /// <summary>Once true, it stays so whatever is set.</summary>
    public static bool UserPlayedFirstGame
    {
        get => Stored.GetInt("UserPlayedFirstGame", OneIfBegunBefore("1.45")) > 0;
        set => Store("UserPlayedFirstGame", 1);
    }

    /// <summary>
    /// Players from before 1.15 read 1 for both counts while nothing is stored, so for them this
    /// holds from the start.
    /// </summary>
    public static bool ExtraOnboardingDone => GamesPressCount > 0 && CustomizePressCount > 0;

    /// <summary>The milestone screen: 0 never opened, 1 explained, 2 not explained to a player who had levels before. Only rises.</summary>
    public static int UserOpenedMP
    {
        get => Stored.GetInt("UserOpenedMP");
        set
        {
            // From 0 it can go to 1 or 2, and from 1 to 2. Once 2 is stored, the first condition
            // fails and nothing changes it any more.
            if (UserOpenedMP <= OPENED_MP_HIGHEST && UserOpenedMP < value) Store("UserOpenedMP", value);
        }
    }

    public static int BlenderCount { get => Stored.GetInt("BlenderCount"); set => Store("BlenderCount", value); }
    public static int TryAcceossryCount { get => Stored.GetInt("TryAcceossryCount"); set => Store("TryAcceossryCount", value); }
    public static int RhythmCount { get => Stored.GetInt("RhythmCount"); set => Store("RhythmCount", value); }
    public static int VoiceRepeatCount { get => Stored.GetInt("VoiceRepeatCount"); set => Stored.SetInt("VoiceRepeatCount", value); }
    public static int DressupTasksSinceGames { get => Stored.GetInt("DressupTasksSinceGames"); set => Store("DressupTasksSinceGames", value); }
    /// <summary>
    /// Clamped on writing, so counting down from 0 stores 0 again.
    /// </summary>
    public static int PathRewardCounter { get => Stored.GetInt("MP_PathCounter"); set => Store("MP_PathCounter", Math.Max(0, value)); }
    public static int MilestoneRewardCounter { get => Stored.GetInt("MP_MilestoneCounter"); set => Store("MP_MilestoneCounter", Math.Max(0, value)); }

    public static DateTime LastGameAreaTime
    {
        get => GameUtils.GetPastDate("LastGameAreaTime", Stage.Current.Clock.UtcNow.AddDays(-999));
        set
        {
            // The date is written through GameUtils and not through Store, so the dirty mark that
            // brings the flush and the backup is set here.
            GameUtils.SetPrefsDate("LastGameAreaTime", value);
            SetDirty();
        }
    }

    /// <summary>For testers: as if so many hours had passed since the last game.</summary>
    public static void PromoteUserTime(int hours) => LastGameAreaTime = LastGameAreaTime.AddHours(-hours);

    /// <exception cref="InvalidCastException">The stored text names no device.</exception>
    public static WashRoom.HealingDevice? LastHealingDeviceUsed
    {
        get
        {
            // Devices are stored by their member name. Renaming a member of HealingDevice would
            // make the getter throw for players who have the old name stored.
            string name = Stored.GetText("LastUsedHealingDevice");
            if (name.Length == 0) return null;
            return Enum.TryParse(name, out WashRoom.HealingDevice device) ? device : throw new InvalidCastException("Could not cast to healing device");
        }
        set => Stored.SetText("LastUsedHealingDevice", value?.ToString() ?? "");
    }

    public static int LastHealingDeviceIndex
    {
        // -1 tells a missing index from the first one, 0.
        get => Stored.GetInt("LastHealingDeviceIndex", -1);
        set => Stored.SetInt("LastHealingDeviceIndex", value);
    }

    /// <summary>Players of that time had done already what newer ones are led to.</summary>
    private static int OneIfBegunBefore(string version) => VersionManager.IsFirstVersionBefore(version) ? 1 : 0;
}
