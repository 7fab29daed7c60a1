namespace Engine;

/// <summary>One wave with its course. Times are milliseconds, intervals semitones, filters hertz.</summary>
public sealed record SoundLayer
{
    public string Is { get; init; } = "";         // what it stands for, for the reader
    public Wave Wave { get; init; }
    public string? Say { get; init; }             // instead of a wave, a small throat speaks: "m a@60 u@200"
    public Course Pitch { get; init; } = Course.Parse("C4");
    public Course Level { get; init; } = Course.Parse("1");

    public double At { get; init; }
    public double Attack { get; init; } = 2;
    public double Hold { get; init; }
    public double Decay { get; init; } = 100;     // until nothing is left
    public bool Sustained { get; init; }          // in music: held as long as the note

    public Course? Vibrato { get; init; }
    public double VibratoRate { get; init; } = 5.5;
    public Course? Tremolo { get; init; }         // 0 to 1
    public double TremoloRate { get; init; } = 8;
    public Course? Fm { get; init; }              // sine only: how far a second sine bends it; 1 mellow, 5 metal
    public double FmRatio { get; init; } = 2;     // the second sine's pitch against the first

    public Course? Low { get; init; }             // lets pass what lies below
    public Course? High { get; init; }            // ... above
    public Course? Band { get; init; }            // ... around
    public double Peak { get; init; } = 0.7;      // resonance of the filters; from 5 on they sing

    public int Times { get; init; } = 1;          // again and again: bubbles, beads, coins, giggles
    public double Every { get; init; } = 60;
    public double Step { get; init; }             // each one higher
    public string? Tune { get; init; }            // or each at its own step: "0 4 7 . 12"; a dot is a rest
    public double Scatter { get; init; }          // random pitch
    public double Loose { get; init; }            // random time and strength, 0 to 1
    public double Fade { get; init; } = 1;        // strength of each against the one before

    internal int Strokes => Tune == null ? Times : Tune.Split(' ').Length;
}
