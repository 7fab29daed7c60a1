namespace Wubbix.Collections;

/// <summary>The numbers are stored.</summary>
public enum MissionStatus
{
    Active = 0,

    /// <summary>Done; its reward waits.</summary>
    Completed = 1,

    Claimed = 2,
}
