/*
 * Signs in, reads the one saved copy, hands it to the IRestoreData and later writes new copies
 * over it. Init and OpenSavedGame may come in either order: a load asked for too early is
 * remembered and started after sign-in. SaveGame writes only when MaySave has been set, a read has
 * finished and no other save is running or too recent. The entry points return before their work
 * is done, so callers watch IsDataReady instead, and failures end in the log.
 */
namespace Wubbix.Services;

/// <summary>
/// Carries backups to the player's saved games and back. Nothing is saved before the copy there has been read and dealt with:
/// it may be all that is left of a game.
/// </summary>
public sealed class RestoreAndroid : RestorePlatform
{
    private const string SAVE_FILENAME = "defgame";

    /// <summary>Seconds, so that a player who earns coin after coin doesn't cause a copy each time.</summary>
    private const double BetweenSaves = 2;

    private IRestoreData? restoreData;
    /// <summary>
    /// The first is set when sign-in has failed, and the second when a load was asked for before
    /// sign-in succeeded. The third is true while a save is under way.
    /// </summary>
    private bool isOutOfReach, loadRequested, busy;
    private double nextSave;

    /// <summary>
    /// A failed sign-in also ends the waiting, since a deferred load would otherwise never become
    /// ready.
    /// </summary>
    public override bool IsDataReady => base.IsDataReady || isOutOfReach;
    public override bool IsReadyToSave => MaySave && !busy && Stage.Current.Clock.RealTime >= nextSave;

    private static ISavedGames SavedGames => OutsideServices.Current.SavedGames;

    public override async void Init(IRestoreData data)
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

    public override async void OpenSavedGame()
    {
        (loadStarted, loadRequested, dataReady) = (true, !initialized, false);
        if (loadRequested)
        {
            DebugPrint("auth not ready, deferring load until authenticated.");
            return;
        }
        IsCopyDamaged = false;
        try
        {
            DebugPrint("Opening file " + SAVE_FILENAME);
            byte[]? copy = await SavedGames.ReadAsync(SAVE_FILENAME);
            DebugPrint("loaded data: ", copy ?? []);
            // No copy is a normal result and passes on null; only an exception leads to
            // SetDataError.
            restoreData?.SetData(copy is null ? null : RestoreJsonDic.FromJson(copy));
        }
        catch (Exception e)
        {
            // FromJson throws this type for content it can't use. Other failures, such as a lost
            // connection, say nothing against the copy, so it doesn't count as damaged.
            IsCopyDamaged = e is InvalidDataException;
            Log.Warning($"The backup can't be read and is left as it is. {e.Message}");
            restoreData?.SetDataError(e.Message);
        }
        // Set last, after success and failure alike: whoever waits for it then finds the data or
        // the error already handed over.
        dataReady = true;
    }

    public override async void SaveGame()
    {
        if (!IsReadyToSave) return;
        if (!initialized) DebugPrint("Can't save game if not initialized.");
        else if (!loadStarted || !dataReady) DebugPrint("Can't save game before data was read for the first time.");
        else
        {
            (busy, nextSave) = (true, Stage.Current.Clock.RealTime + BetweenSaves);
            // Save catches its own exceptions, so busy is always released. The pause counts from
            // the start: a save begun at 10.0 allows the next from 12.0, if it has finished by
            // then.
            await Save();
            busy = false;
        }
    }

    public override async void ClearData()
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
            // The state is collected before the work moves to another thread; only the finished
            // dictionary is serialized there.
            var data = restoreData!.GetData();
            byte[] copy = await Task.Run(() => RestoreJsonDic.FromDic(data));
            DebugPrint("SaveGame data: ", copy);
            await SavedGames.WriteAsync(SAVE_FILENAME, copy);
            DebugPrint("OnSavedGameWritten");
        }
        catch (Exception e)
        {
            Log.Warning($"No backup this time. {e.Message}");
        }
    }
}
