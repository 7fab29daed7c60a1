namespace Wubbix.Ads;

/// <param name="EntryPoint">What the ad is shown for.</param>
/// <param name="RewardToken">Comes back to whoever pays rewards on a server.</param>
/// <param name="Layout">Where a banner goes; in the middle of the lower edge without.</param>
public sealed record ShowParams(string EntryPoint = "", IReadOnlyDictionary<string, string>? RewardToken = null, BannerLayout? Layout = null);
