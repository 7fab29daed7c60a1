namespace Wubbix.Services;

/// <summary>Keeps a copy of the player's state outside the game.</summary>
public static partial class RestoreManager
{
    public static void Init(WubbixRestoreData data) { }

    public static void LoadData() { }

    /// <summary>Does nothing as long as there is nowhere to save to.</summary>
    public static void SaveData() { }
}
