using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The wave of jelly that is the pet's head. It counts from its foot, and has the same colours there as the floor.</summary>
internal sealed record MuncherHead : JellyShape
{
    public const float Height = 246;

    /// <summary>It reaches a little into the floor.</summary>
    private const float Width = 660, Overlap = 30, Middle = (Height - Overlap) / 2;

    /// <summary>Where the jelly is as dark as it gets, below the foot.</summary>
    private const float Depth = 170;

    private const string Outline = "M-330 30V8C-250 8 -206 0 -178 -40C-138 -100 -130 -246 0 -246C130 -246 138 -100 178 -40C206 0 250 8 330 8V30Z";

    private static readonly (string Line, float Width)[] Glints =
        [("M-110 -120C-103 -158 -88 -190 -64 -212", 12), ("M-46 -224v.1", 10), ("M102 -150C97 -168 90 -182 80 -194", 8)];

    /// <summary>Standing on its parent's place.</summary>
    public static Node Build() => new("Head", Rect.Centre(Width, Height + Overlap).Shift(0, Middle)) { new JellyPaper(new MuncherHead()) };

    /// <summary>Of the whole jelly, head and floor.</summary>
    internal static SKShader Colours(JellyTones tones) =>
        SKShader.CreateLinearGradient(new(0, -Height), new(0, Depth), [tones.Top, tones.Mid, tones.Low], [0, .5f, 1], SKShaderTileMode.Clamp);

    public override void Draw(Sheet sheet, JellyTones tones)
    {
        sheet.Canvas.Translate(0, Middle);
        DrawShadow(sheet);
        using var shape = SKPath.ParseSvgPathData(Outline);
        using var paint = new SKPaint { IsAntialias = true, Shader = Colours(tones) };
        sheet.Canvas.DrawPath(shape, paint);
        DrawGlow(sheet.Canvas, new(-40, -206), new(90, 36), -18, tones.Hi.WithAlpha(220));
        foreach (var (line, width) in Glints) sheet.Line(line, SKColors.White, width);
    }

    /// <summary>On the wall, not on the floor.</summary>
    private static void DrawShadow(Sheet sheet)
    {
        sheet.Canvas.Save();
        sheet.Canvas.ClipRect(new(-Width, -2 * Height, Width, 6));
        sheet.Blur(Outline, 9, .3f, 0, -7);
        sheet.Canvas.Restore();
    }
}
