using System.Numerics;

namespace Wubbix.Ui;

/// <summary>Shrinks its node on wide screens, by a named curve or evenly.</summary>
public sealed class SimpleFixByRatio : ResizerBase
{
    // Width by height from which a screen counts as wide, and that of the widest tablets. Wider windows have the same room from top to bottom.
    private const float WideRatio = 0.6f, WidestRatio = 0.75f;

    private Vector3 ownScale;
    private Vector2 ownSize;

    /// <summary>How much of the scale goes for each step of the ratio.</summary>
    public float Factor { get; init; } = 2;

    /// <summary>The node keeps its width on the screen while its content shrinks.</summary>
    public bool ModifySize { get; init; } = true;

    /// <summary>None to shrink evenly.</summary>
    public string Curve { get; init; } = "";

    public override void Fix()
    {
        float ratio = GameUtils.ScreenRatio;
        bool hasCurve = !string.IsNullOrWhiteSpace(Curve);
        float scale = hasCurve ? Curves.Interpolate(ratio, Curve, 1) : 1 - (Math.Clamp(ratio, WideRatio, WidestRatio) - WideRatio) * Factor;
        Node.LocalScale = new(ownScale.X * scale, ownScale.Y * scale, 1);
        if (!hasCurve && ModifySize && Node.Rect is { } rect) rect.SizeDelta = ownSize with { X = ownSize.X / scale };
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (ownScale, ownSize) = (Node.LocalScale, Node.Rect?.SizeDelta ?? default);
    }
}
