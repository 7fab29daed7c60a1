using SkiaSharp;

namespace Wubbix.Util;

/// <summary>The game's own folder among the player's pictures.</summary>
public static class PictureFolder
{
    /// <summary>On a device without a place for pictures they stay with the player's data.</summary>
    public static string Place => Stage.Current.Platform.PicturesFolder is { } pictures ? Path.Combine(pictures, Game.Name) : NativeShare.Folder;

    /// <summary>Keeps a picture under the title and the time; no earlier one is ever replaced.</summary>
    /// <returns>Where it lies.</returns>
    /// <exception cref="IOException">There is no room for it.</exception>
    /// <exception cref="UnauthorizedAccessException">The player may not write there.</exception>
    public static async Task<string> Save(SKBitmap picture, string title)
    {
        string folder = Place, name = title + Stage.Current.Clock.Now.ToString("yyyyMMdd-hhmmss", System.Globalization.CultureInfo.InvariantCulture) + ".png";
        return await Task.Run(() =>
        {
            using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
            string path = SafeFile.FreePath(Path.Combine(Directory.CreateDirectory(folder).FullName, name));
            SafeFile.Write(path, data.ToArray());
            return path;
        });
    }
}
