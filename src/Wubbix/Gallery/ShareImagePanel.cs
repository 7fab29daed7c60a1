/*
 * Saves the booth's picture as a file or sets it as the device's wallpaper. The buttons live in a
 * node of their own, which the booth puts up, while this component reads the pictures from the
 * PhotoBoothPanel beside it. OnSave and OnSetWallpaper each fetch the picture when pressed, try
 * the work, tell the player how it went and switch their button off after success. OnEnable makes
 * both buttons usable again.
 */
using SkiaSharp;
using Wubbix.Pet;

namespace Wubbix.Gallery;

/// <summary>What can be done with the picture in the photo booth.</summary>
public sealed class ShareImagePanel : Component
{
    private const float Used = .4f;

    private static readonly FileType Pictures = new("Pictures", "png");

    private readonly Button saveButton, setWallpaperButton;
    private readonly Group saveLook = new(), wallpaperLook = new();
    private readonly Node node;

    public ShareImagePanel()
    {
        saveButton = new(() => _ = OnSave());
        setWallpaperButton = new(OnSetWallpaper);
        // Starts hidden; whoever knows that the picture suits the screen has to activate it.
        WallpaperButton = new Node("WallpaperButton", Rect.Centre(150, 130)) { setWallpaperButton, new ButtonSound(), wallpaperLook, Picture("icons/wallpaper"), Name("Wallpaper") }.Hidden();
        node = new("SharePanel", Rect.OnBoard(300, 880, 190, 148))
        {
            new Paper(Sheet), new Row { Align = new(.5f, .5f), Padding = new(20, 0), FitsWidth = true },
            new Node("SaveButton", Rect.Centre(150, 130)) { saveButton, new ButtonSound(), saveLook, Picture("icons/save-picture"), Name("Save") },
            WallpaperButton,
        };
    }

    /// <summary>
    /// Engine.Sheet is written out because this field's own name hides the type within the class.
    /// </summary>
    private static readonly PaperStyle Sheet = new(static sheet =>
        sheet.Cut(Engine.Sheet.Round(sheet.Width, sheet.Height, 44), new Cut(Palette.Cream, Palette.Sand) { Edge = 7, Thickness = 7 }.Floating(7)));

    /// <summary>The buttons, for the booth to put up.</summary>
    public Node Buttons => node;

    /// <summary>Shown for pictures that suit the device's screen.</summary>
    public Node WallpaperButton { get; }

    /// <summary>The picture is a page of stickers, not the pet.</summary>
    public bool SharingSticker { get; set; }

    /// <summary>
    /// A button used for the last picture would otherwise stay faint and dead when the panel comes
    /// back.
    /// </summary>
    protected override void OnEnable()
    {
        SetUsed(saveButton, saveLook, false);
        SetUsed(setWallpaperButton, wallpaperLook, false);
    }

    /// <summary>
    /// Changes the press and the look together, so that a button at .4 opacity can't be pressed.
    /// </summary>
    private static void SetUsed(Button button, Group look, bool isUsed)
    {
        button.Interactable = !isUsed;
        look.Opacity = isUsed ? Used : 1;
    }

    /// <summary>Asks the player where to; a device without such a question keeps the picture with the player's data.</summary>
    public async Task OnSave()
    {
        if (Get<PhotoBoothPanel>()?.Photo is not { } photo) return;
        // Counted before the question, so a save that is cancelled or fails is in the figures too.
        AppManager.AnalyticsEvent("SaveImage");
        // The invariant culture keeps the date in the Gregorian calendar, whatever the device's
        // settings.
        string name = "WBX-P-" + Clock.Now.ToString("yyyyMMdd-hhmmss", System.Globalization.CultureInfo.InvariantCulture) + ".png";
        try
        {
            var choice = await Stage.Platform.FileDialogs.Save(Pictures, name);
            // Null comes from a supported dialog that gave no path. The method then ends without a
            // message, and the button stays usable.
            string? path = choice.IsSupported ? choice.Path : SafeFile.FreePath(Path.Combine(NativeShare.Folder, name));
            if (path is null) return;
            // Encoding happens before the first wait here; copying the bytes and writing them run
            // on another thread. The data is disposed only after the write has ended, as the await
            // is inside the using.
            using (var data = photo.Encode(SKEncodedImageFormat.Png, 100)) await Task.Run(() => SafeFile.Write(path, data.ToArray()));
            InAppMessage.Show("Image Saved To Gallery");
            SetUsed(saveButton, saveLook, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The button isn't switched off on this way, so the player can try another place.
            AppManager.LogException("The picture can't be saved there.", e);
            InAppMessage.Show("Unable To Save Image");
        }
    }

    public void OnSetWallpaper()
    {
        // The wallpaper has a picture of its own, separate from Photo, and may be missing when
        // Photo is there.
        if (Get<PhotoBoothPanel>()?.WallpaperPhoto is not { } picture)
        {
            Log.Warning("Missing image for wallpaper");
            return;
        }
        AppManager.AnalyticsEvent("SetWallpaper");
        if (Stage.Platform.Wallpaper.Set(picture))
        {
            InAppMessage.Show("Wallpaper Set");
            SetUsed(setWallpaperButton, wallpaperLook, true);
            return;
        }
        InAppMessage.Show("Unable To Set Wallpaper. Check your Permissions.");
        AppManager.AnalyticsEvent("Error", new() { ["type"] = "Wallpaper", ["message"] = "No permission, on set." });
    }

    private static Node Picture(string icon) => new("Icon", Rect.Top(88, 88)) { new Image(icon) };
    private static Node Name(string text) => new("Name", Rect.Bottom(140, 24).Shift(0, 16)) { new Label(text, new TextStyle(15) { Weight = 140 }) };
}
