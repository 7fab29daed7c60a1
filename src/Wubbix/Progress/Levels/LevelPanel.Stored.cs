namespace Wubbix.Progress;

/// <summary>What the store keeps of the album's levels.</summary>
public sealed partial class LevelPanel
{
    private const string LEVEL_MODE_KEY = "LevelMode", OLD_LEVEL_MODE_KEY = "UseLevels", USER_LEVEL_KEY = "UserLevel", ASSIGNED_KEY = "TotalItemsAssigned";

    private sealed class Memory
    {
        public int? LevelMode;
    }

    /// <summary>The mode has been read in this run.</summary>
    public static bool IsUserLevelsInited => Stage.Current.One<Memory>().LevelMode is not null;

    /// <summary>-1 while the album has no levels.</summary>
    public static int UserLevel
    {
        get => Stored.GetInt(USER_LEVEL_KEY, -1);
        set => Stored.SetInt(USER_LEVEL_KEY, value);
    }

    public static int TotalItemsAssigned
    {
        get => Stored.GetInt(ASSIGNED_KEY);
        set => Stored.SetInt(ASSIGNED_KEY, value);
    }

    /// <summary>The part of a level's cards that opens the next level.</summary>
    public static float PercentToUnlockLevel => UserLevel == 0 ? 1 : Math.Clamp(FirebaseHelper.GetFloat("PercentToUnlockLevel", 1), .2f, 1);

    private static Preferences Stored => Stage.Current.Preferences;

    /// <summary>0 for an album without levels. A player keeps the mode of the first run.</summary>
    public static int GetLevelMode() => Stage.Current.One<Memory>().LevelMode ??= ReadLevelMode();

    /// <summary>Takes effect at the next start.</summary>
    /// <returns>Whether the mode now differs from the one that others get.</returns>
    public static bool SetLevelMode(int mode)
    {
        Stored.SetInt(LEVEL_MODE_KEY, mode);
        return mode != FirebaseHelper.GetInt("LevelMode", -1);
    }

    public static int GetLevelToUnlock() => UserLevel;

    private static int ReadLevelMode()
    {
        if (Stored.Has(OLD_LEVEL_MODE_KEY))
        {
            Stored.SetInt(LEVEL_MODE_KEY, Stored.GetInt(OLD_LEVEL_MODE_KEY));
            Stored.Delete(OLD_LEVEL_MODE_KEY);
        }
        if (!Stored.Has(LEVEL_MODE_KEY))
        {
            int mode = FirebaseHelper.GetInt("LevelMode", 0);
            Stored.SetInt(LEVEL_MODE_KEY, mode);
            UserLevel = mode - 1;
        }
        return Stored.GetInt(LEVEL_MODE_KEY);
    }
}
