using Engine;

namespace Wubbix.Services;

/// <summary>The store.</summary>
public sealed partial class IAPManager : Component
{
    /// <summary>The player has bought the game without adverts.</summary>
    public static bool NoAds => false;
}
