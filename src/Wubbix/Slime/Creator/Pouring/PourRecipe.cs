using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What comes out of a vessel: a thread of thick liquid, or many small bits.</summary>
public sealed record PourRecipe
{
    /// <summary>The vessel; NAME-pouring shows it tipped over.</summary>
    public required string Vessel { get; init; }

    /// <summary>Where the tipped vessel is open, in units of its picture, from the middle to the right and down.</summary>
    public float[] Spout { get; init; } = [-21, 42];

    /// <summary>How far it is tipped, in degrees against the clock.</summary>
    public float Tip { get; init; } = 153;

    /// <summary>Of a thread: its shaded side, its body, its glint.</summary>
    public List<SKColor> Thread { get; init; } = [];

    /// <summary>Half the width of a thread, in world units; 0 for bits.</summary>
    public float Width { get; init; }

    /// <summary>Pictures of the bits.</summary>
    public List<string> Bits { get; init; } = [];

    /// <summary>The bits are dyed with these; none takes the colour that is poured.</summary>
    public List<SKColor> Colours { get; init; } = [];

    /// <summary>Of a bit, in world units.</summary>
    public Between Size { get; init; } = .3f;

    /// <summary>Bits a second.</summary>
    public float Rate { get; init; } = 40;

    /// <summary>How far from the finger the bits fall.</summary>
    public float Spread { get; init; } = .55f;

    internal Vector2 SpoutPlace => new(Spout[0], -Spout[1]);

    internal (SKColor Shade, SKColor Body, SKColor Glint) ThreadColours => (Thread[0], Thread[1], Thread[2]);
}
