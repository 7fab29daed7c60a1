using System.Numerics;

namespace Wubbix.Util;

/// <summary>Looks up parts of the main canvas, the active node named "Canvas".</summary>
public static partial class GameUtils
{
    private static Node? Canvas
    {
        get => Stage.Current.One<SearchMemory>().GameCanvas is { IsGone: false } canvas ? canvas : null;
        set => Stage.Current.One<SearchMemory>().GameCanvas = value;
    }

    public static Node? GetCanvas() => Canvas;

    public static void FindInCanvasInit() =>
        Canvas = Stage.Current.Scenes.Find("Canvas") ?? throw new InvalidOperationException("No active canvas named 'Canvas' is loaded.");

    public static Node? FindInCanvas(string name)
    {
        if (Canvas is null) FindInCanvasInit();
        return FindDeepChild(Canvas!, name);
    }

    public static Node? FindInCanvasGO(string name) => FindInCanvas(name);

    /// <summary>The scale of a node as seen from the canvas.</summary>
    public static Vector3 LossyScaleInCanvas(Node node) => LossyScaleBelow(Canvas, node);

    internal static Vector3 LossyScaleBelow(Node? top, Node? node)
    {
        var scale = Vector3.One;
        for (; node is not null && node != top; node = node.Parent) scale *= node.LocalScale;
        return scale;
    }
}
