namespace Wubbix.Collections;

/// <summary>The numbers are stored with the player's progress.</summary>
public enum PageStatus
{
    /// <summary>Still locked.</summary>
    OFF = 0,

    OPENED = 1,
    FINISHED = 2,
}
