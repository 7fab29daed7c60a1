using System.Numerics;
using SkiaSharp;

namespace Wubbix.Look;

/// <summary>A piece of the face that rides on the jelly by itself, and the parts of the drawing that go with it.</summary>
public sealed class FaceRider(Node node, Vector2 rest)
{
    public Node Node => node;

    /// <summary>How far the jelly has carried it, y up.</summary>
    public Vector2 Drift
    {
        get => new(node.LocalPosition.X - rest.X, node.LocalPosition.Y + rest.Y);
        set => node.LocalPosition = new(rest.X + value.X, value.Y - rest.Y, node.LocalPosition.Z);
    }

    /// <summary>What the jelly does to the drawing here.</summary>
    public SKMatrix Jelly =>
        SKMatrix.CreateTranslation(node.LocalPosition.X, -node.LocalPosition.Y)
            .PreConcat(SKMatrix.CreateRotationDegrees(-node.Angle))
            .PreConcat(SKMatrix.CreateTranslation(-rest.X, -rest.Y));

    /// <summary>A point of the drawing as a place on this node.</summary>
    public Vector3 Within(SKPoint point) => new(point.X - rest.X, rest.Y - point.Y, 0);
}
