/*
 * Lays out the result sheet: a tilted, framed picture above a row of cards for wallpaper, saving
 * and sharing. The constructor makes the parts that the panel changes later, and Build sets them
 * into a popup together with the panel itself. ShowPicture fits the frame to each new picture,
 * SetUsed dims a card, and PlaceWatermark puts the logo into the world, where the camera can take
 * it.
 */
using System.Numerics;
using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>A sheet with the picture, and a card for each thing that can be done with it.</summary>
public sealed partial class FunDonePanel
{
    private const float Used = .4f, White = 11, PictureTilt = 3;
    private const float WatermarkWidth = 1.5f;

    // Of the picture on the sheet, for a width of 1.
    private const float LeastHeight = 1.3f;

    private static readonly Vector2 LargestPicture = new(430, 640);
    private static readonly Vector2 CardSize = new(156, 130);

    private static readonly PaperStyle Passepartout = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 26), new Cut(Palette.Paper) { Edge = 0 }.Floating(7)));
    private static readonly PaperStyle Card = PaperStyle.Card(new(0xFFFFE7A6), new(0xFFFFE7A6), 38);

    /// <summary>
    /// The frame stays unseen until .12, when it jumps 260 up. It then fades in quickly while it
    /// falls, and bounces to rest at .44.
    /// </summary>
    private static readonly Clip DropsIn = new Clip()
        .Opacity(0, 0).Opacity(.12f, 0).Opacity(.16f, 1).Y(.12f, 260, Ease.Hold).Y(.44f, 0, EaseFunc.BounceEaseOut).Turn(.12f, -5, Ease.Hold).Turn(.44f, 0, EaseFunc.CubicEaseOut);

    private readonly Node frame = new("Frame", Rect.Centre(0, 0)) { new Paper(Passepartout) };
    private readonly Node watermark = new Node("FunWatermark", Rect.Centre(260, 130)) { Layer = Layer.Named("FunWatermark") }.Hidden();

    private FunDonePanel()
    {
        PaintingImage = new Photo(radius: 18);
        frame.Add(new Node("PaintingImage", Rect.Fill(White)) { PaintingImage });
        ShareWallpaper = new(OnSetWallpaper);
        ShareSave = new(OnSave);
        watermark.Add(new Image("loader/logo") { Style = PictureStyle.WithEdge(9, 260) });
        // The logo is drawn 260 wide, and this scale makes that 1.5 units of the world.
        watermark.Scale = WatermarkWidth / 260;
    }

    public Photo PaintingImage { get; }
    public Button ShareWallpaper { get; }
    public Button ShareSave { get; }

    public static Node Build()
    {
        var panel = new FunDonePanel();
        var look = new PopupLook("What a beauty!", 220, 992) { Width = 556, RibbonWidth = 390, HasPet = false };
        var place = new Node("Picture", look.At(300, 410, 0, 0)) { panel.frame };
        // The tilt sits on the outer node, because the clip that drops the frame in turns the
        // frame itself back to 0.
        place.Angle = PictureTilt;
        var cards = new Node("Cards", look.At(300, 868, 500, CardSize.Y)) { new Row(13) { Align = new(.5f, .5f) } };
        var wallpaper = BuildCard("ShareWallpaper", "Wallpaper", "icons/wallpaper", panel.ShareWallpaper);
        // Where the platform can't set a wallpaper the card is switched off.
        wallpaper.Active = Stage.Current.Platform.Wallpaper.IsSupported;
        cards.Add(wallpaper);
        cards.Add(BuildCard("ShareSave", "Save", "icons/save-picture", panel.ShareSave));
        // This button isn't kept in a property, since sharing can be repeated and its card is
        // never dimmed.
        cards.Add(BuildCard("Share", "Share", "icons/share", new Button(() => panel.OnShare(ShareTarget))));
        return PopupFrame.Build("FunDonePanel", look, panel, place, cards, PaperButton.Close(look.At(556, 14, 62, 62), panel.OnClose));
    }

    protected override void OnEnable() => frame.Play(DropsIn);

    private static Node BuildCard(string name, string title, string icon, Button button) => new(name, Rect.Centre(CardSize.X, CardSize.Y))
    {
        new Paper(Card), button, new ButtonSound(), new Group(),
        new Node("Icon", Rect.Centre(82, 82).Shift(0, 16)) { new Image(icon) },
        new Node("Name", Rect.Bottom(CardSize.X - 12, 38)) { new Label(title, new TextStyle(16) { Weight = 145 }) },
    };

    private static void SetUsed(Button button, bool isUsed)
    {
        // Works only for a button on a card, because BuildCard puts the group that is dimmed on
        // the same node.
        button.Interactable = !isUsed;
        button.Get<Group>()!.Opacity = isUsed ? Used : 1;
    }

    /// <summary>The frame is cut to the picture, which has the shape of the window. Of a wide one it shows the middle.</summary>
    private void ShowPicture(SKBitmap picture)
    {
        PaintingImage.Show(picture);
        // A window of 1080 by 1920 has a height of 1.78, so the 640 limit decides and the picture
        // is 360 wide. One of 1920 by 1080 is raised from .56 to 1.3 and becomes 430 by 559.
        float height = MathF.Max(LeastHeight, (float)picture.Height / picture.Width), width = MathF.Min(LargestPicture.X, LargestPicture.Y / height);
        // The white margin is added on both sides, 22 in each direction, so that the picture
        // inside keeps the size worked out above.
        frame.Rect!.Size = new Vector2(width, width * height) + new Vector2(2 * White);
    }

    /// <summary>It lies in the world, over the slime and its face.</summary>
    private void PlaceWatermark(Camera camera)
    {
        // It is hung below the slimer at first use, as the slimer isn't asked for while the panel
        // is being built.
        if (watermark.Parent is null) Slimer.Instance!.Node.Add(watermark);
        // Half the view to the right and half down from the camera gives the lower right corner.
        var corner = camera.Node.Position + new Vector3(camera.WorldSize.X, -camera.WorldSize.Y, 0) / 2;
        // The logo is 1.5 by .75 and placed by its middle, so .975 inwards and .675 up leave gaps
        // of .225 at the side and .3 below.
        watermark.Position = new(corner.X - .65f * WatermarkWidth, corner.Y + .45f * WatermarkWidth, 0);
    }
}
