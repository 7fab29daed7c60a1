/*
 * The screen edge at which AppAdManagerDebugUI lays its dummy banner.
 */
namespace Wubbix.Ads;

public enum BannerPosition
{
    Top = 0,
    Bottom = 1,
}
