using System.Text;

namespace Wubbix.Services;

/// <summary>Keeps a copy of the player's state outside the game. Without the remote value "RestoreSystemMode" there is none.</summary>
public static class RestoreManager
{
    private sealed class State
    {
        public readonly RestorePlatform Handler = new RestoreAndroid();
        public IRestoreData? Data;
    }

    private static State Now => Stage.Current.One<State>();

    /// <summary>On a developer's device the log tells each step, and what the copies hold.</summary>
    public static bool DEBUG_PRINTS => DebugPanel.IsDeveloper;

    public static bool IsDataReady => Now.Handler.IsDataReady;
    public static bool IsCopyDamaged => Now.Handler.IsCopyDamaged;
    public static bool IsReadyToSave => Now.Handler.IsReadyToSave;

    public static void Init(IRestoreData data)
    {
        Now.Data = data;
        Now.Handler.Init(data);
    }

    public static void LoadData()
    {
        if (FirebaseHelper.GetInt("RestoreSystemMode", 0) != 0) Now.Handler.OpenSavedGame();
    }

    /// <summary>From now on new backups may take the place of the old one.</summary>
    public static void AllowSaving() => Now.Handler.MaySave = true;

    public static void SaveData() => Now.Handler.SaveGame();

    /// <summary>For developers: the whole backup as it would be written now, in the log.</summary>
    public static void PrintData()
    {
        if (Now.Data is { } data) Log.Message(">>>>> RestoreManager.PrintData data: " + Encoding.UTF8.GetString(RestoreJsonDic.FromDic(data.GetData())));
        else Log.Message(">>>>> RestoreManager.PrintData: there is no data yet");
    }

    /// <summary>Forgets the old game for good.</summary>
    public static void ClearData()
    {
        Now.Handler.ClearData();
        Now.Data?.SetData(null);
    }
}
