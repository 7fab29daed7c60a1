using Engine;

namespace Wubbix.Collections;

/// <summary>The way to the next sticker.</summary>
public static partial class StickerProgressData
{
    /// <summary>A sticker waits to be received.</summary>
    public static bool PendingRecieveSticker
    {
        get => Stage.Current.Preferences.GetInt("sticker.pending") > 0;
        set => Stage.Current.Preferences.SetInt("sticker.pending", value ? 1 : 0);
    }

    public static bool StartedStickersFlow() => StickersCreateData.IsStickersActivated && PendingRecieveSticker;

    public static void ResetProgress() => PendingRecieveSticker = false;

    public static void IncreaseProgress(float score) { }
}
