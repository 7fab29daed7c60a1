namespace Engine;

/// <summary>Where the mix goes.</summary>
public interface IAudioOutput : IDisposable
{
    /// <summary>Once a frame; an output without a clock of its own lets the mixer's time pass here.</summary>
    void Step(double seconds);
}
