using Wubbix.Minigames;

namespace Wubbix.Ui;

/// <summary>Lets the back button close whatever was opened last.</summary>
public sealed class AndroidBackListener : Component
{
    private static List<Action> Handlers => Stage.Current.One<List<Action>>();

    /// <summary>The newest one answers the back button.</summary>
    public static void Add(Action onPress) => Handlers.Add(onPress);
    public static void Remove(Action onPress) => Handlers.Remove(onPress);

    protected override void OnEnable() => Stage.Keys.Pressed += Answer;
    protected override void OnDisable() => Stage.Keys.Pressed -= Answer;

    private static void Answer(Key key)
    {
        if (key != Key.Back) return;
        AppManager.AnalyticsEvent("AndroidBackButton");
        // A hint keeps it quiet, but not for a popup that has come over the hint.
        if ((ModalPanel.IsAnyActive() || !Hider.IsAnyActive()) && Handlers is [.., var newest]) newest();
    }
}
