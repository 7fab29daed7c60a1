/*
 * Builds the node trees of the choice cards, from bodies, colours and decorations to pairs of
 * paint for decorations. The public methods pick a paper and a list of parts, and the private
 * Build puts these on a common frame with press, sound, badge and sparks. A colour card gets three
 * pictures in the same place, for the empty choice, the bottle and the plain colour.
 */
using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>The cards from which players choose when they mix a slime.</summary>
public sealed partial class CreateElementButton
{
    /// <summary>
    /// Three swatches of 44 set 30 apart overlap by 14 and together span 104, the same width as the
    /// name strip, 114 less 5 on either side.
    /// </summary>
    private const float CardWidth = 114, NameMargin = 5, NameHeight = 30, PictureSize = 82, SwatchSize = 44, SwatchDistance = 30;

    /// <summary>
    /// NameStrip multiplies this size by the square root of the picture's growth: a picture of 164,
    /// twice the usual 82, gives letters of about 19.
    /// </summary>
    private static readonly TextStyle Name = new(13.5f) { Weight = 135, SmallestSize = 10 };

    private static readonly PaperStyle Strip = new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 25), new Cut(new(0xFFFFE2DA)) { Edge = 5, Lift = 4, ShadowOpacity = .28f }));

    private static readonly PaperStyle LockedCard = new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 24), new Cut(new(0xFFFBE3E6)) { Edge = 5, Lift = 1.5f, ShadowOpacity = .12f }));

    /// <summary>
    /// Lies on the hidden TutorialBG node, whose inset of -11 lets it reach past the card on every
    /// side.
    /// </summary>
    private static readonly PaperStyle Frame = new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 34), Palette.Marigold));

    /// <summary>A card for a body, a colour or a decoration.</summary>
    public static CreateElementButton Build(CreateElement.ElemType kind, Rect rect, Action press, float pictureSize = PictureSize) => kind switch
    {
        CreateElement.ElemType.proto => Build(rect, PaperStyle.SmallCoinCard, press, Picture("Image", pictureSize), NameStrip(pictureSize)),
        CreateElement.ElemType.color => Build(rect, PaperStyle.SmallColorCard, press,
            Picture("ColorNone", pictureSize, "colours/none"), Picture("ColorBottle", pictureSize), Picture("Color", pictureSize, style: PictureStyle.Plain), NameStrip(pictureSize)),
        _ => Build(rect, PaperStyle.SmallFoodCard, press, Picture("Image", pictureSize), NameStrip(pictureSize)),
    };

    public static CreateElementButton BuildDecoColor(Rect rect, Action press) =>
        Build(rect, Strip, press, Swatch(2), Swatch(1), Swatch(0));

    private static CreateElementButton Build(Rect rect, PaperStyle paper, Action press, params Node[] parts)
    {
        var button = new CreateElementButton(paper);
        var node = new Node("ElementButton", rect)
        {
            button, button.press, new ButtonSound("ElemSelect"),
            new Node("TutorialBG", Rect.Fill(-11)) { new Paper(Frame) }.Hidden(),
            new Node("Card", Rect.Fill()) { button.card },
        };
        button.press.Clicked += press;
        foreach (var part in parts)
        {
            // Every part gets its Group here, so Picture, NameStrip and Swatch leave it out.
            part.Add(new Group());
            node.Add(part);
        }
        node.Add(button.offerBadge);
        node.Add(button.purchaseDoneFX);
        return button;
    }

    private static Node Sparks()
    {
        var sparks = new Node("PurchaseDoneFX", Rect.Fill());
        // Two sparks share the place (1, 1), a large one and a smaller one in another colour. The
        // centred pivot makes them turn about that place.
        foreach (var (x, y, size, colour) in ((float, float, float, SKColor)[])[(0, 1, 30, Palette.Paper), (1, 1, 38, Palette.Paper), (1, 1, 24, Palette.Marigold), (1, .2f, 26, Palette.Paper), (0, .3f, 20, Palette.Marigold)])
            sparks.Add(new Node("Spark", Rect.At(new(x, y), size, size).PivotAt(.5f, .5f)) { new Image("particles/sparkle") { Style = PictureStyle.Plain, Tint = colour }, new Turning() });
        return sparks;
    }

    /// <summary>Sparks turn as long as they are seen.</summary>
    private sealed class Turning : Component
    {
        /// <summary>
        /// Each round turns by 90 and then starts again at 0. The jump stays unseen only with a
        /// picture that looks the same after a quarter turn.
        /// </summary>
        private static readonly Clip Round = new Clip().Turn(0, 0).Turn(1.5f, -90, EaseFunc.Linear).Scale(.4f, 1.2f).Scale(1.5f, 1).Loop();

        protected override void OnEnable() => Node.Play(Round);
    }

    /// <summary>
    /// The shift is half the name strip less 2, which is 13, and makes up for the room that the
    /// strip takes.
    /// </summary>
    private static Node Picture(string name, float size, string? picture = null, PictureStyle? style = null) =>
        new(name, Rect.Centre(size, size).Shift(0, NameHeight / 2 - 2)) { new Image(picture) { Style = style ?? PictureStyle.Sticker } };

    /// <summary>Letters grow a little with the picture.</summary>
    private static Node NameStrip(float pictureSize) =>
        new("Text", Rect.Bottom(CardWidth - 2 * NameMargin, NameHeight)) { new Label(Name with { Size = Name.Size * MathF.Sqrt(pictureSize / PictureSize) }) };

    /// <summary>
    /// Place 1 is the middle: places 0, 1 and 2 shift by -30, 0 and 30.
    /// </summary>
    private static Node Swatch(int place) =>
        new("Color" + place, Rect.Centre(SwatchSize, SwatchSize).Shift((place - 1) * SwatchDistance, 0)) { new Image("colours/swatch") };
}
