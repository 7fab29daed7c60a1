/*
 * Opens a stereo float stream on the default playback device and lets SDL pull the mix through it.
 * Open builds the card and Start gives SDL a handle to it; from then on SDL calls Fill, which
 * finds the card by that handle and asks the mixer for samples. The mixer's clock thus runs with
 * SDL's demand, and Step has nothing to add.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Plays the mix on the default sound card, following the player when another one is chosen.</summary>
public sealed unsafe class SoundCard : IAudioOutput
{
    private readonly Mixer mixer;
    private readonly float[] buffer = new float[4096];
    /// <summary>
    /// Keeps the card alive while SDL holds only a number for it, and tells Dispose whether there
    /// is still anything to release.
    /// </summary>
    private GCHandle self;
    private SDL_AudioStream* stream;

    private SoundCard(Mixer mixer)
    {
        this.mixer = mixer;
        self = GCHandle.Alloc(this);
    }

    /// <summary>The sound card, or silence when there is none.</summary>
    public static IAudioOutput Open(Mixer mixer)
    {
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var card = new SoundCard(mixer);
            if (card.Start()) return card;
            card.Dispose();
        }
        Log.Warning($"The game stays silent, for no sound card could be opened: {SDL_GetError()}");
        return new SilentOutput(mixer);
    }

    public void Step(double seconds) { }

    public void Dispose()
    {
        if (!self.IsAllocated) return;
        // The stream goes before the handle, because Fill looks the card up through it.
        if (stream != null) SDL_DestroyAudioStream(stream); // waits for a call of Fill that is under way
        stream = null;
        self.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private bool Start()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Synth.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
        return stream != null && SDL_ResumeAudioStreamDevice(stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(IntPtr owner, SDL_AudioStream* stream, int missing, int total)
    {
        var card = (SoundCard)GCHandle.FromIntPtr(owner).Target!;
        while (missing > 0)
        {
            // SDL counts bytes and the buffer holds 16384 of them, so a request for 20000 is
            // served as 16384 and then 3616.
            int bytes = Math.Min(missing, card.buffer.Length * sizeof(float));
            card.mixer.Mix(card.buffer.AsSpan(0, bytes / sizeof(float)));
            fixed (float* samples = card.buffer)
                SDL_PutAudioStreamData(stream, (IntPtr)samples, bytes);
            missing -= bytes;
        }
    }
}
