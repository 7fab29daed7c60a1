namespace Wubbix.Collections;

/// <summary>Where a piece of a page is. The names are stored with the player's progress.</summary>
public enum PieceStatus
{
    OFF = 0,

    /// <summary>Taken from the card, but not yet stuck on the page.</summary>
    RECIEVED = 1,

    COMPLETED = 2,
}
