using SkiaSharp;

namespace Wubbix.Util;

/// <summary>The game's own folder among the player's pictures.</summary>
public static class PictureFolder
{
    /// <summary>On a device without a place for pictures they stay with the player's data.</summary>
    public static string Place => Stage.Current.Platform.PicturesFolder is { } pictures ? Path.Combine(pictures, Game.Name) : NativeShare.Folder;

    /// <summary>Keeps a picture and tells the player where, or that there is no way.</summary>
    /// <returns>Whether it is kept.</returns>
    public static async Task<bool> SaveAndTell(SKBitmap picture, string title)
    {
        AppManager.BusyPanelShow(true);
        try
        {
            string path = await Save(picture, title);
            InAppMessage.Show("Image Saved To Gallery\n" + Path.GetDirectoryName(path));
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            AppManager.LogException($"The picture can't be saved: make room on the disk, or let the game write to {Place}.", e);
            InAppMessage.Show("Unable To Save Image");
            return false;
        }
        finally
        {
            AppManager.BusyPanelHide();
        }
    }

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
