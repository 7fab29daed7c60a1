/*
 * Builds a tappable swatch that keeps the dye for the slime and hands itself to the given callback
 * when tapped.
 */
using SkiaSharp;

namespace Wubbix.Challenges;

/// <summary>A round spot of paint, to be tapped.</summary>
public sealed class ColorSwatch : Component
{
    public const string Rainbow = "ColorRainbow";
    public const float Size = 60;

    private ColorSwatch(SKColor dye) => Dye = dye;

    /// <summary>What the slime is dyed with.</summary>
    public SKColor Dye { get; }
    /// <summary>
    /// Told by the node's name, so the rainbow's node must keep the name it was built with.
    /// </summary>
    public bool IsRainbow => Node.Name == Rainbow;

    public static ColorSwatch Build(string name, CreateElementColor color, Action<ColorSwatch> pick)
    {
        var swatch = new ColorSwatch(color.Color);
        var image = new Image(name == Rainbow ? "icons/swatch-rainbow" : "colours/swatch");
        // The button has a colour of its own, apart from the Dye used on the slime. The rainbow's
        // picture is left undyed.
        if (name != Rainbow) image.Dye = color.ButtonColor;
        _ = new Node(name, Rect.Centre(Size, Size)) { swatch, image, new Button(() => pick(swatch)), new ButtonSound() };
        return swatch;
    }
}
