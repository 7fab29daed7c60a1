namespace Wubbix.App;

public sealed partial class AppManager
{
    private const string DEVICE_ID_KEY = "DeviceId";
    private const int DeviceIdLength = 16;

    /// <summary>Made up on this device; it tells nothing about it. A damaged one, which could be a piece of another's, gives way to a new one.</summary>
    public static string DeviceId
    {
        get
        {
            var stored = Stage.Current.Preferences;
            if (stored.GetText(DEVICE_ID_KEY).Length != DeviceIdLength) stored.SetText(DEVICE_ID_KEY, $"{Stage.Current.Random.NextInt64():x16}");
            return stored.GetText(DEVICE_ID_KEY);
        }
    }
}
