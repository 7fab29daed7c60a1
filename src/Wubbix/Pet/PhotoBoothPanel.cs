using SkiaSharp;
using Wubbix.Ui;

namespace Wubbix.Pet;

/// <summary>Takes pictures of the pet.</summary>
public sealed partial class PhotoBoothPanel : Panel
{
    public void Init() => Hide();

    public void StartNewPhoto() { }

    public void HandleWallpaperButton(bool show) { }

    public void ShowPhoto(SKBitmap photo, SKBitmap wallpaper, bool isSharingSticker) { }
}
