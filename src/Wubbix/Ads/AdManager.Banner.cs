namespace Wubbix.Ads;

/// <summary>The room that the banner takes from the screen.</summary>
public sealed partial class AdManager
{
    private sealed class BannerRoom
    {
        public int Top, Bottom;
        public bool IsRequested, IsCovered;
    }

    /// <summary>The game wants a banner and nothing covers the screen. No network is connected, so none takes any room yet.</summary>
    public static bool IsBannerWanted => Stage.Current.One<BannerRoom>() is { IsRequested: true, IsCovered: false };

    /// <summary>A popup covers the screen, or all have gone.</summary>
    public static void OnModalPanelShowing(bool isPanelActive) => Stage.Current.One<BannerRoom>().IsCovered = isPanelActive;

    /// <summary>The game wants no banner any more.</summary>
    public static void Hide() => Stage.Current.One<BannerRoom>().IsRequested = false;

    private static void RequestBanner() => Stage.Current.One<BannerRoom>().IsRequested = true;

    /// <summary>In pixels of the screen; 0 while there is no banner at the top.</summary>
    public static int BannerHeightTop
    {
        get => Stage.Current.One<BannerRoom>().Top;
        set => Stage.Current.One<BannerRoom>().Top = value;
    }

    /// <summary>In pixels of the screen; 0 while there is no banner at the bottom.</summary>
    public static int BannerHeightBottom
    {
        get => Stage.Current.One<BannerRoom>().Bottom;
        set => Stage.Current.One<BannerRoom>().Bottom = value;
    }
}
