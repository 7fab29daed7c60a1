using System.Diagnostics.CodeAnalysis;
using SkiaSharp;
using Wubbix.Pet;

namespace Wubbix.Ui;

/// <summary>Something among the paper that is made of the pet's jelly, in the colours that the pet has when it appears.</summary>
internal abstract class JellyPaper : Component, IPrinted
{
    private JellyTones tones;
    private PaperStyle? style;

    public void Draw(Painter painter)
    {
        Dye();
        painter.Draw(style, painter.Area);
    }

    protected abstract void Draw(Sheet sheet, JellyTones tones);

    /// <summary>A soft spot, lighter or darker than the jelly round it.</summary>
    protected static void DrawGlow(SKCanvas canvas, SKPoint middle, SKSize radius, float degrees, SKColor color)
    {
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(default, 1, [color, color.WithAlpha((byte)(color.Alpha * .62f)), color.WithAlpha(0)], [0, .45f, 1], SKShaderTileMode.Clamp),
        };
        canvas.Save();
        canvas.Translate(middle);
        canvas.RotateDegrees(degrees);
        canvas.Scale(radius.Width, radius.Height);
        canvas.DrawCircle(0, 0, 1, paint);
        canvas.Restore();
    }

    protected override void OnEnable() => Dye();

    [MemberNotNull(nameof(style))]
    private void Dye()
    {
        var now = JellyTones.Now;
        if (style is not null && tones == now) return;
        tones = now;
        style = new(sheet => Draw(sheet, now));
    }
}
