namespace Wubbix.Services;

/// <summary>Reminders while the game is closed.</summary>
public static partial class NotifHelper
{
    /// <summary>True while the player is still being asked.</summary>
    public static bool RequestAllPermissionsForStage(RequestStage stage) => false;
}
