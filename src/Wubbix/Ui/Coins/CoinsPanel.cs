using System.Numerics;
using Engine;

namespace Wubbix.Ui;

/// <summary>The coins that the player has, in the top bar.</summary>
public sealed partial class CoinsPanel : Component
{
    /// <summary>None until its scene is there.</summary>
    public static CoinsPanel? Instance => Stage.Current.Scenes.Get<CoinsPanel>();

    /// <summary>Shows what has been earned where it was earned, and lets a coin fly from there.</summary>
    public void PlusCoinsFly(Vector3 pos, int sum) { }
}
