namespace Wubbix.Services;

/// <summary>Asks a player who comes back on a new device whether to go on with the old game.</summary>
public sealed partial class GameRestorePopup : Component
{
    public enum RestoreResult
    {
        None = 0,
        Restore = 1,
        NewGame = 2,
    }

    /// <summary>There is nowhere to bring an old game from.</summary>
    public static Task<RestoreResult> ShowIfNeeded() => Task.FromResult(RestoreResult.None);

    public static void Hide() { }
}
