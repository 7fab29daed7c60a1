using SkiaSharp;

namespace Engine;

/// <summary>How particles come, move and go. Lengths are in the node's units, angles in degrees against the clock, 0 to the right.</summary>
public sealed record ParticleRecipe
{
    /// <summary>Picture in the art folder.</summary>
    public string Art { get; init; } = "particles/paper";

    /// <summary>Gives the picture a white edge and a shadow.</summary>
    public bool IsSticker { get; init; }

    /// <summary>Turns over again and again, as thin paper and tossed coins do.</summary>
    public bool Flutters { get; init; }

    /// <summary>Each takes one of them to multiply the picture with; none leaves it as it is.</summary>
    public IReadOnlyList<SKColor> Colours { get; init; } = [];

    /// <summary>Seconds in which new ones come.</summary>
    public float Duration { get; init; } = 1;

    /// <summary>Begins again when the duration is over.</summary>
    public bool Repeats { get; init; }

    /// <summary>Seconds before the first.</summary>
    public float Delay { get; init; }

    /// <summary>New ones each second, besides the bursts.</summary>
    public float Rate { get; init; }

    public IReadOnlyList<ParticleBurst> Bursts { get; init; } = [];

    /// <summary>The middle of the place in which they appear, and its size.</summary>
    public float X { get; init; }
    public float Y { get; init; }
    public float Width { get; init; }
    public float Height { get; init; }

    public Between Life { get; init; } = 1;
    public Between Speed { get; init; } = 100;
    public Between Direction { get; init; } = new(0, 360);
    public Between Size { get; init; } = 20;
    public Between Turn { get; init; }

    /// <summary>Degrees a second.</summary>
    public Between Spin { get; init; }

    /// <summary>Downward pull, units a second each second; below 0 they rise.</summary>
    public float Gravity { get; init; }

    /// <summary>Part of the speed that the air takes each second.</summary>
    public float Drag { get; init; }

    /// <summary>How far they swing to either side, and how often a second.</summary>
    public Between Sway { get; init; }
    public Between SwayRate { get; init; } = 1;

    /// <summary>Factors over the life, 0 to 1.</summary>
    public Curve SizeOverLife { get; init; } = Curve.Linear((0, 1));
    public Curve OpacityOverLife { get; init; } = Curve.Linear((0, 1), (.8f, 1), (1, 0));

    /// <summary>They stay where they are when the node moves.</summary>
    public bool StaysBehind { get; init; }

    public ParticleFlight? Flight { get; init; }

    /// <summary>The most there can be at once.</summary>
    internal int Most
    {
        get
        {
            float life = Life.To + (Flight?.Seconds ?? 0);
            float bursts = Bursts.Sum(b => b.Count.To * b.Cycles) * (Repeats ? 1 + MathF.Ceiling(life / MathF.Max(Duration, .1f)) : 1);
            return (int)MathF.Ceiling(bursts + Rate * (Repeats ? life : MathF.Min(life, Duration))) + 1;
        }
    }
}
