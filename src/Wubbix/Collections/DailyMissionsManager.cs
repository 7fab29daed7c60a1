using Wubbix.Pet;

namespace Wubbix.Collections;

/// <summary>Small tasks for every day.</summary>
public sealed partial class DailyMissionsManager : Component
{
    /// <summary>None until there are any.</summary>
    public static DailyMissionsManager? Instance => Stage.Current.Scenes.Get<DailyMissionsManager>();

    public static bool IsActive => false;

    /// <summary>The way to the missions in the top bar.</summary>
    public Node? IconHolder => TopMenu.Instance?.MissionsHolder;

    /// <summary>Opens and closes the list.</summary>
    public void TogglePanel() { }

    /// <summary>Counts the missions whose reward waits.</summary>
    public void RefreshNotification() { }

    /// <summary>Points at the missions, once; true when it did.</summary>
    public bool TryFingerCTA() => false;

    /// <summary>The player has done once what a mission may ask for.</summary>
    public static void MissionProgress(MissionType type, bool tryProgressMulti = true) { }
}
