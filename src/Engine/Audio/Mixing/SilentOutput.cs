namespace Engine;

/// <summary>Nobody listens, yet every sound takes its time.</summary>
public sealed class SilentOutput(Mixer mixer) : IAudioOutput
{
    public void Step(double seconds) => mixer.Skip(seconds);

    public void Dispose() { }
}
