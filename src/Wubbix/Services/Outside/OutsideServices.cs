using System.Net.NetworkInformation;
using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>
/// The services that a game in the shops reaches over the net. Here each has a local one that says what it is and keeps everything
/// on this machine. Any of them may fail at any call: the game never notices.
/// </summary>
public sealed class OutsideServices : IDisposable
{
    /// <summary>Seconds.</summary>
    private const double NetworkCheckInterval = 1;

    private NetworkReachability reachability;
    private double nextNetworkCheck;

    private static string DataFolder => Stage.Current.DataFolder;

    public static OutsideServices Current => Stage.Current.One<OutsideServices>();

    public OutsideServices()
    {
        RemoteConfig = new LocalRemoteConfig(Stage.Current.Assets, DataFolder, Stage.Current.Clock);
        Analytics = new LocalAnalytics(DataFolder);
        CrashReporter = new LocalCrashReporter(DataFolder);
    }

    public IRemoteConfigClient RemoteConfig { get; set => field = new SteadyRemoteConfig(value); }
    public IAnalyticsClient Analytics { get; set => field = new SteadyAnalytics(value); }
    public ICrashReporter CrashReporter { get; set => field = new SteadyCrashReporter(value); }

    public IStore Store { get; set; } = new TestStore();
    public ISavedGames SavedGames { get; set; } = new LocalSavedGames(DataFolder);
    public IGameServices GameServices { get; set; } = new LocalGameServices(DataFolder);
    public IAttribution Attribution { get; set; } = new LocalAttribution(DataFolder);
    public INotifications Notifications { get; set; } = new LocalNotifications(Stage.Current);
    public IConsentClient Consent { get; set; } = new LocalConsentClient();
    public IMediationPrivacy MediationPrivacy { get; set; } = new NoMediationPrivacy();
    public IMetaAds MetaAds { get; set; } = new NoMetaAds();

    /// <summary>None: no such network is connected.</summary>
    public IDirectAdClient? DirectAds { get; set; }

    /// <summary>Has the device ask for a rating, and ends when it has; false where it can't.</summary>
    public Func<Task<bool>> AskForReview { get; set; } = static () => Task.FromResult(false);

    /// <summary>Has the platform ask whether the player may be tracked; false where it has no such question. <see cref="TrackingHelper"/> is told the answer.</summary>
    public Func<bool> AskForTracking { get; set; } = DebugTrackingRequestPanel.AskIfTested;

    /// <summary>By which advertisers know the device again; a desktop has none, nor has a child's device.</summary>
    public string? AdvertisingId { get; set; }

    /// <summary>Whether the device has an app. A desktop knows of none but those that the setting "TestInstalledApps" names.</summary>
    public Func<string, bool> IsPackageInstalled { get; set; } = static package =>
        FirebaseHelper.GetString("TestInstalledApps", "").Split(',', StringSplitOptions.TrimEntries).Contains(package);

    /// <summary>None asks the device.</summary>
    public NetworkReachability? ForcedReachability { get; set; }

    /// <summary>Whether the device has a network.</summary>
    public Func<bool> IsDeviceOnline { get; set; } = NetworkInterface.GetIsNetworkAvailable;

    public NetworkReachability InternetReachability => ForcedReachability ?? AskDevice();

    /// <summary>The device takes a moment to answer, and some want to know in every frame.</summary>
    private NetworkReachability AskDevice()
    {
        double now = Stage.Current.Clock.RealTime;
        if (now < nextNetworkCheck) return reachability;
        nextNetworkCheck = now + NetworkCheckInterval;
        return reachability = OutsideCall.Try("The network", fallback: false, IsDeviceOnline) ? NetworkReachability.ReachableViaLocalAreaNetwork : NetworkReachability.NotReachable;
    }

    public void Dispose()
    {
        (Analytics as IDisposable)?.Dispose();
        (CrashReporter as IDisposable)?.Dispose();
        (Attribution as IDisposable)?.Dispose();
        (Notifications as IDisposable)?.Dispose();
    }
}
