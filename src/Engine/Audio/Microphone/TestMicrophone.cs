namespace Engine;

/// <summary>A microphone that hears what a test or a demonstration feeds it.</summary>
public sealed class TestMicrophone : IMicrophone
{
    private LoopRecording? recording;

    /// <summary>Empty: no microphone is plugged in.</summary>
    public IReadOnlyList<string> Devices { get; set; } = ["Test microphone"];
    public bool IsAllowed { get; set; } = true;

    public bool IsRecording => recording != null;
    public int Position => recording?.Position ?? 0;

    public Task<bool> AskPermission() => Task.FromResult(IsAllowed);

    public Task<SoundClip?> Start(string device, int seconds, int rate)
    {
        recording = IsAllowed && Devices.Contains(device) ? new LoopRecording(seconds, rate) : null;
        return Task.FromResult(recording?.Clip);
    }

    public void Hear(ReadOnlySpan<float> samples) => recording?.Write(SoundClip.ToShorts(samples));

    public void End() => recording = null;

    public void Dispose() => End();
}
