/*
 * Sets the target frame rate and measures what the device really reaches. WatchFrameRate smooths
 * the frame duration into avgFrameDuration, from which GetRoundedFPS derives a coarse step for the
 * first-run report and for the event sent on a slime change.
 */
using System.Runtime.InteropServices;

namespace Wubbix.Slime;

/// <summary>How fast the slime moves on this device.</summary>
public partial class Slimer
{
    private const int PlayFrameRate = 30;
    private const int GuiFrameRate = 60;
    private const float SecondsPerRateReport = 10;

    private float avgFrameDuration;
    private double lastRateReport;
    private bool isFirstTimerLogged;

    public static void SetFrameRate(bool isGUIMode) =>
        Stage.Current.Clock.TargetFrameRate = isGUIMode ? GuiFrameRate : PlayFrameRate;

    /// <summary>
    /// Before a frame is measured the duration is 0, so the division gives infinity and the result
    /// is 30. A rate of 60 also gives 30, and 12 gives 15.
    /// </summary>
    public int GetRoundedFPS() => (1 / avgFrameDuration) switch
    {
        > 25 => 30,
        > 20 => 20,
        < 10 => 5,
        _ => 15,
    };

    private void WatchFrameRate()
    {
        // Keeps 5 % of the old average: after 0.1 s, a frame of 0.02 s gives 0.024 s.
        avgFrameDuration = Clock.Delta + (avgFrameDuration - Clock.Delta) * .05f;
        if (Clock.Time - lastRateReport <= SecondsPerRateReport) return;
        lastRateReport = Clock.Time;
        Log.Message($"--- FPS: {1 / avgFrameDuration:##.00}");
    }

    /// <summary>Once, while a new player plays with the slime.</summary>
    private void ReportFirstFrames()
    {
        if (isFirstTimerLogged || !AppManager.IsFirstRun || !IsFingerActive || Clock.Time <= SecondsPerRateReport) return;
        isFirstTimerLogged = true;
        var device = new Dictionary<string, object>
        {
            ["fps"] = GetRoundedFPS(), ["slime"] = SlimeName, ["activeTier"] = "High", ["shaderLevel"] = 0,
            ["graphicsDevType"] = "Skia", ["graphicsDevName"] = "Skia",
            ["devName"] = RuntimeInformation.OSArchitecture.ToString(), ["devModel"] = RuntimeInformation.OSDescription,
        };
        AppManager.AnalyticsEvent("FirstFPS", device);
        // Fast means anything above 25 fps, since that rounds to 30.
        AppManager.AnalyticsEvent(GetRoundedFPS() == PlayFrameRate ? "FirstFPS-Fast" : "FirstFPS-Slow", device);
    }
}
