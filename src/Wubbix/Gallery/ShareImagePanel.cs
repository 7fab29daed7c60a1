using SkiaSharp;
using Wubbix.Pet;

namespace Wubbix.Gallery;

/// <summary>What can be done with the picture in the photo booth.</summary>
public sealed class ShareImagePanel : Component
{
    private const float Used = .4f;

    private static readonly FileType Pictures = new("Pictures", "png");

    private readonly Button saveButton;
    private readonly Group saveLook = new();
    private readonly Node node;

    public ShareImagePanel()
    {
        saveButton = new(() => _ = OnSave());
        node = new("SharePanel", Rect.OnBoard(300, 880, 190, 148))
        {
            new Paper(Sheet), new Row { Align = new(.5f, .5f) },
            new Node("SaveButton", Rect.Centre(150, 130)) { saveButton, new ButtonSound(), saveLook, Picture("icons/save-picture"), Name("Save") },
        };
    }

    private static readonly PaperStyle Sheet = new(static sheet =>
        sheet.Cut(Engine.Sheet.Round(sheet.Width, sheet.Height, 44), new Cut(Palette.Cream, Palette.Sand) { Edge = 7, Thickness = 7 }.Floating(7)));

    /// <summary>The buttons, for the booth to put up.</summary>
    public Node Buttons => node;

    /// <summary>The picture is a page of stickers, not the pet.</summary>
    public bool SharingSticker { get; set; }

    protected override void OnEnable() => IsSaved = false;

    private bool IsSaved
    {
        set
        {
            saveButton.Interactable = !value;
            saveLook.Opacity = value ? Used : 1;
        }
    }

    /// <summary>Asks the player where to; a device without such a question keeps the picture with the player's data.</summary>
    public async Task OnSave()
    {
        if (Get<PhotoBoothPanel>()?.Photo is not { } photo) return;
        AppManager.AnalyticsEvent("SaveImage");
        string name = "WBX-P-" + Clock.Now.ToString("yyyyMMdd-hhmmss", System.Globalization.CultureInfo.InvariantCulture) + ".png";
        try
        {
            var choice = await Stage.Platform.FileDialogs.Save(Pictures, name);
            string? path = choice.IsSupported ? choice.Path : Path.Combine(Directory.CreateDirectory(NativeShare.Folder).FullName, name);
            if (path is null) return;
            using (var data = photo.Encode(SKEncodedImageFormat.Png, 100)) await File.WriteAllBytesAsync(path, data.ToArray());
            InAppMessage.Show("Image Saved To Gallery");
            IsSaved = true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            AppManager.LogException("The picture can't be saved there.", e);
            InAppMessage.Show("Unable To Save Image");
        }
    }

    private static Node Picture(string icon) => new("Icon", Rect.Top(88, 88)) { new Image(icon) };
    private static Node Name(string text) => new("Name", Rect.Bottom(140, 24).Shift(0, 16)) { new Label(text, new TextStyle(15) { Weight = 140 }) };
}
