/*
 * Takes two pictures of the slime, one plain and one with the watermark, then shows the panel and
 * pays the player. The plain one is displayed and used as wallpaper, the marked one is saved and
 * shared. RenderAndShow must come first, as the buttons rely on its pictures, its game and its
 * callback. Closing goes through an advert if there is one and ends in Hide, which frees the
 * pictures and calls back.
 */
using SkiaSharp;
using Wubbix.Ads;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>Shows the picture that the player has made of the slime, pays for it and lets it be kept.</summary>
public sealed partial class FunDonePanel : MustInit.Item
{
    /// <summary>Which game the picture comes from. The names are sent to analytics as they stand.</summary>
#pragma warning disable IDE1006
    public enum FunGame
    {
        colorize = 0,
        greenscreen = 1,
    }
#pragma warning restore IDE1006

    private const string SharedFile = "paintshare.jpg", ShareTarget = "Desktop";
    private const int SharedWidth = 960;

    /// <summary>
    /// Only these layers get into the pictures. The watermark has a layer of its own here, and its
    /// node is switched on just for the second one.
    /// </summary>
    private static readonly string[] PictureLayers = ["Default", "ChildAddIn", "FunWatermark"];

    /// <summary>
    /// The panel owns both bitmaps: they are made together in TakePictures and disposed together in
    /// ForgetPictures.
    /// </summary>
    private SKBitmap? withoutWatermark, withWatermark;
    /// <summary>
    /// True once the file for sharing holds the present picture, so that sharing again needs no new
    /// encoding.
    /// </summary>
    private bool shareReady;
    private FunGame game;
    private Action onClose = static () => { };

    /// <summary>None before the main scene is there.</summary>
    public static FunDonePanel? Instance => Stage.Current.Scenes.Get<FunDonePanel>();

    private static string SharedPath => Path.Combine(Stage.Current.DataFolder, SharedFile);

    /// <summary>Takes the picture at once.</summary>
    /// <param name="onClose">Called when the player has seen enough.</param>
    public void RenderAndShow(FunGame game, Action onClose)
    {
        AppManager.CrashlyticsLog($"Rendering fun, game: {game}");
        (this.game, this.onClose) = (game, onClose);
        // Comes before ShowPicture, which needs the new bitmap. The former pair is disposed in the
        // course of it.
        TakePictures();
        ShowPicture(withoutWatermark!);
        // The file on disk still holds the former picture, so the next share must write it anew.
        shareReady = false;
        SetUsed(ShareWallpaper, false);
        SetUsed(ShareSave, false);
        Economics.Instance.InfoPanelShow(isActive: true);
        Node.Active = true;
        PayCredits();
    }

    public void OnSetWallpaper()
    {
        AppManager.CrashlyticsLog("Setting wallpaper");
        bool isSet = Stage.Platform.Wallpaper.Set(withoutWatermark!);
        InAppMessage.Show(isSet ? "Wallpaper Set" : "Unable To Set Wallpaper");
        // The card is dimmed only on success, so after a failure the player can try again.
        SetUsed(ShareWallpaper, isSet);
        Report("FunWallpaper");
    }

    public void OnSave()
    {
        AppManager.CrashlyticsLog("Saving from fun");
        Report("FunSave");
        // Nobody waits for the saving. The card is dimmed by the callback, which runs only if the
        // picture was kept.
        _ = SaveImageToGallery(withWatermark!, () => SetUsed(ShareSave, true));
    }

    /// <summary>Keeps a picture in the player's own folder, and tells where.</summary>
    public static async Task SaveImageToGallery(SKBitmap image, Action? successCallback)
    {
        if (await PictureFolder.SaveAndTell(image, "VQX-P-")) successCallback?.Invoke();
    }

    public void OnShare(string shareType)
    {
        AppManager.CrashlyticsLog("Sharing from fun");
        try
        {
            // Writing comes before the share, and a full disk or a denied folder ends in the
            // message below, with no report of a share.
            if (!shareReady) WriteSharedFile();
            NativeShare.Share($"Made with Sproingle. Check it out here: {AppManager.PageLink}", "", SharedPath, "");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            AppManager.LogException("The picture can't be shared: make room on the disk.", e);
            InAppMessage.Show("Unable to share. Check if device storage is full.");
            return;
        }
        Report("FunShare", ("shareType", shareType));
    }

    public void OnClose()
    {
        // With an advert, Hide is handed over to run as its callback. Without one the call returns
        // false and the panel hides at once.
        if (!AdManager.ShowIfAvailable(game == FunGame.colorize ? AdFlow.Colorize : AdFlow.Greenscreen, Hide)) Hide();
    }

    protected override void OnDestroy() => ForgetPictures();

    private void Hide()
    {
        // A second call finds the node inactive and stops, so the callback doesn't run again.
        if (!Node.Active) return;
        Get<PopupFrame>()!.Close();
        ForgetPictures();
        onClose();
    }

    private void PayCredits()
    {
        int credits = FirebaseHelper.GetInt("CreditsFun", 250);
        // The amount is set remotely, with 250 as the default. Zero or less pays nothing and shows
        // no coins.
        if (credits <= 0) return;
        Economics.Instance.AddCredits(credits, "test", showAnimation: false);
        CoinCollector.Instance?.Fly(PaintingImage.Node, credits);
    }

    private void TakePictures()
    {
        ForgetPictures();
        var (camera, screen) = (Slimer.Instance!.MainCamera!, Stage.Screen);
        // The plain picture is taken while the watermark is still hidden. Swapping the two steps
        // would put the logo into both.
        withoutWatermark = GameUtils.RenderToTexture(camera, screen.Width, screen.Height, PictureLayers);
        PlaceWatermark(camera);
        watermark.Active = true;
        withWatermark = GameUtils.RenderToTexture(camera, screen.Width, screen.Height, PictureLayers);
        watermark.Active = false;
    }

    private void ForgetPictures()
    {
        // Setting both to null after disposing makes a second call harmless, as when the panel is
        // destroyed after it was hidden.
        withoutWatermark?.Dispose();
        withWatermark?.Dispose();
        withoutWatermark = withWatermark = null;
    }

    /// <summary>Once for each picture.</summary>
    private void WriteSharedFile()
    {
        // Keeps the proportions at a width of 960: 1080 by 1920 becomes 960 by 1706, with the
        // fraction cut off.
        int height = (int)((float)SharedWidth / withWatermark!.Width * withWatermark.Height);
        using var picture = withWatermark.Resize(new SKSizeI(SharedWidth, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        SafeFile.Write(SharedPath, data.ToArray());
        // Set only after the write has come through. If that throws, the next share tries again.
        shareReady = true;
    }

    private void Report(string name, params ReadOnlySpan<(string Key, object Value)> details)
    {
        // The game goes into each event. A detail with the same key would replace it.
        var data = new Dictionary<string, object> { ["game"] = game.ToString() };
        foreach (var (key, value) in details) data[key] = value;
        AppManager.AnalyticsEvent(name, data);
    }
}
