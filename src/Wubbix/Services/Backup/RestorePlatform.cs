using System.Text;

namespace Wubbix.Services;

/// <summary>Where backups go. A platform without a place for them does nothing here, and the game runs without.</summary>
public class RestorePlatform
{
    /// <summary>Signed in.</summary>
    protected bool initialized;

    /// <summary>A copy has been asked for.</summary>
    protected bool loadStarted;

    /// <summary>That copy has been read, or nothing can be made of it.</summary>
    protected bool dataReady;

    /// <summary>Nobody has to wait for a copy any longer.</summary>
    public virtual bool IsDataReady => !loadStarted || dataReady;

    /// <summary>There is a copy, but nothing can be made of it.</summary>
    public bool IsCopyDamaged { get; protected set; }

    /// <summary>The player has got all that the copy holds, or doesn't want it.</summary>
    public bool MaySave { get; set; }

    /// <summary>Now is a good time for a new copy.</summary>
    public virtual bool IsReadyToSave => false;

    public virtual void Init(IRestoreData data) { }
    public virtual void OpenSavedGame() { }
    public virtual void SaveGame() { }
    public virtual void ClearData() { }

    /// <param name="copy">What a backup holds, in its stored form.</param>
    protected static void DebugPrint(string text, byte[]? copy = null)
    {
        if (RestoreManager.DEBUG_PRINTS) Log.Message($">>>>> RestorePlatform: {text}{(copy is null ? "" : Encoding.UTF8.GetString(copy))}");
    }
}
