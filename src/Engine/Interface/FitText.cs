using SkiaSharp;

namespace Engine;

/// <summary>Makes its node as wide as the label on it or, for a text that wraps, as high.</summary>
public sealed class FitText(Label label) : Component, IFitted, ILateUpdated
{
    private const float Endless = 100_000;
    private TextLayout? layout;

    /// <summary>Room beyond the letters, on both sides together.</summary>
    public float Margin { get; set; }

    /// <summary>A line that would be wider has to shrink.</summary>
    public float Widest { get; init; } = Endless;

    public void Fit()
    {
        var rect = Node.Rect!;
        var style = label.Style;
        layout ??= new TextLayout(Stage.Lettering);
        layout.Arrange(label.Text, style, new SKRect(0, 0, style.Wrap ? rect.Width : Endless, Endless));
        if (style.Wrap) rect.Size = rect.Size with { Y = MathF.Ceiling(layout.Ink.Height + Margin) };
        else rect.Size = rect.Size with { X = MathF.Min(MathF.Ceiling(layout.Ink.Width + Margin), Widest) };
    }

    public void LateUpdate() => Fit();

    protected override void OnDestroy() => layout?.Dispose();
}
