namespace Engine;

internal static class SdlPlatform
{
    public static Platform For(GameWindow window) => new()
    {
        Accelerometer = window.Shaking,
        Clipboard = new SdlClipboard(),
        FileDialogs = new SdlFileDialogs(window),
        Links = new SdlLinks(),
        Vibration = new SdlVibration(),
        PicturesFolder = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } pictures ? pictures : null,
    };
}
