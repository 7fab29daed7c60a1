namespace Wubbix.Services;

/// <summary>Links by which a second attribution service counts clicks.</summary>
public static partial class TrackingManager
{
    /// <summary>The setting "TrackerLink" is the service's address.</summary>
    public static string GetTrackerClickLink(string tracker, string campaign, string adGroup, string creative)
    {
        var values = new[] { ("campaign", campaign), ("adgroup", adGroup), ("creative", creative), ("advertising_id", OutsideServices.Current.AdvertisingId ?? "") }
            .Where(static value => value.Item2.Length > 0).Select(static value => $"{value.Item1}={Uri.EscapeDataString(value.Item2)}");
        return $"{FirebaseHelper.GetString("TrackerLink", "")}{Uri.EscapeDataString(tracker)}?{string.Join('&', values)}";
    }

    /// <summary>Tells the service of a click, without leaving the game.</summary>
    public static async Task TrackAppsflyerClick(string url)
    {
        Log.Message("WebRequest sending, URL: " + url);
        try
        {
            await WebRequest.Get(url);
            Log.Message("WebRequest complete without errors");
        }
        catch (Exception e)
        {
            Log.Warning("WebRequest Error: " + e.Message);
        }
    }
}
