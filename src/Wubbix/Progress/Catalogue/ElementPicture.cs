using Engine;
using SkiaSharp;

namespace Wubbix.Progress;

public static class ElementPicture
{
    /// <summary>Shows an element of the catalogue: colours have no pictures of their own, they dye a drop or an iris.</summary>
    public static void Show(this Image image, CreateElement element) => (image.Name, image.Dye) = element switch
    {
        CreateElementColor colour => ("colours/drop", colour.ButtonColor),
        CreateElementIrisColor eyes => ("eyes/iris", eyes.Color),
        _ => (element.ButtonImage, (SKColor?)null),
    };

    public static void Show(this Image image, IMPReward reward)
    {
        if (reward is MPCreateElementReward { Element: var element }) image.Show(element);
        else (image.Name, image.Dye) = (reward.GetIcon(), null);
    }
}
