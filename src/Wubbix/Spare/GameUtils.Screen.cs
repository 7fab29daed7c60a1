using System.Numerics;

namespace Wubbix.Util;

public static partial class GameUtils
{
    public static int ScreenWidth => ScreenUtils.ScreenWidth;

    public static int ScreenHeight => ScreenUtils.ScreenHeight;

    public static float ScreenDPI => ScreenUtils.GetScreenDPI();

    public static float InchesToScreenPoints(float inches) =>
        inches * (ScreenUtils.IsSensible(Stage.Current.Screen.Dpi) ? Stage.Current.Screen.Dpi : 10);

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
}
