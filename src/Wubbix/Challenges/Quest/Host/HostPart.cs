namespace Wubbix.Challenges;

/// <summary>A piece of the host that moves by itself.</summary>
/// <param name="Picture">All pieces share one page.</param>
/// <param name="X">What it turns about, on the page.</param>
/// <param name="Swing">Degrees to each side.</param>
/// <param name="Rate">Swings a second.</param>
/// <param name="Phase">Where it is in its swing when others are in the middle, in turns.</param>
internal sealed record HostPart(string Picture, float X = 0, float Y = 0, float Swing = 0, float Rate = 0, float Phase = 0)
{
    /// <summary>Seconds from one blink or tear to the next; 0 for what is always there.</summary>
    public float Every { get; init; }

    /// <summary>How long a blink or a tear is seen.</summary>
    public float Lasts { get; init; }

    /// <summary>How far it runs down meanwhile.</summary>
    public float Falls { get; init; }
}
