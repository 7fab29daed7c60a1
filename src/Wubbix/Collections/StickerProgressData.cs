namespace Wubbix.Collections;

/// <summary>The way to the next sticker.</summary>
public static partial class StickerProgressData
{
    private const string NEXT_SLEEP_KEY = "NextSleepProgressIncrease";

    /// <summary>A sticker waits to be received.</summary>
    public static bool PendingRecieveSticker
    {
        get => Stage.Current.Preferences.GetInt("sticker.pending") > 0;
        set => Stage.Current.Preferences.SetInt("sticker.pending", value ? 1 : 0);
    }

    public static bool StartedStickersFlow() => StickersCreateData.IsStickersActivated && PendingRecieveSticker;

    public static void ResetProgress() => PendingRecieveSticker = false;

    /// <summary>The book is waiting for its first sticker.</summary>
    public static bool ShowTutorial => false;

    /// <summary>Till then a sleeping pet brings no sticker nearer. UTC.</summary>
    public static DateTime NextSleepProgressIncrease
    {
        get => GameUtils.GetPrefsDateSafely(NEXT_SLEEP_KEY, DateTime.MinValue);
        set => GameUtils.SetPrefsDate(NEXT_SLEEP_KEY, value);
    }

    public static void IncreaseProgress(float score) { }
}
