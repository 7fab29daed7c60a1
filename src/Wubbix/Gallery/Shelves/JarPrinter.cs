using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>Paints slimes into their jars, each with a face of its own. It works on any thread, on one jar at a time.</summary>
internal sealed class JarPrinter(FaceScript faces)
{
    /// <summary>Of the jar's drawing, without its white edge.</summary>
    public const float Width = 220, Height = 158;

    // For the edge and the shadow.
    private const float Margin = 34, Edge = 6;

    // From the upper left corner of the drawing to the point that its outlines count from.
    private const float MiddleX = 110, MiddleY = 86;

    private const float FaceSize = .3f;

    private static readonly string[] Jars = ["gallery/jar-tomato", "gallery/jar-marigold", "gallery/jar-rose", "gallery/jar-plum", "gallery/jar-apricot"];
    private static readonly string[] Moods = ["eager", "joy", "content", "surprised", "naughty", "laugh", "calm"];
    private static readonly SKColorF Amber = SKColor.Parse("EC9023");
    private static readonly SKColor Gloss = Palette.Paper.WithAlpha(190), Wet = Palette.Paper.WithAlpha(150);

    private static readonly SKPath Glass = SKPath.ParseSvgPathData("M-70 -56H70Q77 -56 81 -51Q85 -45 93 -41Q110 -32 110 -12V32Q110 72 70 72H-70Q-110 72 -110 32V-12Q-110 -32 -93 -41Q-85 -45 -81 -51Q-77 -56 -70 -56Z");
    private static readonly SKPath Glint = SKPath.ParseSvgPathData("M-92 -12C-92 -21 -87 -27 -79 -31M-92 4V7");
    private static readonly SKPath SlimeGlint = SKPath.ParseSvgPathData("M60 62C70 60 80 56 88 49");

    private readonly FaceSketch face = new(faces);

    /// <summary>The jar stays empty if there is no picture of the slime.</summary>
    /// <param name="scale">Pixels for a unit of the jar's drawing.</param>
    public JarPicture Print(string slime, float scale)
    {
        // The same jar and mood every time.
        ulong number = GameUtils.KnuthHash(slime);
        var size = new SKSizeI((int)MathF.Ceiling((Width + 2 * Margin) * scale), (int)MathF.Ceiling((Height + 2 * Margin) * scale));
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height))
            ?? throw new InvalidOperationException($"A jar of {size.Width} x {size.Height} pixels at scale {scale} has no room in memory.");
        var canvas = surface.Canvas;
        float edge = MathF.Round(Margin * scale);
        Stage.Current.Pictures[Jars[number % (ulong)Jars.Length]]
            .Paint(canvas, SKRect.Create(edge, edge, Width * scale, Height * scale), PictureStyle.WithEdge(Edge, Width));
        canvas.Translate(edge, edge);
        canvas.Scale(scale);
        canvas.Translate(MiddleX, MiddleY);
        if (ReadIcon(slime) is { } icon)
            using (icon) Fill(canvas, icon, Moods[number / 7 % (ulong)Moods.Length]);
        return new(surface.Snapshot(), SKRect.Create(-edge / scale - Width / 2, -edge / scale - Height / 2, size.Width / scale, size.Height / scale), scale);
    }

    private void Fill(SKCanvas canvas, SKImage icon, string mood)
    {
        canvas.Save();
        canvas.Translate(0, 1);
        canvas.Scale(.945f, .91f);
        canvas.ClipPath(Glass, SKClipOperation.Intersect, antialias: true);
        canvas.Scale(1 / .945f, 1 / .91f);
        using var paint = new SKPaint { IsAntialias = true };
        // As wide as the glass; what is too high is cut off above and below.
        canvas.DrawImage(icon, SKRect.Create(-110, -102, 220, 220), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        DrawFace(canvas, mood, Average(icon));
        (paint.IsStroke, paint.StrokeCap, paint.StrokeWidth, paint.Color) = (true, SKStrokeCap.Round, 4.5f, Wet);
        canvas.DrawPath(SlimeGlint, paint);
        canvas.Restore();
        (paint.StrokeWidth, paint.Color) = (7, Gloss);
        canvas.DrawPath(Glint, paint);
    }

    private void DrawFace(SKCanvas canvas, string mood, SKColor jelly)
    {
        face.Dye(Amber, jelly);
        face.Show(face.Pose(mood));
        canvas.Save();
        canvas.Translate(0, 5);
        canvas.Scale(FaceSize);
        face.Draw(Painter.On(canvas));
        canvas.Restore();
    }

    private static SKImage? ReadIcon(string slime)
    {
        string own = SlimeStorage.GetPersistentIconFname(slime);
        var file = GameUtils.ReadFromFile(File.Exists(own) ? own : SlimeStorage.GetAssetIconFname(slime));
        return file.IsSuccess ? SKImage.FromEncodedData(file.Data) : null;
    }

    private static SKColor Average(SKImage icon)
    {
        using var pixel = new SKBitmap(1, 1);
        using var canvas = new SKCanvas(pixel);
        canvas.DrawImage(icon, SKRect.Create(1, 1), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return pixel.GetPixel(0, 0);
    }
}
