using Wubbix.Services;

namespace Wubbix.Progress;

/// <summary>
/// The player's lasting state. Every property reads and writes the preferences store at once; what was written in a
/// frame goes to disk together at its end.
/// </summary>
public sealed partial class UserData : Component, ILateUpdated
{
    private sealed class State
    {
        public bool IsDirty, IsBackupOutdated, IsOld;
    }

    /// <summary>The player had levels before the milestone screen was ever opened.</summary>
    public static bool IsOld
    {
        get => Stage.Current.One<State>().IsOld;
        set => Stage.Current.One<State>().IsOld = value;
    }

    public static UserData Instance => Stage.Current.Scenes.GetOrAdd<UserData>(static () => new Node("UserData") { new UserData() });

    private static Preferences Stored => Stage.Current.Preferences;

    /// <summary>Has the store written to disk at the end of the frame, and a new backup made. For all who keep keys of their own there.</summary>
    public static void SetDirty() => Stage.Current.One<State>().IsDirty = true;

    public void LateInit()
    {
        InitCoins();
        RepairOnboarding();
    }

    public void LateUpdate()
    {
        var state = Stage.One<State>();
        if (state.IsDirty)
        {
            Stored.Flush();
            (state.IsDirty, state.IsBackupOutdated) = (false, true);
        }
        if (!state.IsBackupOutdated || !RestoreManager.IsReadyToSave || !AppManager.Ready || !OnBoardingDone) return;
        state.IsBackupOutdated = false;
        RestoreManager.SaveData();
    }

    private static void Store(string key, int value)
    {
        Stored.SetInt(key, value);
        SetDirty();
    }
}
