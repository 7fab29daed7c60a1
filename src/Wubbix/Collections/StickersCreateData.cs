namespace Wubbix.Collections;

/// <summary>The rules of the sticker book.</summary>
public sealed partial class StickersCreateData
{
    /// <summary>There is a sticker book for this player.</summary>
    public static bool IsStickersActivated => false;

    /// <summary>Seconds after which the next sticker comes nearer by itself; below 0 it doesn't.</summary>
    public static float StickersProgressInterval => -1;

    /// <summary>Decides anew whether the way to the book is shown.</summary>
    public static void RefreshStickersActivity() { }

    /// <summary>Reads the remote rules.</summary>
    public static void InitStickersRCParams() { }
}
