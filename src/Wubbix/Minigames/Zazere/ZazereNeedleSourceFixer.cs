using System.Numerics;
using Wubbix.Ads;

namespace Wubbix.Minigames;

/// <summary>Lifts the pet, with the candle on its head, out of what covers the lower edge of the screen.</summary>
public sealed class ZazereNeedleSourceFixer : ResizerBase
{
    /// <summary>Pixels; less hides nothing.</summary>
    private const float Covering = 5;

    /// <summary>Units of the world.</summary>
    private const float ForSafeArea = .01f, ForBanner = .015f;

    private Vector2 origPos;

    /// <summary>How many times as far it moves.</summary>
    public float Factor { get; init; } = 1;

    public override void Fix()
    {
        float lift = 0;
        if (Stage.Screen.SafeArea.Y > Covering) lift += ForSafeArea;
        if (AdManager.BannerHeightBottom > Covering) lift += ForBanner;
        Node.Rect!.Position = origPos + new Vector2(0, Factor * lift / GameBoard.Pixel);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        origPos = Node.Rect!.Position;
    }
}
