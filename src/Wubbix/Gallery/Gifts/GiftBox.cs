using SkiaSharp;

namespace Wubbix.Gallery;

/// <summary>A present whose box and ribbon take any colour. It stands on its node.</summary>
public sealed class GiftBox : Component
{
    /// <summary>Board units for one of the drawing.</summary>
    private const float Unit = 3.9f;

    private const float Edge = 1.9f, BoxWidth = 84, BoxHeight = 54, LidWidth = 96, LidHeight = 49, LidMiddle = 71.5f;
    private const float FadeSeconds = .35f;

    private readonly Image back = Part("gallery/gift-back", BoxWidth), boxBottom = Part("gallery/gift-box", BoxWidth), boxTop = Part("gallery/gift-lid", LidWidth);
    private readonly Image ribbonBottom = new("gallery/gift-box-ribbon") { Style = PictureStyle.Plain }, ribbonTop = new("gallery/gift-lid-ribbon") { Style = PictureStyle.Plain };
    private SKColor boxColor = Palette.Tomato, ribbonColor = Palette.Cream;

    private GiftBox()
    {
        Front = new("Front", Place(BoxWidth, BoxHeight, BoxHeight / 2)) { boxBottom, new Node("RibbonImageBottom", Rect.Fill()) { ribbonBottom } };
        Lid = new("Lid", Place(LidWidth, LidHeight, LidMiddle)) { boxTop, new Node("RibbonImageTop", Rect.Fill()) { ribbonTop } };
        (BoxColor, RibbonColor) = (boxColor, ribbonColor);
    }

    /// <summary>What is in here looks out of the open box.</summary>
    public Node Inside { get; } = new("Inside", Rect.Centre(0, 0));

    public Node Lid { get; }

    /// <summary>The side that the player sees; a tag hangs on it.</summary>
    public Node Front { get; }

    public SKColor BoxColor
    {
        get => boxColor;
        set => back.Dye = boxBottom.Dye = boxTop.Dye = boxColor = value;
    }

    public SKColor RibbonColor
    {
        get => ribbonColor;
        set => ribbonBottom.Tint = ribbonTop.Tint = ribbonColor = value;
    }

    public static GiftBox Build()
    {
        var box = new GiftBox();
        _ = new Node("Present", Rect.Centre(0, 0))
        {
            box, new Node("Back", Place(BoxWidth, BoxHeight, BoxHeight / 2)) { box.back }, box.Inside, box.Front, box.Lid,
        };
        return box;
    }

    /// <summary>A new colour washes over the paper.</summary>
    public void FadeBox(SKColor color) => Tween.Colour(Front, boxColor, color, FadeSeconds, mixed => BoxColor = mixed);

    public void FadeRibbon(SKColor color) => Tween.Colour(Lid, ribbonColor, color, FadeSeconds, mixed => RibbonColor = mixed);

    private static Image Part(string name, float width) => new(name) { Style = PictureStyle.WithEdge(Edge, width) };

    private static Rect Place(float width, float height, float up) => Rect.Centre(width * Unit, height * Unit).Shift(0, up * Unit);
}
