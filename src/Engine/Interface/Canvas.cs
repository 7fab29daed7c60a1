using System.Numerics;

namespace Engine;

/// <summary>
/// Lays an interface over a camera's whole view. The board of 600 x 1300 always fits;
/// a screen of another shape adds room at the sides or above and below.
/// </summary>
public sealed class Canvas : Component, IUpdated, ILateUpdated
{
    public const float BoardWidth = 600, BoardHeight = 1300;

    /// <summary>Distance in front of the camera.</summary>
    private const float PlaneDistance = 10;

    /// <summary>For canvases that have a camera of their own: all that such a camera shows.</summary>
    public static readonly Layer Apart = Layer.Named("Apart");

    /// <summary>All other canvases: photos of the world leave it out.</summary>
    public static readonly Layer Interface = Layer.Named("Interface");

    /// <summary>The only one that shows it. None takes the main camera.</summary>
    public Camera? Camera { get; set; }

    /// <summary>Shows everything larger than the board says, on screens where that helps.</summary>
    public float Zoom { get; set; } = 1;

    /// <summary>The canvas's units for one pixel of the screen.</summary>
    public float UnitsPerPixel { get; private set; } = 1;

    /// <summary>The camera that it lies in front of; none before there is any.</summary>
    public Camera? View => (Camera ?? Camera.Main) is { IsGone: false } camera ? camera : null;

    public Vector2 ToScreen(Vector3 world) => View?.ToScreen(world) ?? default;

    /// <summary>The point of the world where the canvas shows a point of the screen. To place a piece over something that another camera sees, ask that one for the point of the screen.</summary>
    public Vector3 FromScreen(Vector2 screen) => View?.ToWorld(screen, PlaneDistance) ?? default;

    /// <summary>The point of the world where the canvas lies over a node, as the player sees both.</summary>
    /// <param name="seenBy">The camera that shows the node, when it isn't that of its own canvas.</param>
    public Vector3 Over(Node node, Camera? seenBy = null) =>
        FromScreen((seenBy ?? node.GetInParents<Canvas>()?.View ?? Camera.Main)?.ToScreen(node.Position) ?? default);

    /// <summary>A node that carries a canvas; add the interface to it.</summary>
    public static Node Build(string name, Camera? camera = null, int order = 0)
    {
        var node = new Node(name, Rect.Centre(BoardWidth, BoardHeight)) { new Canvas { Camera = camera } };
        (node.Order, node.Layer) = (order, Interface);
        return node;
    }

    /// <summary>A canvas with a camera of its own, far from the world and drawn over it: what covers the whole screen. Destroy its parent to be rid of both.</summary>
    /// <param name="depth">Higher ones cover lower ones.</param>
    /// <param name="hidesOthers">It covers all of them, so they needn't be drawn.</param>
    public static Node BuildApart(string name, float depth, bool hidesOthers = true)
    {
        const float Far = 1000, ViewHeight = 20;
        var camera = new Camera { Depth = depth, Layers = Apart, HidesOthers = hidesOthers };
        var canvas = Build(name, camera);
        canvas.Layer = Apart;
        _ = new Node(name + "Camera", 0, Far + ViewHeight * depth, -10) { camera, canvas };
        return canvas;
    }

    internal static bool IsForAnother(Node node, Camera camera)
    {
        var components = node.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Canvas { Camera: { } own } && own != camera) return true;
        return false;
    }

    /// <summary>The window may change meanwhile.</summary>
    protected override bool IgnoresHold => true;

    protected override void OnEnable() => Fit();
    public void Update() => Fit();

    /// <summary>The camera may have moved meanwhile.</summary>
    public void LateUpdate() => Fit();

    /// <summary>Fits the canvas to the camera now, for code that can't wait for the next frame.</summary>
    public void Fit()
    {
        if (View is not { } camera) return;
        var pixels = camera.PixelSize;
        float unit = MathF.Min(pixels.X / BoardWidth, pixels.Y / BoardHeight) * Zoom;
        if (unit <= 0) return;
        UnitsPerPixel = 1 / unit;
        Node.Rect!.SizeDelta = pixels / unit;
        Node.Scale = camera.WorldSize.Y / (pixels.Y / unit);
        Node.Position = camera.Node.ToWorld(new(0, 0, PlaneDistance));
    }
}
