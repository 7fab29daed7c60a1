namespace Wubbix.Collections;

/// <summary>How far a new sticker is on its way into the book.</summary>
public enum AnimState
{
    OFF = 0,

    /// <summary>Its card appears.</summary>
    MOVE_3D = 1,
    STICKER_3D_WAIT_PRESS = 2,
    STICKER_3D_FLIPPED = 3,

    /// <summary>It flies to its place.</summary>
    MOVE_2D = 4,

    /// <summary>It is stuck on, and the page answers.</summary>
    END = 5,
}
