/*
 * Holds the paint for an outline of a puppet and changes it while the puppet moves: width, dye and
 * the phase of its dashes. Those three raise Changes, which tells whether something drawn earlier
 * is out of date. Draw sends sharp ink straight to the canvas and blurred ink through a SoftPrint
 * that is kept between draws.
 */
using SkiaSharp;

namespace Engine;

/// <summary>What an outline of a <see cref="Puppet"/> is filled or traced with.</summary>
internal sealed class PuppetInk
{
    private readonly SKPaint paint;
    /// <summary>
    /// The colour before any dye. Each Dye starts from it, so dyes replace one another instead of
    /// adding up.
    /// </summary>
    private readonly SKColor drawn;
    private readonly PuppetGradient? gradient;
    private readonly float[]? dashes;
    /// <summary>
    /// One effect for each 32nd of a dash round, made when first needed, so running dashes don't
    /// create a new one every frame.
    /// </summary>
    private readonly SKPathEffect?[] dashSteps = new SKPathEffect?[32];
    private readonly float blur;
    private SKColor color;
    private SoftPrint? soft;

    public PuppetInk(SKPaintStyle style, SKColor color, PuppetGradient? gradient, float blur, float[]? dashes)
    {
        (drawn, this.color, this.gradient, this.blur, this.dashes) = (color, color, gradient, blur, dashes);
        paint = new SKPaint { IsAntialias = true, Style = style };
        if (gradient is not null) paint.Shader = gradient.Shade(new Dictionary<SKColor, SKColor>());
        if (dashes is not null) RunDashes(0);
    }

    /// <summary>Counts how often it has changed.</summary>
    public uint Changes { get; private set; }

    /// <summary>How far it goes beyond the outline.</summary>
    public float Margin => (paint.Style == SKPaintStyle.Fill ? 0 : Width / 2) + 3 * blur;

    public bool IsSoft => blur > 0;

    public float Width
    {
        get => paint.StrokeWidth;
        set
        {
            if (value == paint.StrokeWidth) return;
            paint.StrokeWidth = value;
            Changes++;
        }
    }

    public SKStrokeCap Cap { set => paint.StrokeCap = value; }
    public SKStrokeJoin Join { set => paint.StrokeJoin = value; }

    public void Dye(IReadOnlyDictionary<SKColor, SKColor> dyes)
    {
        Changes++;
        // The kept print still has the old colour.
        soft = null;
        // Dyes are looked up by the opaque colour, and the ink's own opacity is put back
        // afterwards.
        color = dyes.GetValueOrDefault(drawn.WithAlpha(255), drawn).WithAlpha(drawn.Alpha);
        if (gradient is null) return;
        paint.Shader?.Dispose();
        paint.Shader = gradient.Shade(dyes);
    }

    public void RunDashes(float offset)
    {
        if (dashes is null) return;
        float round = dashes.Sum();
        // The part of a round that is left, also for negative offsets: with a round of 10, 23
        // gives .3 and slot 9, -3 gives .7 and slot 22. Rounding can yield exactly 1, which the
        // remainder below turns into slot 0.
        float share = offset / round - MathF.Floor(offset / round);
        Changes++;
        ref var effect = ref dashSteps[(int)(share * dashSteps.Length) % dashSteps.Length];
        // Stored through the reference; later offsets in this slot reuse the phase of the first.
        paint.PathEffect = effect ??= SKPathEffect.CreateDash(dashes, share * round);
    }

    public void Draw(Painter painter, PuppetOutline outline)
    {
        float opacity = Math.Clamp(painter.Opacity, 0, 1);
        if (IsSoft) DrawSoft(painter.Canvas, outline.Path, opacity);
        else
        {
            paint.Color = color.WithAlpha((byte)MathF.Round(color.Alpha * opacity));
            painter.Canvas.DrawPath(outline.Path, paint);
        }
    }

    private void DrawSoft(SKCanvas canvas, SKPath path, float opacity)
    {
        // Without the painter's opacity, which is passed separately when the print is drawn.
        paint.Color = color;
        soft ??= new SoftPrint(path, paint, blur);
        soft.Draw(canvas, path, (byte)MathF.Round(255 * opacity));
    }
}
