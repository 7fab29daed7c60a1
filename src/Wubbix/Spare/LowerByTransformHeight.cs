using System.Numerics;

namespace Wubbix.Ui;

/// <summary>Keeps edges that hang from the top below the credits panel, where that panel is shown.</summary>
public sealed class LowerByTransformHeight : Component
{
    // Anchors this high count as the parent's upper edge.
    private const float AtTop = 0.99f;

    private Vector2 origOffsetMin, origOffsetMax;

    public bool DontChangeIfInfo { get; init; }

    /// <summary>The first mode in which the credits panel is shown.</summary>
    public Economics.Mode InfoVisibleMode { get; init; }

    public void Fix()
    {
        var rect = Node.Rect!;
        var lowered = new Vector2(0, Economics.EconomicsMode < InfoVisibleMode || DontChangeIfInfo ? 0 : InfoPanel.Height);
        rect.OffsetMin = rect.AnchorMin.Y > AtTop ? origOffsetMin - lowered : origOffsetMin;
        rect.OffsetMax = rect.AnchorMax.Y > AtTop ? origOffsetMax - lowered : origOffsetMax;
    }

    protected override void OnCreate() => (origOffsetMin, origOffsetMax) = (Node.Rect!.OffsetMin, Node.Rect.OffsetMax);
    protected override void OnEnable() => Fix();
    protected override void OnStart() => Fix();
}
