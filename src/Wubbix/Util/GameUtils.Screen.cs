using System.Numerics;

namespace Wubbix.Util;

/// <summary>The screen, and points of the world on it.</summary>
public static partial class GameUtils
{
    public static float GetDeviceAspectRatio() => ScreenUtils.GetAspectRatio();
    public static bool IsDeviceTabletAspectRatio() => ScreenUtils.IsDeviceTabletAspectRatio();

    /// <summary>Width by height of what the main camera shows.</summary>
    public static float ScreenRatio => Camera.Main is { } camera ? camera.PixelSize.X / camera.PixelSize.Y : GetDeviceAspectRatio();

    /// <summary>False for all points while a book or a game hides the pet.</summary>
    public static bool IsWorldVectorInScreen(Vector3 point)
    {
        if (Camera.Main is not { } camera) return false;
        var at = InView(camera, point);
        return at.X is >= 0 and <= 1 && at.Y is >= 0 and <= 1;
    }

    public static bool IsWorldVectorOverGUI(Vector3 point) =>
        Camera.Main is { } camera && Stage.Current.Fingers.IsOverInterface?.Invoke(camera.ToScreen(point)) is true;

    /// <summary>Where a camera sees a point, 0..1 from the lower left of its view.</summary>
    private static Vector2 InView(Camera camera, Vector3 point)
    {
        var corner = new Vector2(camera.Viewport.X, camera.Viewport.Y) * Stage.Current.Screen.Size;
        return (camera.ToScreen(point) - corner) / camera.PixelSize;
    }
}
