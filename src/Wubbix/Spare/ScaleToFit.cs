/*
 * Scales the node by the tighter of the two ratios of parent size to design size, on enabling and
 * again in a late update that finds the parent's size changed.
 */
using System.Numerics;

namespace Wubbix.Ui;

/// <summary>Shrinks its node until a design of fixed size fits into the parent.</summary>
public sealed class ScaleToFit : Component, ILateUpdated
{
    private Vector2 lastParentSize = new(float.NegativeInfinity);

    public float DesignWidth { get; init; } = 600;
    public float DesignHeight { get; init; } = 1300;
    public float MaxScale { get; init; } = 1;

    public void Fit()
    {
        if (Node.Parent?.Rect?.Size is not { X: > 0, Y: > 0 } size) return;
        lastParentSize = size;
        // A parent of 300 by 1300 gives .5 by width and 1 by height, so the default design is
        // halved.
        Node.Scale = MathF.Min(MaxScale, MathF.Min(size.X / DesignWidth, size.Y / DesignHeight));
    }

    public void LateUpdate()
    {
        if (Node.Parent?.Rect?.Size is { } size && size != lastParentSize) Fit();
    }

    protected override void OnEnable() => Fit();
}
