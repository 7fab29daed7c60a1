namespace Wubbix.Services;

/// <summary>No such network is connected; the log tells what it would have heard.</summary>
public sealed class NoMetaAds : IMetaAds
{
    public void SetDataProcessingOptions(string[] options) => Log.Message($"For the ad network: data processing = [{string.Join(", ", options)}]");

    public void SetDataProcessingOptions(string[] options, int country, int state) =>
        Log.Message($"For the ad network: data processing = [{string.Join(", ", options)}], country = {country}, state = {state}");
}
