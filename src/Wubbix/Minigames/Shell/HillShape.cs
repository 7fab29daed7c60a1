using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The pet as a wide hill of jelly along the lower edge of a game. Places are counted from the middle of its highest line.</summary>
/// <param name="Outline">As far as the widest window, and below the lowest edge.</param>
/// <param name="Glints">Wet lights along the edge.</param>
internal sealed record HillShape(string Outline, params (string Line, float Width)[] Glints) : JellyShape
{
    public const float Width = 2400, Height = 640;

    /// <summary>The head sticks out.</summary>
    public static readonly HillShape Head = new("M-1200 640V92C-700 96 -400 90 -320 86C-240 72 -190 6 0 0C190 6 240 72 320 86C400 90 700 96 1200 92V640Z",
        ("M-234 86C-194 56 -150 36 -102 27", 13), ("M-78 23v.1", 11), ("M176 48C200 58 220 70 236 82", 9));

    /// <summary>Something wide stands on the head and has sunk in.</summary>
    public static readonly HillShape Hollow = new("M-1200 640V30C-800 10 -500 4 -320 4C-280 -4 -266 12 -236 26C-196 50 -100 53 0 53C100 53 196 50 236 26C266 12 280 -4 320 4C500 4 800 10 1200 30V640Z",
        ("M-292 18C-276 24 -262 38 -238 50", 10), ("M-220 59v.1", 10), ("M266 36C275 31 284 26 292 22", 9));

    private static readonly (float X, float Y, float Size)[] Bubbles = [(-226, 172, 10), (-208, 194, 5), (220, 186, 8), (236, 208, 5), (-180, 258, 7), (170, 264, 6)];

    private static readonly (float X, float Y, float Degrees, SKColor Colour)[] Sprinkles =
        [(-260, 126, 30, Palette.Rose), (256, 142, 70, Palette.Marigold), (-250, 236, 120, Palette.Marigold), (266, 254, 20, Palette.Tomato), (-150, 218, 60, Palette.Tomato), (148, 212, 150, Palette.Rose)];

    public override void Draw(Sheet sheet, JellyTones tones)
    {
        var canvas = sheet.Canvas;
        canvas.Translate(0, -Height / 2);
        using var shape = SKPath.ParseSvgPathData(Outline);
        sheet.Blur(Outline, 9, .22f, 0, -7);
        using var jelly = new SKPaint
        {
            IsAntialias = true, Shader = SKShader.CreateLinearGradient(default, new(0, 316), [tones.Top, tones.Mid, tones.Low], [0, .55f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPath(shape, jelly);
        canvas.ClipPath(shape, antialias: true);
        DrawGlow(canvas, new(-170, 106), new(90, 36), -28, tones.Hi.WithAlpha(230));
        DrawGlow(canvas, new(200, 116), new(80, 32), 24, tones.Hi.WithAlpha(230));
        DrawBubbles(canvas, Bubbles, tones.Hi);
        DrawSprinkles(sheet, Sprinkles);
        foreach (var (line, width) in Glints) sheet.Line(line, SKColors.White, width);
    }
}
