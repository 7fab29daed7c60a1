using Engine;
using SkiaSharp;

namespace Wubbix.Ui;

/// <summary>Jelly among the paper: what the pet shows of itself beside panels.</summary>
internal static class GelPaper
{
    private static readonly SKColor[] Tones = [new(0xFF74F0D2), new(0xFF30D3BF), new(0xFF12AFB2)];

    /// <summary>A body of jelly with its soft shadow, lit from above left.</summary>
    public static void Gel(this Sheet sheet, string outline)
    {
        sheet.Blur(outline, 16, .5f, 0, 0);
        using var shape = SKPath.ParseSvgPathData(outline);
        var box = shape.Bounds;
        using var gel = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(box.Left + .3f * box.Width, box.Top), new(box.Left + .6f * box.Width, box.Bottom), Tones, [0, .5f, 1], SKShaderTileMode.Clamp),
        };
        sheet.Canvas.DrawPath(shape, gel);
    }
}
