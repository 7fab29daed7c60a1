namespace Wubbix.Services;

/// <summary>Whom the attribution service tells what it knows, once it has been started.</summary>
public interface IAttributionListener
{
    /// <param name="error">None when the service is running.</param>
    void OnLaunched(int status, string? error);

    /// <param name="origin">What has brought the player.</param>
    void OnConversionDataSuccess(string origin);
    void OnConversionDataFail(string error);
}
