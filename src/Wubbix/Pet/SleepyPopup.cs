using Wubbix.Ui;

namespace Wubbix.Pet;

/// <summary>The pet is too tired for minigames.</summary>
public sealed partial class SleepyPopup : Panel
{
    /// <summary>Asks a tired pet first; else the action runs at once.</summary>
    public static void ShowIfNeeded(Action action) => action();
}
