using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>What components draw with: the canvas, placed at the node, and the opacity that applies there.</summary>
public sealed class Painter
{
    private Matrix4x4 view = Matrix4x4.Identity;

    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>0..1, already multiplied through all groups around the node.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Pixels of the target for one unit of the node that is being drawn.</summary>
    public float PixelScale { get; private set; } = 1;

    internal void Begin(SKCanvas canvas, Matrix4x4 cameraView)
    {
        Canvas = canvas;
        view = cameraView;
        Opacity = 1;
    }

    internal void PlaceAt(Node node)
    {
        var m = node.World * view;
        // The node's y goes up, the drawing's goes down.
        Canvas.SetMatrix(new SKMatrix(m.M11, -m.M21, m.M41, m.M12, -m.M22, m.M42, 0, 0, 1));
        PixelScale = MathF.Sqrt(m.M21 * m.M21 + m.M22 * m.M22);
    }
}
