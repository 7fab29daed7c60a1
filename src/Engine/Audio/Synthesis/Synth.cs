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
        var strokes = recipe.Layers.SelectMany(layer => Strokes(layer, shift, held, random)).ToList();
        float[] mix = Mix(recipe, strokes);
        Drive(mix, recipe.Drive);
        Echo(mix, Samples(recipe.Echo));
        if (recipe.Room > 0) AddRoom(mix, recipe.Room.Value, recipe.Loop > 0);
        return mix;
    }

    /// <summary>A layer sounds once, several times, or plays a little tune.</summary>
    private static IEnumerable<(int Start, float[] Samples)> Strokes(SoundLayer layer, double shift, double held, Random random)
    {
        string[]? tune = layer.Tune?.Split(' ');
        for (int i = 0; i < (tune?.Length ?? layer.Times); i++)
        {
            if (tune?[i] == ".") continue;
            double start = layer.At + layer.Every * (i + layer.Loose * random.NextDouble());
            double step = tune != null ? double.Parse(tune[i], CultureInfo.InvariantCulture) : layer.Step * i;
            double pitch = shift + step + layer.Scatter * (2 * random.NextDouble() - 1);
            double strength = Math.Pow(layer.Fade, i) * (1 - 0.7 * layer.Loose * random.NextDouble());
            yield return (Samples(start), Stroke(layer, pitch, held, strength, random));
        }
    }

    private static float[] Stroke(SoundLayer layer, double shift, double held, double strength, Random random)
    {
        int attack = Samples(layer.Attack);
        int hold = Samples(layer.Sustained ? Math.Max(held - layer.Attack, 0) : layer.Hold);
        var output = new float[attack + hold + Samples(layer.Decay)];

        double factor = Math.Pow(2, shift / 12);
        CourseWalk pitch = layer.Pitch.Glide(factor), level = layer.Level.Line();
        CourseWalk? vibrato = layer.Vibrato?.Line(), tremolo = layer.Tremolo?.Line();
        ITone tone = Tone(layer, random);
        SweptFilter[] filters = [.. Filters(layer, factor)];

        bool struck = layer.Attack + layer.Hold < 10; // what is struck fades fast at first, what is blown or spoken fades evenly
        for (int i = 0; i < output.Length; i++)
        {
            double seconds = (double)i / Rate;
            double hertz = pitch.Next();
            if (vibrato != null) hertz *= Math.Pow(2, vibrato.Next() * Math.Sin(Math.Tau * layer.VibratoRate * seconds) / 12);
            double sample = tone.Next(hertz);
            foreach (SweptFilter filter in filters)
                sample = filter.Next(sample);

            double rise = i < attack ? Math.Sin(Math.PI / 2 * i / attack) : 1;
            double left = i < attack + hold ? 1 : (double)(output.Length - i) / (output.Length - attack - hold);
            double fall = struck ? left * left * left * left : left * left;
            double shake = tremolo != null ? 1 - tremolo.Next() * (0.5 - 0.5 * Math.Cos(Math.Tau * layer.TremoloRate * seconds)) : 1;
            output[i] = (float)(sample * level.Next() * strength * rise * rise * fall * shake);
        }
        return output;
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

    private static float[] Mix(SoundRecipe recipe, List<(int Start, float[] Samples)> strokes)
    {
        int length = recipe.Loop > 0
            ? Samples(recipe.Loop)
            : strokes.Max(s => s.Start + s.Samples.Length) + Samples(recipe.Room > 0 ? RoomRings : 0) + Samples(4 * recipe.Echo);
        var mix = new float[length];
        foreach (var (start, samples) in strokes)
            for (int i = 0; i < samples.Length; i++)
                mix[(start + i) % length] += samples[i]; // what rings past the end of a loop is heard at its start
        return mix;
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
