namespace Engine;

/// <summary>What the device can do besides drawing, sound and touch. Each service says so when it can't.</summary>
public sealed class Platform
{
    public IAccelerometer Accelerometer { get; init; } = new NoAccelerometer();
    public IClipboard Clipboard { get; init; } = new OwnClipboard();
    public IFileDialogs FileDialogs { get; init; } = new NoFileDialogs();
    public ILinks Links { get; init; } = new NoLinks();
    public INotifier Notifier { get; init; } = new NoNotifier();
    public IVibration Vibration { get; init; } = new NoVibration();

    /// <summary>What draws the picture, for reports.</summary>
    public string GraphicsTier { get; init; } = "None";

    /// <summary>Where the player keeps pictures; none on a device without such a place.</summary>
    public string? PicturesFolder { get; init; }

    public IWallpaper Wallpaper { get; init; } = new NoWallpaper();
}
