using SkiaSharp;

namespace Engine;

/// <summary>How a text looks. Sizes are the height of a capital; weights and outlines are in letter units, of which a capital has 700.</summary>
public sealed record TextStyle(float Size)
{
    public float Weight { get; init; } = 130;
    public SKColor Color { get; init; } = Palette.Ink;

    /// <summary>A line round the letters, for text on bare jelly or on a ribbon.</summary>
    public SKColor? Outline { get; init; }

    /// <summary>Width of the outline on each side of the stroke.</summary>
    public float OutlineWidth { get; init; } = 95;

    /// <summary>How far the outline also stretches down, like the side of a thick letter.</summary>
    public float Depth { get; init; }

    public TextAlign Align { get; init; } = TextAlign.Centre;
    public TextPlace Place { get; init; } = TextPlace.Middle;

    /// <summary>Distance of two baselines in sizes; 0 takes the lettering's own.</summary>
    public float LineHeight { get; init; }

    public bool Wrap { get; init; }

    /// <summary>A text that doesn't fit shrinks, at most to this size; 0 keeps it as it is.</summary>
    public float SmallestSize { get; init; }

    /// <summary>Obey <c>&lt;color=#RRGGBB&gt;text&lt;/color&gt;</c>; text that players typed must not.</summary>
    public bool ColorSpans { get; init; } = true;

    /// <summary>Line numbers up by the width that all digits share, so that a changing number doesn't tremble.</summary>
    public bool Steady { get; init; }
}
