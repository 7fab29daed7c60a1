/*
 * Adds up game time frame by frame, leaving out frames in which an ad plays. Update must run at
 * most once a frame; GetEngagementInterval hands out what has gathered since its last call and
 * stores the total.
 */
using Wubbix.Ads;

namespace Wubbix.App;

/// <summary>How long the player is really there: game time without ads.</summary>
public static class UserEngagement
{
    private const string EngagementTimeKey = "EngagementTime";

    private sealed class Memory
    {
        public double? Total;
        public double LastTotal;
        public int FrameCount = -999;
    }

    private static Memory State => Stage.Current.One<Memory>();

    /// <summary>Seconds since the very first start.</summary>
    public static double Total => State.Total ?? Stage.Current.Preferences.GetFloat(EngagementTimeKey);

    /// <summary>Once a frame.</summary>
    public static void Update()
    {
        var state = State;
        var clock = Stage.Current.Clock;
        if (state.FrameCount == clock.Frame)
            throw new InvalidOperationException("Duplicate UserEngagement.Update: This method should be called only once per frame.");
        // Noted before the ad check, so a second call in the same frame throws during ads too.
        state.FrameCount = clock.Frame;
        if (AdManager.IsPlayingAd) return;
        // Both start from the stored value, so time from earlier sessions is not reported again.
        state.Total ??= state.LastTotal = Stage.Current.Preferences.GetFloat(EngagementTimeKey);
        state.Total += clock.Delta;
    }

    /// <summary>Seconds since the last call; keeps the total.</summary>
    public static double GetEngagementInterval()
    {
        var state = State;
        // Nothing has been counted yet, so nothing is stored either.
        if (state.Total is not { } total) return 0;
        double interval = total - state.LastTotal;
        // With 120 stored and 30 seconds played, this call returns 30 and stores 150; another
        // right after returns 0.
        state.LastTotal = total;
        Stage.Current.Preferences.SetFloat(EngagementTimeKey, (float)total);
        return interval;
    }
}
