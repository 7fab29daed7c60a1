using System.Diagnostics.CodeAnalysis;
using SkiaSharp;
using Wubbix.Pet;

namespace Wubbix.Ui;

/// <summary>A piece of the pet among the paper, in the colours that it has when it appears.</summary>
/// <param name="outline">Counted from the middle of its node, y down.</param>
/// <param name="glints">Lines of light on it, with their widths.</param>
internal sealed class Gel(string outline, params (string Line, float Width)[] glints) : Component, IPrinted
{
    private JellyTones tones;
    private PaperStyle? style;

    public void Draw(Painter painter)
    {
        if (style is null) Dye();
        painter.Draw(style, painter.Area);
    }

    protected override void OnEnable() => Dye();

    [MemberNotNull(nameof(style))]
    private void Dye()
    {
        var now = JellyTones.Now;
        if (style is not null && tones == now) return;
        tones = now;
        style = new(DrawBody);
    }

    /// <summary>Lit from above left, over a soft shadow.</summary>
    private void DrawBody(Sheet sheet)
    {
        sheet.Blur(outline, 16, .5f, 0, 0);
        using var shape = SKPath.ParseSvgPathData(outline);
        var box = shape.Bounds;
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(box.Left + .3f * box.Width, box.Top), new(box.Left + .6f * box.Width, box.Bottom), [tones.Top, tones.Mid, tones.Low], [0, .5f, 1], SKShaderTileMode.Clamp),
        };
        sheet.Canvas.DrawPath(shape, paint);
        DrawGlow(sheet.Canvas, shape);
        foreach (var (line, width) in glints) sheet.Line(line, SKColors.White, width);
    }

    /// <summary>Where the light falls on it.</summary>
    private void DrawGlow(SKCanvas canvas, SKPath shape)
    {
        const float Right = .36f, Down = .14f, Size = .2f, Flatness = .4f;
        var box = shape.Bounds;
        using var light = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(default, box.Width * Size, [tones.Hi.WithAlpha(220), tones.Hi.WithAlpha(0)], SKShaderTileMode.Clamp),
        };
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        canvas.Translate(box.Left + box.Width * Right, box.Top + box.Height * Down);
        canvas.Scale(1, Flatness);
        canvas.DrawCircle(0, 0, box.Width * Size, light);
        canvas.Restore();
    }
}
