/*
 * Offers the booth's picture for sharing, saving or use as wallpaper. OnEnable decides whether the
 * share or the save button is shown and makes the save and wallpaper buttons usable again. The
 * three handlers fetch the picture from the PhotoBoothPanel beside this component at the moment of
 * the press. Sharing writes a PNG to a path held by AppManager and then starts the share; saving
 * is left to PictureFolder. Save and wallpaper switch their button off after success.
 */
using SkiaSharp;
using Wubbix.Pet;

namespace Wubbix.Gallery;

/// <summary>What can be done with the picture in the photo booth.</summary>
public sealed class ShareImagePanel : Component
{
    private const float Used = .4f;

    private const string SHARE_PIMBO_TEXT = "Wow! My Pimbo is so cute! Check it out here: ";

    private const string SHARE_STICKER_TEXT =
        "🌟🔐 Sticker page unlocked! Celebrating the cuteness overload of my Wubbix. Every sticker tells a story of love and slimy adventures. Can't wait to see yours! #SlimeStickerJoy #WubbixFriends ✨📸 \n Check it out here: ";

    private readonly Button saveButton, setWallpaperButton;
    private readonly Group saveLook = new(), wallpaperLook = new();
    /// <summary>
    /// The buttons hang in this node, not in the component's own, so the booth can place them
    /// elsewhere.
    /// </summary>
    private readonly Node node, shareButton;

    public ShareImagePanel()
    {
        saveButton = new(() => _ = OnSave());
        setWallpaperButton = new(OnSetWallpaper);
        // Starts hidden, and OnEnable doesn't change that; it has to be activated through the
        // property.
        WallpaperButton = new Node("WallpaperButton", Rect.Centre(150, 130)) { setWallpaperButton, new ButtonSound(), wallpaperLook, Picture("icons/wallpaper"), Name("Wallpaper") }.Hidden();
        shareButton = new("ShareBtn", Rect.Centre(150, 130)) { new Button(() => OnShare("Desktop")), new ButtonSound(), Picture("icons/share"), Name("Share") };
        node = new("SharePanel", Rect.OnBoard(300, 880, 190, 148))
        {
            new Paper(Sheet), new Row { Align = new(.5f, .5f), Padding = new(20, 0), FitsWidth = true },
            new Node("SaveButton", Rect.Centre(150, 130)) { saveButton, new ButtonSound(), saveLook, Picture("icons/save-picture"), Name("Save") },
            shareButton, WallpaperButton,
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
    /// Worked out anew for each share, so SharingSticker has to be set before the press. The page
    /// link is part of the fallback text only; a text that comes from FirebaseHelper under the key
    /// is used as it is.
    /// </summary>
    private string ShareText => SharingSticker
        ? FirebaseHelper.GetString("StickerShareText", SHARE_STICKER_TEXT + AppManager.PageLink)
        : FirebaseHelper.GetString("PhotoShareText", SHARE_PIMBO_TEXT + AppManager.PageLink);

    protected override void OnEnable()
    {
        // Sharing keeps the picture, too.
        shareButton.Active = AppManager.IsSharingEnabled();
        // Exactly one of the two is shown, so the row keeps the same number of buttons either way.
        saveButton.Node.Active = !shareButton.Active;
        // Only these two are ever switched off, so only they need a reset; the share button can be
        // pressed again and again.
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

    public async Task OnSave()
    {
        if (Get<PhotoBoothPanel>()?.Photo is not { } photo) return;
        AppManager.AnalyticsEvent("SaveImage");
        // SaveAndTell answers whether the picture was saved. On false the button stays usable for
        // another try.
        if (await PictureFolder.SaveAndTell(photo, "WBX-P-")) SetUsed(saveButton, saveLook, true);
    }

    /// <param name="shareType">Where to.</param>
    public void OnShare(string shareType)
    {
        // Without a picture nothing happens, and no share is begun.
        if (Get<PhotoBoothPanel>()?.Photo is not { } photo) return;
        try
        {
            // Comes before the path is asked for, as it gives AppManager the file name, the kind
            // of share and the text.
            AppManager.InitShare("share.png", "ShareImage", ShareText);
            // Written at once, not in the background: the file has to be complete before
            // OnShareRecording is called.
            using (var data = photo.Encode(SKEncodedImageFormat.Png, 100)) SafeFile.Write(AppManager.GetShareImagePath(), data.ToArray());
            Log.Message("Share image saved to: " + AppManager.GetShareImagePath());
            AppManager.OnShareRecording(shareType);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Reached when the file can't be written, for instance on a full disk. Other kinds of
            // exception aren't caught here.
            InAppMessage.Show("Unable to share. Check if device storage is full.");
            AppManager.AnalyticsEvent("Error", new() { ["type"] = "ShareImage", ["message"] = e.Message });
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
            // Only after success; when Set returns false the button stays usable, so the player
            // can change the permission and press again.
            SetUsed(setWallpaperButton, wallpaperLook, true);
            return;
        }
        InAppMessage.Show("Unable To Set Wallpaper. Check your Permissions.");
        AppManager.AnalyticsEvent("Error", new() { ["type"] = "Wallpaper", ["message"] = "No permission, on set." });
    }

    private static Node Picture(string icon) => new("Icon", Rect.Top(88, 88)) { new Image(icon) };
    private static Node Name(string text) => new("Name", Rect.Bottom(140, 24).Shift(0, 16)) { new Label(text, new TextStyle(15) { Weight = 140 }) };
}
