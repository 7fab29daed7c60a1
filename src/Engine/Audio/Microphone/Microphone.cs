/*
 * Records from an SDL device into a LoopRecording. Start opens the device on another thread, sets
 * it going and hands out the clip. SDL then gathers the sound in its stream, and only reading
 * Position moves it into the clip, so a caller must read Position to get fresh samples. End drops
 * both stream and recording.
 */
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The microphones of the computer. What was heard is fetched whenever someone asks how far the recording is.</summary>
public sealed class Microphone : IMicrophone
{
    private readonly short[] buffer = new short[4096];
    private readonly bool isReady = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    private IntPtr stream;
    private LoopRecording? recording;
    /// <summary>
    /// Raised by each End, and so by each Start, to tell a Start still waiting for its device that
    /// it is outdated.
    /// </summary>
    private int starts;

    public IReadOnlyList<string> Devices => isReady ? [.. Find().Select(static device => device.Name)] : [];

    public int Position
    {
        get
        {
            Fetch();
            return recording?.Position ?? 0;
        }
    }

    /// <summary>A desktop asks by itself when the device is opened, or never.</summary>
    public Task<bool> AskPermission() => Task.FromResult(true);

    public async Task<SoundClip?> Start(string device, int seconds, int rate)
    {
        End();
        // Noted after End has raised it: if this is 1 and another Start makes it 2 during the
        // opening, this call closes its own stream and returns null.
        int start = starts;
        IntPtr opened = await Task.Run(() => Open(device, rate)); // some drivers take their time
        if (opened == 0)
        {
            Log.Warning($"The microphone {device} can't be used: {SDL_GetError()}");
            return null;
        }
        if (start != starts) // ended or started anew in the meantime
        {
            Close(opened);
            return null;
        }
        Hear(opened);
        stream = opened;
        recording = new LoopRecording(seconds, rate);
        return recording.Clip;
    }

    public void End()
    {
        starts++;
        recording = null;
        if (stream != 0) Close(stream);
        stream = 0;
    }

    public void Dispose()
    {
        // The stream has to be destroyed before its subsystem is shut down.
        End();
        if (isReady) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>
    /// The default device comes first and may share a name with a later one; Open takes the first
    /// match.
    /// </summary>
    private static List<(string Name, SDL_AudioDeviceID Id)> Find()
    {
        using var devices = SDL_GetAudioRecordingDevices();
        if (devices is not { Count: > 0 }) return [];
        var found = new List<(string, SDL_AudioDeviceID)> { Named(SDL_AUDIO_DEVICE_DEFAULT_RECORDING) };
        for (int i = 0; i < devices.Count; i++) found.Add(Named(devices[i]));
        return found;

        static (string, SDL_AudioDeviceID) Named(SDL_AudioDeviceID id) => (SDL_GetAudioDeviceName(id) ?? "", id);
    }

    /// <summary>It hears nothing yet, so that nobody is recorded who no longer waits for it.</summary>
    private static unsafe IntPtr Open(string device, int rate)
    {
        // SDL converts whatever the device delivers to this format, so Fetch can pass the samples
        // on unchanged.
        var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = 1, freq = rate };
        foreach (var (name, id) in Find())
            if (name == device) return (IntPtr)SDL_OpenAudioDeviceStream(id, &format, null, 0);
        return 0;
    }

    private static unsafe void Hear(IntPtr stream) => SDL_ResumeAudioStreamDevice((SDL_AudioStream*)stream);

    private static unsafe void Close(IntPtr stream) => SDL_DestroyAudioStream((SDL_AudioStream*)stream);

    private unsafe void Fetch()
    {
        // Empties the stream in helpings of up to 4096 samples, until SDL reports 0 bytes or a
        // negative number for an error.
        if (stream == 0 || recording == null) return;
        fixed (short* start = buffer)
            while (SDL_GetAudioStreamData((SDL_AudioStream*)stream, (IntPtr)start, buffer.Length * sizeof(short)) is > 0 and int bytes)
                recording.Write(buffer.AsSpan(0, bytes / sizeof(short)));
    }
}
