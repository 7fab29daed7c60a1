namespace Engine;

/// <summary>How a piece gives way under a finger and springs back.</summary>
internal sealed class PressMotion(Node node)
{
    private const float PressedScale = .94f, OvershootScale = 1.05f, PressTime = .06f, ReleaseTime = .18f, RiseTime = .07f;

    private readonly Mover width = new(RestingValue.Of(node, Channel.ScaleX)!), height = new(RestingValue.Of(node, Channel.ScaleY)!);
    private bool isHeld, isRising;
    private float time, from = 1;

    /// <summary>What the node's own scale is multiplied by now.</summary>
    public float Scale { get; private set; } = 1;

    public void Hold(bool held)
    {
        isHeld = held;
        if (held) Begin(rising: false);
    }

    public void Update(float seconds)
    {
        if (Scale == 1 && !isHeld && !isRising) return;
        time += seconds;
        // However short the tap, the piece is seen going down first.
        if (!isRising && !isHeld && time >= PressTime) Begin(rising: true);
        Apply(isRising ? Rising() : float.Lerp(from, PressedScale, Math.Min(time / PressTime, 1)));
    }

    /// <summary>Leaves the node as it was before.</summary>
    public void Reset()
    {
        (isHeld, isRising) = (false, false);
        Apply(1);
    }

    private void Begin(bool rising) => (isRising, time, from) = (rising, 0, Scale);

    private float Rising()
    {
        if (time < RiseTime) return float.Lerp(from, OvershootScale, time / RiseTime);
        float settled = Math.Min((time - RiseTime) / (ReleaseTime - RiseTime), 1);
        isRising = settled < 1;
        return isRising ? float.Lerp(OvershootScale, 1, settled * (2 - settled)) : 1;
    }

    private void Apply(float scale)
    {
        Scale = scale;
        width.Show(scale);
        height.Show(scale);
    }
}
