using System.Text.Json;

namespace Wubbix.Services;

/// <summary>
/// Tells whether the player may be in the European Economic Area. The ad network's service knows, if the setting "GDPRServiceAddress" has one;
/// else the setting "IsInEEA" answers, and without it they may be.
/// </summary>
public static class GDPRValidation
{
    private const string Platform = "android";

    /// <param name="answered">Called in a later frame: in the area or unknown, and what went wrong; empty for nothing.</param>
    public static void GDPRStatusCheck(Component caller, string publisherId, Action<bool, string> answered) => caller.Run(Check(publisherId, answered));

    private static IEnumerator<Wait> Check(string publisherId, Action<bool, string> answered)
    {
        yield return Wait.Frame;
        string address = FirebaseHelper.GetString("GDPRServiceAddress", "");
        if (address.Length == 0)
        {
            answered(FirebaseHelper.GetBool("IsInEEA", true), "");
            yield break;
        }
        var asked = Ask($"{address}?es=2&plat={Platform}&v=1.0.5&pubs={Uri.EscapeDataString(publisherId)}");
        yield return Wait.For(asked);
        answered(asked.Result.IsInEEA, asked.Result.Error);
    }

    private static async Task<(bool IsInEEA, string Error)> Ask(string address)
    {
        try
        {
            string answer = await WebRequest.Get(address);
            Log.Message("GDPR Received: " + answer);
            return (JsonSerializer.Deserialize<GDPRResponse>(answer)!.is_request_in_eea_or_unknown, "");
        }
        catch (Exception e)
        {
            Log.Warning("GDPR Error While Sending: " + e.Message);
            return (false, e.Message);
        }
    }
}
