namespace Wubbix.Collections;

/// <summary>The scene of the lucky wheel. Once loaded it stays.</summary>
public sealed class LuckyWheelController : Component
{
    /// <summary>Over the pet, under the popups that all rooms share.</summary>
    private const float Depth = 5;

    /// <summary>None while the scene isn't loaded.</summary>
    public static LuckyWheel? LuckyWheel => Stage.Current.Scenes.Get<LuckyWheel>();

    public static void Build(Scene scene)
    {
        var canvas = Canvas.BuildApart("LuckyWheelCanvas", Depth);
        var screen = canvas.Parent!;
        canvas.Add(Collections.LuckyWheel.Build(screen));
        scene.Add(new Node("LuckyWheelController") { new LuckyWheelController() });
        scene.Add(screen.Hidden());
    }

    public static void ShowLuckyWheel(Action onShowCallback)
    {
        LuckyWheel?.Show(onShowCallback);
        AudioManager.Instance.StopGroup("PetVoice", onlyIfUnique: false);
    }

    /// <summary>A wheel that is paying out stays.</summary>
    public static void CloseLuckyWheel()
    {
        if (LuckyWheel is { IsReceivingReward: false } wheel) wheel.TryHide();
    }

    protected override void OnStart() => FlowManager.LaunchFlow();
}
