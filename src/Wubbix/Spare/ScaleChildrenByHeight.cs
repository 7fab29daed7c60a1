using System.Numerics;

namespace Wubbix.Ui;

/// <summary>Scales all children until they are as high as their parent.</summary>
public sealed class ScaleChildrenByHeight : Component, IUpdated
{
    private Vector2 lastSize;

    public void Update()
    {
        var size = Node.Rect!.Size;
        if (size == lastSize) return;
        lastSize = size;
        foreach (var child in Node.Children)
            if (child.Rect is { Height: > 0 } rect) child.Scale = size.Y / rect.Height;
    }
}
