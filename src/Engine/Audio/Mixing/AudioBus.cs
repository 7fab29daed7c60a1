namespace Engine;

/// <summary>Sources that share a level, such as all effects.</summary>
public sealed class AudioBus
{
    private const float Silence = -80;
    private float masterVolume;

    /// <summary>In decibels: 0 leaves the sources as they are, -80 silences them.</summary>
    public float MasterVolume
    {
        get => masterVolume;
        set
        {
            masterVolume = value;
            Gain = value <= Silence ? 0 : MathF.Pow(10, value / 20);
        }
    }

    internal float Gain { get; private set; } = 1;
}
