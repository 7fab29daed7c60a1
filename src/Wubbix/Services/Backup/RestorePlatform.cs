namespace Wubbix.Services;

/// <summary>
/// Carries backups to the saved games and back. Nothing is saved before the copy there has been read and dealt with:
/// it may be all that is left of a game.
/// </summary>
public sealed class RestorePlatform
{
    private const string SAVE_FILENAME = "defgame";

    /// <summary>Seconds, so that a player who earns coin after coin doesn't cause a copy each time.</summary>
    private const double BetweenSaves = 2;

    private IRestoreData? restoreData;
    private bool initialized, isOutOfReach, loadRequested, loadStarted, dataReady, busy;
    private double nextSave;

    /// <summary>A copy that was asked for is there, or can't be had.</summary>
    public bool IsDataReady => !loadStarted || dataReady || isOutOfReach;

    /// <summary>There is a copy, but nothing can be made of it.</summary>
    public bool IsCopyDamaged { get; private set; }

    /// <summary>The player has got all that the copy holds, or doesn't want it.</summary>
    public bool MaySave { get; set; }

    /// <summary>Now is a good time for a new copy.</summary>
    public bool IsReadyToSave => MaySave && !busy && Stage.Current.Clock.RealTime >= nextSave;

    private static ISavedGames SavedGames => OutsideServices.Current.SavedGames;

    public async void Init(IRestoreData data)
    {
        restoreData = data;
        try
        {
            var status = await SavedGames.SignInAsync();
            DebugPrint($"ProcessAuthentication {status}");
            initialized = status == SignInStatus.Success;
        }
        catch (Exception e)
        {
            Log.Warning($"There are no saved games; the game goes on without a backup. {e.Message}");
        }
        isOutOfReach = !initialized;
        if (initialized && loadRequested) OpenSavedGame();
    }

    public async void OpenSavedGame()
    {
        (loadStarted, loadRequested, dataReady) = (true, !initialized, false);
        if (loadRequested) return;
        IsCopyDamaged = false;
        try
        {
            byte[]? copy = await SavedGames.ReadAsync(SAVE_FILENAME);
            DebugPrint($"OnSavedGameDataRead {copy?.Length ?? 0} bytes");
            restoreData?.SetData(copy is null ? null : RestoreJsonDic.FromJson(copy));
        }
        catch (Exception e)
        {
            IsCopyDamaged = e is InvalidDataException;
            Log.Warning($"The backup can't be read and is left as it is. {e.Message}");
            restoreData?.SetDataError(e.Message);
        }
        dataReady = true;
    }

    public async void SaveGame()
    {
        if (!loadStarted || !dataReady || !IsReadyToSave) return;
        (busy, nextSave) = (true, Stage.Current.Clock.RealTime + BetweenSaves);
        await Save();
        busy = false;
    }

    public async void ClearData()
    {
        DebugPrint("DeleteGameData");
        try
        {
            await SavedGames.DeleteAsync(SAVE_FILENAME);
        }
        catch (Exception e)
        {
            Log.Warning($"The old backup can't be deleted; the next one replaces it. {e.Message}");
        }
    }

    private async Task Save()
    {
        try
        {
            var data = restoreData!.GetData();
            await SavedGames.WriteAsync(SAVE_FILENAME, await Task.Run(() => RestoreJsonDic.FromDic(data)));
        }
        catch (Exception e)
        {
            Log.Warning($"No backup this time. {e.Message}");
        }
    }

    private static void DebugPrint(string text) => Log.Message(">>>>> RestorePlatform: " + text);
}
