using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The rest of the pet: a floor of jelly from one side of the window to the other. It counts from the middle of its upper edge.</summary>
internal sealed record MuncherFloor : JellyShape
{
    private const float Width = 2400, Depth = 700;

    private const string Outline = "M-1200 8H1200V700H-1200Z";

    private static readonly (float X, float Y, float Degrees, SKColor Colour)[] Sprinkles =
        [(-250, 86, 30, Palette.Rose), (-108, 122, 70, Palette.Marigold), (12, 126, 120, Palette.Rose), (134, 96, 20, Palette.Tomato), (236, 110, 150, Palette.Tomato), (-420, 100, 60, Palette.Marigold), (430, 120, 10, Palette.Rose)];

    private static readonly (float X, float Y, float Size)[] Bubbles = [(-260, 136, 7), (0, 130, 6), (94, 84, 9), (116, 104, 5), (240, 130, 8), (-400, 60, 9), (390, 70, 8)];

    /// <summary>With its upper edge on its parent's place.</summary>
    public static Node Build() => new("Floor", Rect.Centre(Width, Depth).Shift(0, -Depth / 2)) { new JellyPaper(new MuncherFloor()) };

    public override void Draw(Sheet sheet, JellyTones tones)
    {
        var canvas = sheet.Canvas;
        canvas.Translate(0, -Depth / 2);
        sheet.Blur(Outline, 9, .3f, 0, -7);
        using var paint = new SKPaint { IsAntialias = true, Shader = MuncherHead.Colours(tones) };
        using var shape = SKPath.ParseSvgPathData(Outline);
        canvas.DrawPath(shape, paint);
        canvas.ClipPath(shape, antialias: true);
        // Deep enough that the head's foot never cuts through the light.
        DrawGlow(canvas, new(110, 64), new(90, 22), 0, tones.Hi.WithAlpha(220));
        DrawGlow(canvas, new(-108, 86), new(190, 46), 0, tones.Deep.WithAlpha(150));
        DrawGlow(canvas, new(0, 180), new(340, 80), 0, tones.Deep.WithAlpha(150));
        DrawBubbles(canvas, Bubbles, tones.Hi);
        DrawSprinkles(sheet, Sprinkles);
        sheet.Line("M70 48Q100 53 126 53", SKColors.White, 9);
    }
}
