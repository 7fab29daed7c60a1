/*
 * Builds the node tree and the motions of the photo panel. Build makes the component first,
 * because its fields picture, background and shareImagePanel are hung into the tree. One animator
 * holds the flash until SHOW brings in the paper, the other arranges the paper for a photo or a
 * sticker page; ShowPhoto fires both. The clips find their nodes by name, so a node renamed in
 * Build must be renamed in Moves or Layouts too.
 */
using Wubbix.Gallery;

namespace Wubbix.Pet;

/// <summary>A curtain, a valance from under which the picture comes, and the pet that looks at it.</summary>
public sealed partial class PhotoBoothPanel
{
    private const string SHOW = "Show", STICKER_LAYOUT = "StickerLayout", DEFAULT_LAYOUT = "DefaultLayout";

    private const string Hill = "M-620 190C-380 -10 -190 -144 0 -144C190 -144 380 -10 620 190V330H-620Z";

    private static readonly (string, float)[] Glints = [("M-244 -54C-210 -84 -176 -104 -146 -112", 13), ("M-128 -118v.1", 12), ("M180 -84C204 -72 224 -60 236 -50", 9)];

    private static readonly PaperStyle Valance = new(static sheet =>
    {
        const float Scallop = 100, Low = 44;
        float x = sheet.Width / 2, y = sheet.Height / 2;
        var path = new System.Text.StringBuilder(FormattableString.Invariant($"M{-x} {-y}H{x}V{y - Low}"));
        // Each arc is 100 wide and bulges down by 44, which takes it just to the sheet's lower
        // edge. At a width of 2400 the loop makes 24 of them, from right to left.
        for (float right = x; right > -x; right -= Scallop) path.Append(FormattableString.Invariant($"A{Scallop / 2} {Low} 0 0 1 {right - Scallop} {y - Low}"));
        sheet.Cut(path.Append('Z').ToString(), new Cut(Palette.Tomato, Palette.DeepTomato) { Edge = 7, Thickness = 9 }.Floating(7));
    });

    /// <summary>A page of the sticker book is a sticker itself.</summary>
    private static readonly PaperStyle StickerEdge = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 14), new Cut(Palette.Paper) { Edge = 7 }));

    /// <summary>
    /// The flash stays opaque until a picture is there. SHOW then fades it between .1 and .3 s, has
    /// the paper in place at .5 s, still swinging, and only after that brings up the share buttons.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start("Flashing", new Clip().Of("Paper").Y(0, 900).Of("SharePanel").Opacity(0, 0).Of("Flash").Opacity(0, 1).Of("Camera").Scale(0, .7f).Scale(.1f, 1.08f).Scale(.2f, 1))
        .On(SHOW, new Clip()
            .Of("Flash").Opacity(0, 1).Opacity(.1f, 1).Opacity(.3f, 0).Of("Camera").Scale(.1f, 1)
            .Of("Paper").Y(0, 900).Y(.12f, 900).Y(.5f, 0, EaseFunc.CubicEaseOut).Turn(.12f, 10).Turn(.44f, -5).Turn(.62f, 2).Turn(.78f, 0)
            .Of("SharePanel").Opacity(0, 0).Opacity(.5f, 0).Opacity(.56f, 1).Scale(.5f, 1.2f, Ease.Hold).Scale(.62f, .95f).Scale(.74f, 1))
        .Hold();

    /// <summary>
    /// For a sticker page the ground appears and the photo shrinks to .94: its 428 become about
    /// 402, the height of StickerEdge behind it.
    /// </summary>
    private static readonly Choreography Layouts = new Choreography()
        .Start(DEFAULT_LAYOUT).On(DEFAULT_LAYOUT).On(STICKER_LAYOUT, new Clip().Of("PhotoGround").Show().Of("Photo").Scale(.2f, .94f));

    private readonly Animator animator = new(Moves), background = new(Layouts);
    private readonly Photo picture = new(radius: 14);
    private readonly ShareImagePanel shareImagePanel = new();

    public static Node Build()
    {
        var panel = new PhotoBoothPanel();
        var paper = new Node("Paper", Rect.OnBoard(300, 458, 472, 559))
        {
            new Image("rooms/photo-paper") { Style = PictureStyle.WithEdge(8, 559) }, panel.background,
            new Node("PhotoGround", Rect.Centre(428, 428).Shift(0, 18))
            {
                new Colour(Palette.CoinTint), new Node("StickerEdge", Rect.Centre(335, 402)) { new Paper(StickerEdge) },
            }.Hidden(),
            new Node("Photo", Rect.Centre(428, 428).Shift(0, 18)) { panel.picture },
        };
        // The animation owns the paper's angle and ends it at 0, so the lasting tilt of 3 sits on
        // a parent.
        var swing = new Node("Tilted", Rect.Fill()) { paper };
        swing.Angle = 3;
        // Later nodes cover earlier ones: the paper comes from under the valance, and the flash
        // stands last to cover even the close button.
        return new("PhotoBoothPanel", Rect.Fill())
        {
            panel, panel.animator, panel.shareImagePanel, new ModalPanel(), new TouchArea(),
            new Node("PhotoBG", Rect.OnBoard(300, 650, 2400, 1300)) { new Image("photo-booth/curtain") { Style = PictureStyle.Plain, Covers = true } },
            swing,
            new Node("Pet", Rect.Bottom(600, 300)) { new Gel(Hill, Glints), BuildFace() },
            panel.shareImagePanel.Buttons,
            new Node("Valance", Rect.Top(2400, 150).Shift(0, 20)) { new Paper(Valance) },
            PaperButton.Close(Rect.At(new(1, 1), 66, 66).PivotAt(.5f, .5f).Shift(-52, -60), panel.UserHide),
            new Node("Flash", Rect.Fill()) { new Colour(Palette.Cream), new Node("Camera", Rect.OnBoard(300, 460, 220, 220)) { new Image("icons/camera") } },
        };
    }

    private static Node BuildFace()
    {
        // Face and accessory share one node, so the scale of .76 shrinks both and they keep
        // fitting.
        var face = new Node("Face", Rect.Centre(0, 0).Shift(0, -12)) { new FacePortrait { Mood = "eager", Glance = new(0, -.9f) }, PortraitAccessory.Build() };
        face.Scale = .76f;
        return face;
    }
}
