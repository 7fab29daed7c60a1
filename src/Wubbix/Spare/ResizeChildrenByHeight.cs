using System.Numerics;

namespace Wubbix.Ui;

/// <summary>Keeps all children squares as high as their parent.</summary>
public sealed class ResizeChildrenByHeight : Component, IUpdated
{
    private Vector2 lastSize;

    /// <summary>0 for none.</summary>
    public float MaxSize { get; init; }

    public void Update()
    {
        var size = Node.Rect!.Size;
        if (size == lastSize) return;
        lastSize = size;
        float side = MaxSize != 0 && MaxSize < size.Y ? MaxSize : size.Y;
        foreach (var child in Node.Children) child.Rect!.SizeDelta = new(side, side);
    }
}
