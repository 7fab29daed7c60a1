/*
 * Puts a chest picture on the board as a flying bonus; FlyingBonus drives it through the overrides
 * given here, and its OnAdOK hook leads on to the chest panel.
 */
using Wubbix.Ads;
using Wubbix.Collections;

namespace Wubbix.Pet;

/// <summary>A chest full of rewards.</summary>
public sealed class FlyingChest : FlyingBonus
{
    /// <summary>None until the pet's scene is there.</summary>
    public static FlyingChest? Instance => Stage.Current.Scenes.Get<FlyingChest>();

    public override AdFlow AdFlowType => AdFlow.FlyingChest;

    protected override string AnalyticsBonusTaken => "FlyingChestTaken";
    protected override string AnalyticsBonusAppear => "FlyingChestAppear";
    protected override string AnalyticsBonusDisappear => "FlyingChestDisappear";

    public static Node Build() => Build("FlyingChest", new FlyingChest(), Rect.OnBoard(300, 870, 150, 150),
        new Node("Chest", Rect.Centre(152, 152)) { new Image("prizes/chest") });

    /// <summary>
    /// Without a chest panel the call is skipped and nothing opens.
    /// </summary>
    protected override void OnAdOK() => CommonUIManager.ChestPanel?.Show(ChestPanel.Source.FlyingChest, 0);
}
