using Wubbix.Ads;
using Wubbix.Collections;

namespace Wubbix.Pet;

/// <summary>One more turn of the lucky wheel.</summary>
public sealed class FlyingLuckyWheel : FlyingBonus
{
    /// <summary>None until the pet's scene is there.</summary>
    public static FlyingLuckyWheel? Instance => Stage.Current.Scenes.Get<FlyingLuckyWheel>();

    public override AdFlow AdFlowType => AdFlow.FlyingLuckyWheel;

    public static Node Build() => Build("FlyingLuckyWheel", new FlyingLuckyWheel(), Rect.OnBoard(300, 870, 150, 150),
        new Node("Wheel", Rect.Centre(160, 160)) { new Image("icons/wheel") });

    protected override void OnAdOK()
    {
        LuckyWheelManager.Instance.AddSpin();
        LuckyWheelManager.OpenLuckyWheel();
    }
}
