using SkiaSharp;

namespace Engine;

/// <summary>How a text looks. Sizes are the height of a capital; weights and outlines are in letter units, of which a capital has 700.</summary>
public sealed record TextStyle(float Size)
{
    /// <summary>A name or a hint under a thing.</summary>
    public static readonly TextStyle Small = new(12.5f) { Weight = 125 };

    public static readonly TextStyle Line = new(16);
    public static readonly TextStyle Speech = new(21) { Weight = 140 };
    public static readonly TextStyle Number = new(20) { Weight = 145, Steady = true };
    public static readonly TextStyle Title = new(30) { Weight = 155 };

    /// <summary>On a main button.</summary>
    public static readonly TextStyle Button = new(28) { Weight = 150, Color = Palette.Paper };

    /// <summary>On a ribbon, as if cut from thick paper.</summary>
    public static readonly TextStyle Ribbon = Title with { Color = Palette.Paper, Outline = Palette.DeepTomato, OutlineWidth = 70, Depth = 70 };

    /// <summary>On bare jelly.</summary>
    public static readonly TextStyle OnJelly = new(12.5f) { Color = Palette.Paper, Outline = Palette.Ink };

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
