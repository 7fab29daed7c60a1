namespace Wubbix.Ads;

/// <summary>The library behind the ads.</summary>
public sealed class CorvaneAds
{
    private Action? ready;
    private bool isReady;

    /// <summary>Raised once. Who comes late is told at once.</summary>
    public static event Action OnKAdsReady
    {
        add
        {
            if (Instance.isReady) value();
            else Instance.ready += value;
        }
        remove => Instance.ready -= value;
    }

    private static CorvaneAds Instance => Stage.Current.One<CorvaneAds>();

    public static void Initialize()
    {
        if (Instance.isReady) return;
        Instance.isReady = true;
        Instance.ready?.Invoke();
    }
}
