namespace Wubbix.Services;

/// <summary>Asks a player who comes back to an empty game whether to go on with the old one.</summary>
public sealed partial class GameRestorePopup : Component
{
    public enum RestoreResult
    {
        None = 0,
        Restore = 1,
        NewGame = 2,
    }

    /// <summary>Seconds.</summary>
    private const double LongestWait = 10;

    private WubbixRestoreData data = new();
    private TaskCompletionSource<RestoreResult> answer = new();

    public static GameRestorePopup? Instance => Stage.Current.Scenes.Get<GameRestorePopup>();

    /// <summary>A player who knows the pet isn't asked: what another device has reached is simply added.</summary>
    public static async Task<RestoreResult> ShowIfNeeded(WubbixRestoreData data)
    {
        await WaitForBackup();
        if (!RestoreManager.IsDataReady) return RestoreResult.None;
        if (data.NeedsRestore() && IsNewPlayer(data) && Instance is { } popup) return await popup.Ask(data);
        if (!data.HasError) data.MergePendingData();
        // A backup that is worth nothing is replaced; one that is out of reach, or from a newer game, may still be needed.
        if (data.HasError ? RestoreManager.IsCopyDamaged : data.IsDataCompatible()) RestoreManager.AllowSaving();
        return RestoreResult.None;
    }

    /// <summary>Whoever still waits for an answer goes on without one.</summary>
    public static void Hide() => Instance?.Complete(RestoreResult.None);

    /// <summary>Also one who has closed the game instead of answering. Trouble with the backup is no reason to ask twice.</summary>
    private static bool IsNewPlayer(WubbixRestoreData data) => !UserData.OnBoardingDone && (AppManager.IsFirstRun || !data.HasError);

    private static Task WaitForBackup()
    {
        var done = new TaskCompletionSource();
        if (RestoreManager.IsDataReady || AppManager.Instance?.Run(Wait()) is null) done.TrySetResult();
        return done.Task;

        IEnumerator<Wait> Wait()
        {
            double start = Stage.Current.Clock.RealTime;
            while (!RestoreManager.IsDataReady && Stage.Current.Clock.RealTime - start < LongestWait) yield return Engine.Wait.Frame;
            done.SetResult();
        }
    }

    private Task<RestoreResult> Ask(WubbixRestoreData backup)
    {
        (data, answer) = (backup, new());
        Node.Active = true;
        OnCloseSubPopup();
        AppManager.AnalyticsEvent("RestorePopupShow");
        return answer.Task;
    }

    private void OnLoadGame()
    {
        if (!data.IsDataCompatible()) Open(popupUpdate);
        else if (!data.UsePendingData()) Open(popupError);
        else
        {
            AppManager.AnalyticsEvent("RestorePopupUserLoad");
            RestoreManager.AllowSaving();
            Complete(RestoreResult.Restore);
        }
    }

    private void OnNewGame()
    {
        // What couldn't be read may be a good game: it stays where it is.
        if (data.HasError) Complete(RestoreResult.NewGame);
        else Open(popupApprove);
    }

    private void OnApproveYes()
    {
        RestoreManager.ClearData();
        AppManager.AnalyticsEvent("RestorePopupUserReset");
        RestoreManager.AllowSaving();
        Complete(RestoreResult.NewGame);
    }

    /// <summary>What failed to be read is tried anew, for the next time that the player asks for it.</summary>
    private void OnCloseError()
    {
        OnCloseSubPopup();
        RestoreManager.LoadData();
    }

    private static void OnPressUpdate() => AppManager.OpenStoreLink();

    private void Complete(RestoreResult result)
    {
        Node.Active = false;
        answer.TrySetResult(result);
    }
}
