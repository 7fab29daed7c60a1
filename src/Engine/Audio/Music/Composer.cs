namespace Engine;

/// <summary>Turns a score into stereo samples.</summary>
internal sealed class Composer(IReadOnlyDictionary<string, Instrument> instruments)
{
    private const double Loudness = -31; // LUFS: some 9 dB below the effects
    private const double LastNoteRings = 2; // seconds

    /// <summary>Frames that the rendered score will have at most; exactly so many when it loops.</summary>
    public static int Length(Score score) => (int)((score.Seconds + (score.Loops ? 0 : LastNoteRings)) * Synth.Rate);

    public float[] Render(Score score)
    {
        int length = Length(score);
        var mix = new float[length * 2];
        var send = new float[length]; // what goes into the room
        var random = new Random(1);
        var made = new Dictionary<(string, int, int, int), float[]>();
        foreach (PlayedNote note in ScoreReader.Read(score))
        {
            float[] samples = Samples(note, random, made);
            double strength = note.Musician.Level * note.Strength * (0.92 + 0.16 * random.NextDouble());
            int start = (int)((note.Start + 0.006 * random.NextDouble()) * Synth.Rate); // nobody plays like a clock
            Add(samples, start, strength, note.Musician, mix, send);
        }
        AddRoom(mix, send, score.Loops);
        return Mastering.Finish(mix, Loudness + score.Louder, score.Loops, channels: 2);
    }

    private float[] Samples(PlayedNote note, Random random, Dictionary<(string, int, int, int), float[]> made)
    {
        string plays = note.Musician.Plays;
        int pitch = note.Pitch + 12 * note.Musician.Octave;
        int held = 50 * (int)(note.Seconds * 20); // ms, coarse enough that notes can be used again
        int take = note.IsDrum ? random.Next(3) : 0; // no drummer hits alike twice
        if (made.TryGetValue((plays, pitch, held, take), out float[]? samples)) return samples;

        Instrument instrument = instruments[plays];
        int shift = note.IsDrum ? 0 : pitch - Note.Parse(instrument.At);
        return made[(plays, pitch, held, take)] = Synth.Render(new SoundRecipe { Layers = instrument.Layers }, take, shift, held);
    }

    private static void Add(float[] samples, int start, double strength, Musician musician, float[] mix, float[] send)
    {
        float left = (float)(strength * Math.Cos(Math.PI / 4 * (1 + musician.Pan)));
        float right = (float)(strength * Math.Sin(Math.PI / 4 * (1 + musician.Pan)));
        float room = (float)(strength * musician.Room);
        int at = start % send.Length;
        foreach (float sample in samples)
        {
            mix[2 * at] += left * sample;
            mix[2 * at + 1] += right * sample;
            send[at] += room * sample;
            if (++at == send.Length) at = 0; // the last notes of a loop ring into its start
        }
    }

    private static void AddRoom(float[] mix, float[] send, bool loops)
    {
        var room = new EchoRoom(seconds: 1.1, size: 2);
        for (int i = loops ? send.Length - Synth.Rate : send.Length; i < send.Length; i++)
            room.Next(send[i]); // the end of a loop still rings in its start
        for (int i = 0; i < send.Length; i++)
        {
            var (left, right) = room.Next(send[i]);
            mix[2 * i] += (float)left;
            mix[2 * i + 1] += (float)right;
        }
    }
}
