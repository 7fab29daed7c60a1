using SkiaSharp;

namespace Wubbix.Gallery;

/// <summary>Takes pictures of slimes in their jars, for the player to keep.</summary>
public sealed class SlimeLegacySocial : Component
{
    private const int Side = 640;
    private const float PixelsPerUnit = 100, JarWidth = 470;
    private const string SHARE_TEXT = "Wow! I Made this slime with the Sproingle app! Check it out here: ";

    private static readonly string[] slimeRecordRenderLayers = ["Cutout"];

    private readonly JarView jar = new();
    private readonly GiftTag label = GiftTag.Build(Rect.Centre(0, 0).Shift(0, -196), angle: -4);
    private readonly Camera recCamera = new() { Size = Side / PixelsPerUnit / 2, IsPictureOnly = true };
    private readonly Node createRecordPanel;

    private SlimeLegacySocial() => createRecordPanel = new Node("CreateRecordPanel", Rect.Centre(Side, Side))
    {
        new Colour(new SKColor(0xFFFFD36B)), new Node("Rays", Rect.Centre(0, 0)) { new Beams(new SKColor(0xFFFFE59C)) },
        new Node("Jar", Rect.Centre(JarWidth, JarWidth * JarView.Height / JarView.Width).Shift(0, 28)) { jar }, label.Node,
    }.Hidden();

    /// <summary>None before the main scene is there.</summary>
    public static SlimeLegacySocial? Instance => Stage.Current.Scenes.Get<SlimeLegacySocial>();

    /// <summary>A little studio beside the world that the player sees.</summary>
    public static Node Build()
    {
        var social = new SlimeLegacySocial();
        social.createRecordPanel.Layer = Layer.Named("Cutout");
        social.createRecordPanel.Scale = 1 / PixelsPerUnit;
        return new("SlimeLegacySocial", 0, -100) { social, social.createRecordPanel, new Node("RecCamera", 0, 0, -10) { social.recCamera } };
    }

    /// <summary>The player has written what will stand on the slime's pictures.</summary>
    public static void OnFilenameInputEndEdit(string text) => Log.Message("fname = " + text);

    /// <summary>Takes the picture; it is shared or kept next.</summary>
    /// <returns>Whether there was room for it.</returns>
    public bool RenderShareImage(SlimeUIElement slime)
    {
        (jar.Slime, label.Text) = (slime.Name, slime.Label);
        using var picture = Photograph();
        AppManager.InitShare("share.png", "ShareCanister", SHARE_TEXT + AppManager.PageLink);
        try
        {
            using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
            SafeFile.Write(AppManager.GetShareImagePath(), data.ToArray());
            Log.Message("Share image saved to: " + AppManager.GetShareImagePath());
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            AppManager.LogException("The slime's picture can't be written: make room on the disk.", e);
            InAppMessage.Show("Unable to save slime image. Please free some space.");
            return false;
        }
    }

    /// <summary>Waits for every piece to be drawn as sharp as it can be.</summary>
    private SKBitmap Photograph()
    {
        bool wasPatient = Stage.Pictures.IsPatient;
        (Stage.Pictures.IsPatient, createRecordPanel.Active) = (true, true);
        try { return GameUtils.RenderToTexture(recCamera, Side, Side, slimeRecordRenderLayers); }
        finally { (Stage.Pictures.IsPatient, createRecordPanel.Active) = (wasPatient, false); }
    }

    /// <summary>Puts the picture that was taken last among the player's own.</summary>
    /// <returns>Whether it is there.</returns>
    public static async Task<bool> OnSaveRecording()
    {
        using var picture = SKBitmap.Decode(AppManager.GetShareImagePath());
        if (!await PictureFolder.SaveAndTell(picture, "VQX-P-")) return false;
        AppManager.RecordShareHandler("Save", "Save");
        return true;
    }
}
