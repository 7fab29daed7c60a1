/*
 * Turns the library's effects and music into 16-bit WAV files and prints a table row with length,
 * loudness and peak for each. The public Write picks the clips by name; the private one reads a
 * clip's samples once and uses them for both the row and the file.
 */
using System.Globalization;

namespace Bench;

/// <summary>Writes sounds and music as WAV files and prints their measures, for whoever changes a recipe.</summary>
internal static class SoundSheet
{
    public static void Write(string folder, string[] names)
    {
        Directory.CreateDirectory(folder);
        var library = SoundLibrary.Open(AssetFolder.Beside(AppContext.BaseDirectory));
        Console.WriteLine($"{"name",-24}{"seconds",8}{"LUFS",8}{"peak dB",9}");
        // Asked for "pop", this takes "pop" and "pop_2" but not "popup".
        foreach (var sound in library.Sounds.Where(sound => IsWanted(sound.Name, names)))
            Write(folder, sound.Name, library.Effect(sound.Name)!);
        foreach (string id in library.MusicIds)
        {
            string name = id == "" ? "home" : id;
            if (IsWanted(name, names)) Write(folder, name, library.Music(id)!);
        }
    }

    /// <summary>Without names everything; a name stands for its variants too.</summary>
    private static bool IsWanted(string name, string[] names) =>
        names.Length == 0 || names.Any(wanted => name == wanted || name.StartsWith(wanted + "_", StringComparison.Ordinal));

    private static void Write(string folder, string name, SoundClip clip)
    {
        clip.Load();
        // A frame holds one sample for each channel, so a stereo clip needs twice as many samples
        // as frames.
        var samples = new float[clip.Frames * clip.Channels];
        clip.Read(0, samples);
        // Full scale is 0 dB and half of it about -6; the tiny addend keeps silence at -180
        // instead of minus infinity.
        double peak = 20 * Math.Log10(samples.Max(Math.Abs) + 1e-9);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{name,-24}{clip.Seconds,8:0.00}{Mastering.Loudness(samples, clip.Channels),8:0.0}{peak,9:0.0}"));
        WriteWave(Path.Combine(folder, name + ".wav"), samples, clip);
    }

    private static void WriteWave(string path, float[] samples, SoundClip clip)
    {
        const int SampleBytes = sizeof(short);
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        // The size leaves out the first 8 bytes of the 44-byte header, hence 36 plus the data.
        file.Write(36 + samples.Length * SampleBytes);
        file.Write("WAVEfmt "u8);
        file.Write(16); // bytes of the format that follows
        // 1 means plain PCM.
        file.Write((short)1);
        file.Write((short)clip.Channels);
        file.Write(clip.Rate);
        // Bytes a second, followed by the bytes of one frame and the bits of one sample; all three
        // must agree with the samples written below.
        file.Write(clip.Rate * clip.Channels * SampleBytes);
        file.Write((short)(clip.Channels * SampleBytes));
        file.Write((short)(8 * SampleBytes));
        file.Write("data"u8);
        file.Write(samples.Length * SampleBytes);
        foreach (float sample in samples)
            file.Write((short)MathF.Round(sample * 32767));
    }
}
