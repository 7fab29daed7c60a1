using SkiaSharp;

namespace Screens;

/// <summary>The colours that a slime can have, by the three ways to tell a colour. Watch them turn with --strip.</summary>
[Exhibits]
static class SlimeColours
{
    public static void AsRGB(Stand stand) => Show(stand, ColorGraph.Type.RGB);
    public static void AsHSV(Stand stand) => Show(stand, ColorGraph.Type.HSV);
    public static void AsHSL(Stand stand) => Show(stand, ColorGraph.Type.HSL);

    private static void Show(Stand stand, ColorGraph.Type type)
    {
        stand.Background = Palette.DeepPlum;
        stand.Canvas.Add(new Node("Main", Rect.Fill())
        {
            new ColorGraph { ShownType = type, Colours = [.. CreateData.Instance.ProtoColors.Where(static colour => !colour.IsNone).Select(static colour => (SKColorF)colour.ButtonColor)], NewColor = Palette.Tomato },
        });
        stand.Canvas.Add(new Node("Title", Rect.Top(60)) { new Label(type.ToString(), TextStyle.Title with { Color = Palette.Cream }) });
    }
}
