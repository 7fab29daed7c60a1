/*
 * Keeps one canvas node in the stage's SearchMemory and searches below it by name. Searches pass
 * through GetCanvas, which looks up "Canvas" when no node is remembered or the remembered one is
 * gone. SetCanvas can point all later searches at another node.
 */
using System.Numerics;

namespace Wubbix.Util;

/// <summary>Looks up parts of the canvas that all scenes share; which one that is changes while the game starts.</summary>
public static class CanvasUtils
{
    private static Node? Canvas
    {
        get => Stage.Current.One<SearchMemory>().SharedCanvas is { IsGone: false } canvas ? canvas : null;
        set => Stage.Current.One<SearchMemory>().SharedCanvas = value;
    }

    public static void SetCanvas(string objectName)
    {
        Log.Message("Initializing CanvasUtils");
        // A miss is only logged, and the canvas remembered so far stays.
        if (Stage.Current.Scenes.Find(objectName) is { } found) Canvas = found;
        else Log.Error("CanvasUtils Couldn't find object: " + objectName);
    }

    public static void Init()
    {
        if (Canvas is null) SetCanvas("Canvas");
    }

    public static Node? GetCanvas()
    {
        Init();
        return Canvas;
    }

    public static Node? FindInCanvas(string targetName) => GetCanvas() is { } canvas ? EntityUtils.GetDeepChild(canvas, targetName) : null;

    public static Node FindEntityInCanvas(string targetName) =>
        FindInCanvas(targetName) ?? throw new InvalidOperationException($"Missing child '{targetName}' in '{Canvas?.Name}'");

    /// <summary>
    /// Uses the remembered canvas without looking one up; with none, the scales of all ancestors
    /// are multiplied in.
    /// </summary>
    public static Vector3 LossyScaleInCanvas(Node? node) => GameUtils.LossyScaleBelow(Canvas, node);
}
