using Wubbix.Ads;

namespace Wubbix.Ui;

/// <summary>What notches and the banner take from the screen, in pixels.</summary>
internal static class ScreenInsets
{
    // The banner at the bottom gets some air above it.
    private const float BANNER_ADD_FACTOR = 1.2f;

    public static float Bottom(bool ignoreBanner) =>
        Stage.Current.Screen.SafeArea.Y + (ignoreBanner ? 0 : BANNER_ADD_FACTOR * AdManager.BannerHeightBottom);

    public static float Top(bool ignoreBanner)
    {
        var (_, y, _, height) = Stage.Current.Screen.SafeArea;
        return Stage.Current.Screen.Height - y - height + (ignoreBanner ? 0 : AdManager.BannerHeightTop);
    }

    /// <summary>Units of the node for one pixel of the screen, whatever scales lie between it and its canvas.</summary>
    public static float UnitsPerPixel(Node node)
    {
        var canvas = node.GetInParents<Canvas>() ?? throw new InvalidOperationException($"{node} lies on no canvas.");
        canvas.Fit();
        float scale = node.WorldScale.Y;
        return canvas.UnitsPerPixel * (scale == 0 ? 1 : canvas.Node.WorldScale.Y / scale);
    }
}
