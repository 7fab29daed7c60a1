using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Shows a part of the world, without perspective, on the screen or in a picture. Its node's place is the middle of the view.</summary>
public sealed class Camera : Component
{
    /// <summary>Scenery is so many times as wide as the screen is high; what a wider screen has at its sides stays empty.</summary>
    private const float WidestView = 1.82f;

    /// <summary>Half the height of the view in world units.</summary>
    public float Size { get; set; } = 5;

    /// <summary>Cameras draw from the lowest to the highest, each over the last.</summary>
    public float Depth { get; set; }

    public Layer Layers { get; set; } = Layer.All;

    /// <summary>Fills the view first; none draws over what is there.</summary>
    public SKColor? Background { get; set; }

    /// <summary>Nothing of lower cameras can be seen behind what this one shows, so they needn't draw.</summary>
    public bool HidesOthers { get; set; }

    /// <summary>Those that it hides draw their first pictures all the same, a few in each frame, because they take longer than others.</summary>
    public bool WarmsOthers { get; set; }

    /// <summary>The last frame didn't get through all of them.</summary>
    public bool AreOthersCold { get; internal set; }

    /// <summary>The part of the screen that it fills, 0..1 from the lower left.</summary>
    public (float X, float Y, float Width, float Height) Viewport
    {
        get
        {
            float width = MathF.Min(1, WidestView * Stage.Screen.Height / Stage.Screen.Width);
            return ((1 - width) / 2, 0, width, 1);
        }
    }

    /// <summary>Left out of the screen: it only takes pictures when asked.</summary>
    public bool IsPictureOnly { get; set; }

    /// <summary>The camera whose view the scripts of the current scene mean.</summary>
    public bool IsMain { get; set; }

    public static Camera? Main
    {
        get
        {
            Camera? main = null;
            foreach (var camera in Stage.Current.Cameras)
                if (camera.IsMain) main = camera;
            return main;
        }
    }

    public Vector2 PixelSize => new(Stage.Screen.Width * Viewport.Width, Stage.Screen.Height * Viewport.Height);

    /// <summary>Width and height of the view in world units.</summary>
    public Vector2 WorldSize => new(2 * Size * PixelSize.X / PixelSize.Y, 2 * Size);

    public Vector2 ToScreen(Vector3 world)
    {
        var at = Vector3.Transform(world, OnScreen);
        return new(at.X, at.Y);
    }

    /// <summary>The point of a node's own plane under a point of the screen, as the node sees it.</summary>
    public Vector2 ToNode(Vector2 screen, Node node) => Picker.TryLocate(node, screen, OnScreen, out var point) ? point : default;

    /// <summary>Whether a point of the screen belongs to this camera's part of it.</summary>
    public bool Covers(Vector2 screen)
    {
        var share = screen / Stage.Screen.Size - new Vector2(Viewport.X, Viewport.Y);
        return share.X >= 0 && share.Y >= 0 && share.X <= Viewport.Width && share.Y <= Viewport.Height;
    }

    /// <summary>The point of the world under a point of the screen, at a distance in front of the camera.</summary>
    public Vector3 ToWorld(Vector2 screen, float distance)
    {
        var pixels = PixelSize;
        float x = screen.X - Viewport.X * Stage.Screen.Width - pixels.X / 2;
        float y = screen.Y - Viewport.Y * Stage.Screen.Height - pixels.Y / 2;
        float unit = 2 * Size / pixels.Y;
        return Vector3.Transform(new(x * unit, y * unit, distance), Rigid);
    }

    /// <summary>The point under a point of the screen, on the plane z of the world.</summary>
    public Vector3 ToPlane(Vector2 screen, float z = 0)
    {
        var at = ToWorld(screen, 0);
        return at with { Z = z };
    }

    /// <summary>From the world to pixels of the screen, counted from the lower left.</summary>
    internal Matrix4x4 OnScreen
    {
        get
        {
            var pixels = PixelSize;
            return ViewTo(pixels) * Matrix4x4.CreateScale(1, -1, 1)
                * Matrix4x4.CreateTranslation(Viewport.X * Stage.Screen.Width, pixels.Y + Viewport.Y * Stage.Screen.Height, 0);
        }
    }

    /// <summary>From the world to pixels of a picture, y down.</summary>
    internal Matrix4x4 ViewTo(Vector2 pixels)
    {
        Matrix4x4.Invert(Rigid, out var inward);
        float scale = pixels.Y / (2 * Size);
        return inward * Matrix4x4.CreateScale(scale, -scale, 1) * Matrix4x4.CreateTranslation(pixels.X / 2, pixels.Y / 2, 0);
    }

    private Matrix4x4 Rigid
    {
        get
        {
            // The scale of a camera's node says nothing about its view.
            Matrix4x4.Decompose(Node.World, out _, out var rotation, out var place);
            return Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(place);
        }
    }

    protected override void OnEnable() => Stage.Cameras.Add(this);
    protected override void OnDisable() => Stage.Cameras.Remove(this);
}
