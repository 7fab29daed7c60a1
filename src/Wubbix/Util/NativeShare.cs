using System.Runtime.InteropServices;
using SkiaSharp;

namespace Wubbix.Util;

/// <summary>
/// Hands things to the world outside. A desktop has no share sheet: words are copied, to be pasted anywhere, and files land
/// among the player's pictures. The player is told.
/// </summary>
public sealed class NativeShare
{
    private const int LongestInLog = 200;

    public string ScreenshotName { get; set; } = "screenshot.png";

    /// <summary>Where shared files land on a device without a place for pictures.</summary>
    public static string Folder => Path.Combine(Stage.Current.DataFolder, "shared");

    /// <returns>Whether the player has something to send now.</returns>
    /// <exception cref="IOException">There is no room for the file.</exception>
    /// <exception cref="UnauthorizedAccessException">The file may not be copied.</exception>
    public static bool Share(string shareText, string imagePath, string videoPath, string subject, object? callback = null, string callBackFuncName = "")
    {
        string filePath = imagePath.Length > 0 ? imagePath : videoPath;
        string type = MimeTypeOf(filePath, imagePath.Length > 0 ? "image/png" : "video/mp4");
        Log.Message($">>>>>> SENDING share. mimetype={type}, text={shareText[..Math.Min(shareText.Length, LongestInLog)]}, image={filePath}");
        bool isCopied = shareText.Length > 0 && Stage.Current.Platform.Clipboard.Copy(shareText);
        if (filePath.Length == 0)
        {
            InAppMessage.Show(isCopied ? "Copied!\nPaste it into a message\nto your friend." : "Unable to share");
            return isCopied;
        }
        string copy = SafeFile.FreePath(Path.Combine(Directory.CreateDirectory(PictureFolder.Place).FullName, Path.GetFileName(filePath)));
        File.Copy(filePath, copy);
        Log.Message($"This device can't send files; {copy} is ready to be sent by hand.");
        InAppMessage.Show("Ready to be sent from\n" + Path.GetDirectoryName(copy));
        return true;
    }

    public static void OpenAppstorePage(string iosNumericID, string androidPackageName)
    {
        Log.Message($"The game's page in the store is market://details?id={androidPackageName}; this device has no store to show it.");
        InAppMessage.Show("Store pages don't open here");
    }

    public static void RateApp(string iosNumericID, string androidPackageName) => OpenAppstorePage(iosNumericID, androidPackageName);

    public static AuthorizationStatus GetSaveToPhotosAuthorization()
    {
        Log.Message("IsSaveToPhotosAuthorizationDenied unsupported for this platform: " + RuntimeInformation.OSDescription);
        return AuthorizationStatus.Denied;
    }

    public static void SaveToCameraRoll(string path) =>
        Log.Message("SaveToCameraRoll unsupported for this platform: " + RuntimeInformation.OSDescription);

    public void ShareScreenshotWithText(string text)
    {
        string path = Path.Combine(Stage.Current.DataFolder, ScreenshotName);
        using (var picture = GameUtils.CaptureFrame())
        using (var data = picture.Encode(SKEncodedImageFormat.Png, 100))
            SafeFile.Write(path, data.ToArray());
        Share(text, path, "", "");
    }

    internal static string MimeTypeOf(string filePath, string fallback) => Path.GetExtension(filePath).ToLowerInvariant() switch
    {
        _ when filePath.Length == 0 => "text/plain",
        ".gif" => "image/gif",
        ".png" => "image/png",
        ".jpg" => "image/jpeg",
        _ => fallback,
    };
}
