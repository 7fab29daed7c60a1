using System.Numerics;

namespace Wubbix.Util;

public static partial class GameUtils
{
    public static Node? GetCanvas() => Canvas;

    public static Node? FindInCanvas(string name)
    {
        if (Canvas is null) FindInCanvasInit();
        return FindDeepChild(Canvas!, name);
    }

    public static Node? FindInCanvasGO(string name) => FindInCanvas(name);

    /// <summary>The scale of a node as seen from the canvas.</summary>
    public static Vector3 LossyScaleInCanvas(Node node) => LossyScaleBelow(Canvas, node);
}
