using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The pet as a roof of jelly over the crate, and the drop that hangs from it. Places are counted from the middle of the board's upper edge.</summary>
/// <param name="Outline">Of the piece.</param>
/// <param name="Down">How far below that edge the piece's own middle is.</param>
internal sealed record FruitRoof(string Outline, float Down) : JellyShape
{
    /// <summary>Of the roof's lower edge, and how deep the drop hangs.</summary>
    public const float Eaves = 312, DropLength = 68;

    private const float Width = 2400, Height = 1400;

    private static readonly FruitRoof
        Roof = new("M-1200 -1000H1200V200C800 232 500 250 330 276C290 304 260 312 220 312H-210C-250 312 -290 300 -330 266C-500 240 -800 226 -1200 200Z", 0),
        Drop = new("M-260 -70C-190 -30 -150 0 -100 0C-64 0 -50 18 -42 40C-35 62 -22 68 0 68C22 68 35 62 42 40C50 18 64 0 100 0C150 0 190 -30 260 -70Z", Eaves);

    private static readonly (string Line, float Width)[] Glints = [("M-276 150C-278 176 -270 196 -256 210", 11), ("M-240 222v.1", 10), ("M262 286C274 281 282 274 288 264", 8)];
    private static readonly (float X, float Y, float Size)[] Bubbles = [(196, 238, 9), (220, 256, 5), (-252, 252, 5), (272, 250, 6), (470, 190, 9), (-480, 170, 8)];

    private static readonly (float X, float Y, float Degrees, SKColor Colour)[] Sprinkles =
        [(-232, 152, 50, Palette.Marigold), (-280, 254, 0, Palette.Marigold), (-268, 112, 130, Palette.Tomato), (176, 276, 40, Palette.Marigold), (248, 244, 90, Palette.Rose), (420, 150, 60, Palette.Tomato), (-420, 110, 20, Palette.Rose)];

    public static Node BuildRoof() => new("Roof", Rect.Centre(Width, Height)) { new JellyPaper(Roof) };
    public static Node BuildDrop() => new("Drop", Rect.Centre(520, 160)) { new JellyPaper(Drop) };

    /// <summary>On the wall, behind all of the jelly.</summary>
    public static Node BuildShadow(bool ofDrop)
    {
        var shape = ofDrop ? Drop : Roof;
        return new("Shadow", ofDrop ? Rect.Centre(520, 160) : Rect.Centre(Width, Height)) { new Paper(new(sheet => sheet.Blur(shape.Outline, 9, .34f, 0, 12))) };
    }

    public override void Draw(Sheet sheet, JellyTones tones)
    {
        var canvas = sheet.Canvas;
        using var shape = SKPath.ParseSvgPathData(Outline);
        using var jelly = new SKPaint
        {
            IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(0, -Down), new(0, 370 - Down), [tones.Top, tones.Mid, tones.Low], [0, .5f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPath(shape, jelly);
        if (this == Drop) return;
        canvas.ClipPath(shape, antialias: true);
        DrawGlow(canvas, new(-190, 40), new(190, 60), -4, tones.Hi.WithAlpha(230));
        DrawGlow(canvas, new(170, 130), new(110, 40), 8, tones.Hi.WithAlpha(230));
        DrawBubbles(canvas, Bubbles, tones.Hi);
        DrawSprinkles(sheet, Sprinkles);
        foreach (var (line, width) in Glints) sheet.Line(line, SKColors.White, width);
    }
}
