/*
 * Plays the Java side of the ads library: each call is noted and then answered from Answers or by
 * the built-in behaviour. The library hands over its event proxy with "setAdEventListener", and
 * Load, FailLoad and Tell send events through it. Loading and Ready hold format numbers and link
 * both halves, since calls and reported loads change them alike.
 */
using Wubbix.Ads;

namespace Wubbix.Tests.Advertising;

/// <summary>An ads plugin that answers what the test has written down, and remembers what it was asked.</summary>
internal sealed class ScriptedPlugin : IJavaBridge
{
    /// <summary>
    /// Null until the library has registered its listener; Load, FailLoad and Tell throw before
    /// that.
    /// </summary>
    private IJavaProxy? events;

    public List<(string Class, string Method, object?[] Arguments)> Calls { get; } = [];

    /// <summary>In place of the usual answer; may throw.</summary>
    public Dictionary<string, Func<object?>> Answers { get; } = [];

    public bool IsSilentOnStart { get; init; }
    public string? StartError { get; init; }

    /// <summary>Asked for a load, and hasn't told how it went.</summary>
    public HashSet<int> Loading { get; } = [];
    public HashSet<int> Ready { get; } = [];

    public object? Call(string javaClass, string method, params object?[] arguments)
    {
        // Noted first, so a call whose answer throws is still on the list. An entry in Answers
        // also replaces side effects: with one for "loadAd", Loading stays unchanged.
        Calls.Add((javaClass, method, arguments));
        if (Answers.TryGetValue(method, out var answer)) return answer();
        switch (method)
        {
            case "startMediation":
                var callback = (IJavaProxy)arguments[0]!;
                // The callback runs before the call returns. An error wins over IsSilentOnStart,
                // and the call returns true in each case.
                if (StartError is not null) callback.Invoke("onInitialisationFailed", StartError);
                else if (!IsSilentOnStart) callback.Invoke("onInitialisationCompleted");
                return true;
            case "setAdEventListener":
                events = (IJavaProxy)arguments[0]!;
                return null;
            case "isReady": return Ready.Contains((int)arguments[0]!);
            case "isLoading": return Loading.Contains((int)arguments[0]!);
            // False if the format is loading already, so a repeated request is refused until Load
            // or FailLoad ends the first.
            case "loadAd": return Loading.Add((int)arguments[0]!);
            // True only if an ad was ready, and it uses that ad up.
            case "showAd": return Ready.Remove((int)arguments[0]!);
            default: return null;
        }
    }

    public void Load(AdFormat format, string request = "r")
    {
        // Both sets change before the event goes out, so a listener that asks "isReady" in
        // response gets the new state.
        Loading.Remove((int)format);
        Ready.Add((int)format);
        events!.Invoke("onAdLoaded", (int)format, "unit", request, "Net", "place");
    }

    public void FailLoad(AdFormat format)
    {
        Loading.Remove((int)format);
        events!.Invoke("onAdFailedToLoad", (int)format, "r", "no fill");
    }

    /// <param name="request">Which ad it is about.</param>
    public void Tell(string method, AdFormat format, string request = "r", params object?[] more) =>
        events!.Invoke(method, [(int)format, "unit", request, "Net", "place", "entry", .. more]);
}
