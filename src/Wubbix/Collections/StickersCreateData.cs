namespace Wubbix.Collections;

/// <summary>The rules of the sticker book.</summary>
public sealed partial class StickersCreateData
{
    /// <summary>There is a sticker book for this player.</summary>
    public static bool IsStickersActivated => false;

    /// <summary>Reads the remote rules.</summary>
    public static void InitStickersRCParams() { }
}
