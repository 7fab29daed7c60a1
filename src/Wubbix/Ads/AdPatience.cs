using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>Gives ads a little time to load, behind a bar that fills.</summary>
public static class AdPatience
{
    private const float Begun = .05f;

    /// <summary>Ends as soon as nothing more is to be waited for; at once without a network.</summary>
    /// <param name="longest">Seconds.</param>
    public static IEnumerator<Wait> Wait(Bar bar, float longest, Func<bool> isDecided)
    {
        bar.Value = Begun;
        for (float passed = 0; passed < longest && !IsOffline && !isDecided(); passed += Stage.Current.Clock.Delta)
        {
            bar.Value = MathF.Max(bar.Value, passed / longest);
            yield return Engine.Wait.Frame;
        }
        bar.Value = 1;
        yield return Engine.Wait.Frame;
    }

    private static bool IsOffline => OutsideServices.Current.InternetReachability == NetworkReachability.NotReachable;
}
