using Engine;

namespace Wubbix.Ads;

/// <summary>The room that the banner takes from the screen.</summary>
public sealed partial class AdManager
{
    /// <summary>An ad fills the screen.</summary>
    public static bool IsPlayingAd => false;

    public static bool IsGDPRPersonalizationApproved() => Stage.Current.Preferences.GetInt("GDPRApproved") == 1;

    private sealed class BannerRoom
    {
        public int Top, Bottom;
    }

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
