using Wubbix.Services;

namespace Wubbix.Util;

/// <summary>Watches from a thread of its own whether frames still come, and reports once when they stop for too long.</summary>
public sealed class ANRDetector : Component, IUpdated, IPaused
{
    private const int WakeUpMilliseconds = 1000;

    /// <summary>Thresholds up to this many seconds switch the watch off.</summary>
    private const float Off = 0.1f;

    // Written by the main thread, read by the watch; a stale value only delays a check.
    private long mainTime;
    private volatile float threshold;
    private volatile bool appPaused;
    private volatile bool isRunning = true;
    private ICrashReporter crashReporter = null!;

    public sealed class ANRException(string message) : Exception(message);

    public void Update()
    {
        threshold = FirebaseHelper.GetFloat("ANRDetectionThreshold", 0);
        Stamp();
    }

    public void OnPause(bool isPaused)
    {
        Stamp();
        appPaused = isPaused;
    }

    protected override void OnStart()
    {
        Stamp();
        crashReporter = OutsideServices.Current.CrashReporter;
        new Thread(ANRThread) { IsBackground = true, Name = nameof(ANRDetector) }.Start();
    }

    protected override void OnDestroy() => isRunning = false;

    private void ANRThread()
    {
        while (isRunning)
        {
            Thread.Sleep(WakeUpMilliseconds);
            if (!isRunning || !IsStalled()) continue;
            Report(new ANRException($"The game has shown no frame for more than {threshold} seconds."));
            return;
        }
    }

    private void Report(ANRException stall)
    {
        // No fault of the game, if the machine is busy enough.
        Log.Warning(stall.Message + " This is reported once.");
        crashReporter.LogException(stall);
    }

    private bool IsStalled()
    {
        double age = (Environment.TickCount64 - Volatile.Read(ref mainTime)) / 1000.0;
        return threshold > Off && age > threshold && !appPaused;
    }

    private void Stamp() => Volatile.Write(ref mainTime, Environment.TickCount64);
}
