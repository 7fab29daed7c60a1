namespace Wubbix.App;

public sealed partial class AppManager
{
    private const string DEVICE_ID_KEY = "DeviceId";

    /// <summary>Made up on this device; it tells nothing about it.</summary>
    public static string DeviceId
    {
        get
        {
            var stored = Stage.Current.Preferences;
            if (!stored.Has(DEVICE_ID_KEY)) stored.SetText(DEVICE_ID_KEY, $"{Stage.Current.Random.NextInt64():x16}");
            return stored.GetText(DEVICE_ID_KEY);
        }
    }
}
