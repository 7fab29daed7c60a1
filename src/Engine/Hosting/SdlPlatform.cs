/*
 * Gathers what the desktop offers a game into one Platform, mostly SDL-backed services tied to the
 * given window. Only Linux gets a notifier that works, and PicturesFolder is null where the system
 * names none.
 */
namespace Engine;

internal static class SdlPlatform
{
    public static Platform For(GameWindow window) => new()
    {
        Accelerometer = window.Shaking,
        Clipboard = new SdlClipboard(),
        FileDialogs = new SdlFileDialogs(window),
        Links = new SdlLinks(),
        Notifier = OperatingSystem.IsLinux() ? new DesktopNotifier(window.Title, window.AskBack) : new NoNotifier(),
        Vibration = new SdlVibration(),
        GraphicsTier = window.GraphicsTier,
        PicturesFolder = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } pictures ? pictures : null,
    };
}
