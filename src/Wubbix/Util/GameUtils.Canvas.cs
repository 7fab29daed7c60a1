/*
 * Remembers the main canvas in SearchMemory, separately from the one CanvasUtils keeps, and
 * multiplies scales up a node's line of parents.
 */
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

    public static void FindInCanvasInit() =>
        Canvas = Stage.Current.Scenes.Find("Canvas") ?? throw new InvalidOperationException("No active canvas named 'Canvas' is loaded.");

    /// <summary>
    /// The top's own scale is left out: a node of scale 2 in a parent of 0.5 below it gives 1. If
    /// the top isn't met, the walk ends at the root.
    /// </summary>
    internal static Vector3 LossyScaleBelow(Node? top, Node? node)
    {
        var scale = Vector3.One;
        for (; node is not null && node != top; node = node.Parent) scale *= node.LocalScale;
        return scale;
    }
}
