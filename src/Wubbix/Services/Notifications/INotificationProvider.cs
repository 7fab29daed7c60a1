namespace Wubbix.Services;

/// <summary>Knows at which moments the player may be asked for permissions.</summary>
public interface INotificationProvider
{
    /// <param name="sourceName">The remote value that names the moment.</param>
    RequestStage GetRequestStage(string sourceName, RequestStage defaultValue);

    RequestStage GetDisabledStage();
    RequestStage GetDefaultRequestStage();

    /// <summary>Whoever hasn't been asked about tracking by then is asked now.</summary>
    RequestStage GetLastStageForTracking();
}
