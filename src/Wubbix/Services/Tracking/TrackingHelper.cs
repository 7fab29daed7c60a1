using System.Globalization;
using System.Runtime.InteropServices;

namespace Wubbix.Services;

/// <summary>Where the platform brings the player's answer about tracking. Its own code finds this piece by its name in the scene.</summary>
public sealed class TrackingHelper : Component
{
    private readonly List<Action<int>> handlers = [];

    public static TrackingHelper Instance => Stage.Current.Scenes.GetOrAdd<TrackingHelper>(static () => new Node(nameof(TrackingHelper)) { new TrackingHelper() });

    /// <param name="handler">Told a <see cref="TrackingAuthStatus"/> once.</param>
    /// <returns>True while the player is being asked.</returns>
    public bool RequestIDFA(Action<int> handler)
    {
        Log.Message("RequestingTrackingPermission: platform=" + RuntimeInformation.OSDescription);
        if (!OutsideCall.Try("The question about tracking", fallback: false, OutsideServices.Current.AskForTracking)) return false;
        handlers.Add(handler);
        return true;
    }

    public void SetAuthorizationStatus(string status)
    {
        if (handlers.Count == 0) Log.Warning("Authorization status delegates were not set.");
        int answer = int.TryParse(status, CultureInfo.InvariantCulture, out int number) ? number : (int)TrackingAuthStatus.Error;
        var waiting = handlers.ToArray();
        handlers.Clear();
        foreach (var handler in waiting) handler(answer);
    }
}
