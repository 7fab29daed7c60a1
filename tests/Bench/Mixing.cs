namespace Bench;

/// <summary>What a second of 32 sounds at once costs the sound card's thread.</summary>
internal static class Mixing
{
    public static void Measure()
    {
        var mixer = new Mixer();
        var noise = new SoundClip("noise", new float[Synth.Rate], channels: 2, Synth.Rate);
        for (int i = 0; i < 32; i++)
            new AudioSource(mixer) { Clip = noise, Loop = true, Pitch = 0.9f + i * 0.01f }.Play();
        var second = new float[2 * Synth.Rate];
        Figure.Print("mix-32-sounds-for-1-s", Figure.MedianMilliseconds(50, () => mixer.Mix(second)), "ms");
    }
}
