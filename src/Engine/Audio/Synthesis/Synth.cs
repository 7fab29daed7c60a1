using System.Globalization;

namespace Engine;

/// <summary>Turns recipes into sound. The same recipe and seed always give the same samples.</summary>
public static class Synth
{
    /// <summary>Samples a second, of everything that is rendered and mixed.</summary>
    public const int Rate = 48000;

    private const int RoomRings = 300; // ms

    public static int Samples(double milliseconds) => (int)(milliseconds * Rate / 1000);

    /// <param name="shift">semitones; moves every pitch and filter, but not the vowels of a throat</param>
    /// <param name="held">milliseconds that a sustained layer lasts: the length of a note in a score</param>
    public static float[] Render(SoundRecipe recipe, int seed, double shift = 0, double held = 0)
    {
        var random = new Random(seed);
        var mix = new float[Length(recipe, held)];
        foreach (SoundLayer layer in recipe.Layers)
            Play(layer, shift, held, random, mix);
        Drive(mix, recipe.Drive);
        Echo(mix, Samples(recipe.Echo));
        if (recipe.Room > 0) AddRoom(mix, recipe.Room.Value, recipe.Loop > 0);
        return mix;
    }

    /// <summary>Until the last stroke has died away, at the latest.</summary>
    private static int Length(SoundRecipe recipe, double held) => recipe.Loop > 0
        ? Samples(recipe.Loop)
        : recipe.Layers.Max(layer => Samples(layer.At + layer.Every * (layer.Strokes - 1 + layer.Loose)) + Stages(layer, held).Sum())
            + Samples(recipe.Room > 0 ? RoomRings : 0) + Samples(4 * recipe.Echo);

    /// <summary>A layer sounds once, several times, or plays a little tune.</summary>
    private static void Play(SoundLayer layer, double shift, double held, Random random, float[] mix)
    {
        string[]? tune = layer.Tune?.Split(' ');
        for (int i = 0; i < layer.Strokes; i++)
        {
            if (tune?[i] == ".") continue;
            double start = layer.At + layer.Every * (i + layer.Loose * random.NextDouble());
            double step = tune != null ? double.Parse(tune[i], CultureInfo.InvariantCulture) : layer.Step * i;
            double pitch = shift + step + layer.Scatter * (2 * random.NextDouble() - 1);
            double strength = Math.Pow(layer.Fade, i) * (1 - 0.7 * layer.Loose * random.NextDouble());
            Stroke(layer, pitch, held, strength, random, mix, Samples(start));
        }
    }

    private static int[] Stages(SoundLayer layer, double held) =>
        [Samples(layer.Attack), Samples(layer.Sustained ? Math.Max(held - layer.Attack, 0) : layer.Hold), Samples(layer.Decay)];

    private static void Stroke(SoundLayer layer, double shift, double held, double strength, Random random, float[] mix, int start)
    {
        int[] stages = Stages(layer, held);
        int attack = stages[0], hold = stages[1], length = stages.Sum();

        double factor = Math.Pow(2, shift / 12);
        CourseWalk pitch = layer.Pitch.Glide(factor), level = layer.Level.Line();
        CourseWalk? vibrato = layer.Vibrato?.Line(), tremolo = layer.Tremolo?.Line();
        ITone tone = Tone(layer, random);
        SweptFilter[] filters = [.. Filters(layer, factor)];

        bool struck = layer.Attack + layer.Hold < 10; // what is struck fades fast at first, what is blown or spoken fades evenly
        for (int i = 0; i < length; i++)
        {
            double seconds = (double)i / Rate;
            double hertz = pitch.Next();
            if (vibrato != null) hertz *= Math.Pow(2, vibrato.Next() * Math.Sin(Math.Tau * layer.VibratoRate * seconds) / 12);
            double sample = tone.Next(hertz);
            foreach (SweptFilter filter in filters)
                sample = filter.Next(sample);

            double rise = i < attack ? Math.Sin(Math.PI / 2 * i / attack) : 1;
            double left = i < attack + hold ? 1 : (double)(length - i) / (length - attack - hold);
            double fall = struck ? left * left * left * left : left * left;
            double shake = tremolo != null ? 1 - tremolo.Next() * (0.5 - 0.5 * Math.Cos(Math.Tau * layer.TremoloRate * seconds)) : 1;
            // What rings past the end of a loop is heard at its start.
            mix[(start + i) % mix.Length] += (float)(sample * level.Next() * strength * rise * rise * fall * shake);
        }
    }

    private static ITone Tone(SoundLayer layer, Random random)
    {
        if (layer.Say != null) return new Throat(layer.Say, random);
        return layer.Wave switch
        {
            Wave.Noise => new Noise(random),
            Wave.Pluck => new PluckedString(random),
            _ => new Oscillator(layer.Wave) { Bend = layer.Fm?.Line(), BendRatio = layer.FmRatio },
        };
    }

    private static IEnumerable<SweptFilter> Filters(SoundLayer layer, double factor)
    {
        if (layer.Low != null) yield return new SweptFilter(FilterKind.Low, layer.Peak, layer.Low.Glide(factor));
        if (layer.High != null) yield return new SweptFilter(FilterKind.High, layer.Peak, layer.High.Glide(factor));
        if (layer.Band != null) yield return new SweptFilter(FilterKind.Band, layer.Peak, layer.Band.Glide(factor));
    }

    private static void Drive(float[] mix, double drive)
    {
        if (drive <= 0) return;
        for (int i = 0; i < mix.Length; i++)
            mix[i] = (float)Math.Tanh(mix[i] * drive);
    }

    private static void Echo(float[] mix, int delay)
    {
        if (delay == 0) return;
        for (int i = delay; i < mix.Length; i++)
            mix[i] += 0.35f * mix[i - delay];
    }

    private static void AddRoom(float[] mix, double amount, bool loops)
    {
        var room = new EchoRoom(RoomRings / 1000.0, size: 1);
        if (loops) // its end still rings when it begins again
            foreach (float sample in mix)
                room.Next(sample);
        for (int i = 0; i < mix.Length; i++)
            mix[i] += (float)(amount * room.Next(mix[i]).Left);
    }
}
