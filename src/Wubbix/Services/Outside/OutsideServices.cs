using System.Net.NetworkInformation;

namespace Wubbix.Services;

/// <summary>
/// The services that a game in the shops reaches over the net. Here each has a local one that says what it is and keeps everything
/// on this machine.
/// </summary>
public sealed class OutsideServices : IDisposable
{
    private static string DataFolder => Stage.Current.DataFolder;

    public static OutsideServices Current => Stage.Current.One<OutsideServices>();

    public IRemoteConfigClient RemoteConfig { get; set; } = new LocalRemoteConfig(Stage.Current.Assets, DataFolder, Stage.Current.Clock);
    public IAnalyticsClient Analytics { get; set; } = new LocalAnalytics(DataFolder);
    public ICrashReporter CrashReporter { get; set; } = new LocalCrashReporter(DataFolder);

    /// <summary>None asks the device.</summary>
    public NetworkReachability? ForcedReachability { get; set; }

    public NetworkReachability InternetReachability => ForcedReachability
        ?? (NetworkInterface.GetIsNetworkAvailable() ? NetworkReachability.ReachableViaLocalAreaNetwork : NetworkReachability.NotReachable);

    public void Dispose()
    {
        (Analytics as IDisposable)?.Dispose();
        (CrashReporter as IDisposable)?.Dispose();
    }
}
