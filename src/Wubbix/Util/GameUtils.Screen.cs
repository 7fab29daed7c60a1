using System.Numerics;

namespace Wubbix.Util;

/// <summary>The screen, and points of the world on it.</summary>
public static partial class GameUtils
{
    public static int ScreenWidth => ScreenUtils.ScreenWidth;
    public static int ScreenHeight => ScreenUtils.ScreenHeight;
    public static float GetDeviceAspectRatio() => ScreenUtils.GetAspectRatio();
    public static bool IsDeviceTabletAspectRatio() => ScreenUtils.IsDeviceTabletAspectRatio();
    public static float ScreenDPI => ScreenUtils.GetScreenDPI();

    /// <summary>Width by height of what the main camera shows.</summary>
    public static float ScreenRatio => Camera.Main is { } camera ? camera.PixelSize.X / camera.PixelSize.Y : GetDeviceAspectRatio();

    public static float InchesToScreenPoints(float inches) =>
        inches * (ScreenUtils.IsSensible(Stage.Current.Screen.Dpi) ? Stage.Current.Screen.Dpi : 10);

    public static bool IsWorldVectorInScreen(Vector3 point)
    {
        var at = InView(MainCamera, point);
        return at.X is >= 0 and <= 1 && at.Y is >= 0 and <= 1;
    }

    public static bool IsWorldVectorOverGUI(Vector3 point) =>
        Stage.Current.Fingers.IsOverInterface?.Invoke(MainCamera.ToScreen(point)) ?? false;

    /// <summary>How far a movement on the screen goes in the world.</summary>
    public static Vector3 ScreenDeltaToWorld(Vector2 delta, Camera? camera = null)
    {
        camera ??= Camera.Main;
        return camera is null ? Vector3.Zero : new Vector3(delta * camera.WorldSize / camera.PixelSize, 0);
    }

    /// <summary>Anchors an interface node where a point of the world is seen.</summary>
    public static void PositionRectTransform(Rect rect, Vector3 point, Camera camera)
    {
        var (x, y, width, height) = camera.Viewport;
        rect.AnchorMin = rect.AnchorMax = new Vector2(x, y) + InView(camera, point) * new Vector2(width, height);
    }

    private static Camera MainCamera => Camera.Main ?? throw new InvalidOperationException("No main camera is active.");

    /// <summary>Where a camera sees a point, 0..1 from the lower left of its view.</summary>
    private static Vector2 InView(Camera camera, Vector3 point)
    {
        var corner = new Vector2(camera.Viewport.X, camera.Viewport.Y) * Stage.Current.Screen.Size;
        return (camera.ToScreen(point) - corner) / camera.PixelSize;
    }
}
