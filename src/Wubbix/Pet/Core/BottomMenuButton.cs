using System.Numerics;
using Engine;

namespace Wubbix.Pet;

/// <summary>The tab of one room, with the gauge of the need that is looked after there.</summary>
public sealed partial class BottomMenuButton : Component
{
    /// <summary>Where rewards fly off, in the world.</summary>
    public Vector3 GetBonusPos() => Node.Position;

    public void ShowFillEffect() { }
}
