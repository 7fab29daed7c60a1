namespace Engine;

/// <summary>Nobody listens, yet every sound takes its time.</summary>
public sealed class SilentOutput : IAudioOutput
{
    private readonly Mixer mixer;

    public SilentOutput(Mixer mixer)
    {
        this.mixer = mixer;
        mixer.IsHeard = false;
    }

    public void Step(double seconds) => mixer.Skip(seconds);

    public void Dispose() { }
}
