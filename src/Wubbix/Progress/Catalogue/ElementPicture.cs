using SkiaSharp;

namespace Wubbix.Progress;

public static class ElementPicture
{
    /// <summary>Shows an element of the catalogue.</summary>
    public static void Show(this Image image, CreateElement element) => (image.Name, image.Dye) = Of(element);

    /// <summary>An element's picture, and what dyes it: colours have no pictures of their own, they dye a drop, a powder or an iris.</summary>
    public static (string? Name, SKColor? Dye) Of(CreateElement element) => element switch
    {
        CreateElementColor colour => (colour.ColorType == ProtoColorType.EyeShadow ? "colours/powder" : "colours/drop", colour.ButtonColor),
        CreateElementIrisColor eyes => ("eyes/iris", eyes.Color),
        _ => (element.ButtonImage, null),
    };

    public static void Show(this Image image, IMPReward reward)
    {
        if (reward is MPCreateElementReward { Element: var element }) image.Show(element);
        else (image.Name, image.Dye) = (reward.GetIcon(), null);
    }
}
