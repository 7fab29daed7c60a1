namespace Wubbix.Ui;

/// <summary>Sets panels up one after the other, so that later ones can rely on the earlier.</summary>
public sealed partial class MustInit(params MustInit.Item[] items) : Component
{
    private RealtimeStopwatch timer = null!;

    /// <summary>After the shared popups, before whatever uses the panels.</summary>
    public override int CreationOrder => -40;

    protected override void OnCreate()
    {
        timer = RealtimeStopwatch.Start();
        GameUtils.FindInCanvasInit();
        Log.Message($"........ Before awake duration: {timer.Duration()}");
        foreach (var item in items) item.Init();
    }

    protected override void OnStart()
    {
        Log.Message($"........ Between Awake and Start duration: {timer.Duration()}");
        foreach (var item in items) item.LateInit();
    }
}
