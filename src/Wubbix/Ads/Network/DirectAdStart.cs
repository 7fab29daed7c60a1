using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>Starts the direct network's client once, in the words of whoever asks first.</summary>
public sealed class DirectAdStart
{
    private readonly List<Action> waiting = [];
    private bool isAsked, isReady;

    /// <param name="ready">Called on the main thread; never while no such network is connected.</param>
    public void WhenReady(bool? isForChildren, ContentRating maxRating, Action ready)
    {
        if (isReady)
        {
            ready();
            return;
        }
        waiting.Add(ready);
        if (isAsked) return;
        isAsked = true;
        OutsideCall.Try("The direct ad network", () =>
            OutsideServices.Current.DirectAds?.Initialize(AdNetworkSettings.Current.AppId, isForChildren, maxRating, () => MainThreadDispatcher.RunOnMainThread(Begin)));
    }

    private void Begin()
    {
        isReady = true;
        foreach (var action in waiting) AppManager.Try(action);
        waiting.Clear();
    }
}
