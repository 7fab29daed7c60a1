namespace Wubbix.Ui;

/// <summary>
/// Marks a panel that covers the pet. Others hold back while any is shown, and are told by its node's name when one comes or goes.
/// The back button stays with the panel: it presses the way out, or the only button that there is.
/// </summary>
public sealed class ModalPanel : Component
{
    private sealed class Shown
    {
        public int PanelCount;
        public Action<string>? Opened, Closed;
    }

    public static event Action<string> OnEnableAction
    {
        add => Stage.Current.One<Shown>().Opened += value;
        remove => Stage.Current.One<Shown>().Opened -= value;
    }

    public static event Action<string> OnDisableAction
    {
        add => Stage.Current.One<Shown>().Closed += value;
        remove => Stage.Current.One<Shown>().Closed -= value;
    }

    public static bool IsAnyActive() => Stage.Current.One<Shown>().PanelCount > 0;

    protected override void OnEnable()
    {
        var shown = Stage.One<Shown>();
        shown.PanelCount++;
        AndroidBackListener.Add(OnPressBack);
        shown.Opened?.Invoke(Node.Name);
    }

    protected override void OnDisable()
    {
        var shown = Stage.One<Shown>();
        shown.PanelCount--;
        AndroidBackListener.Remove(OnPressBack);
        shown.Closed?.Invoke(Node.Name);
    }

    /// <summary>A way out with an <see cref="AndroidBackHandler"/> of its own comes first.</summary>
    private void OnPressBack()
    {
        if (Node.GetAllBelow<Button>().FindAll(static button => button.IsLive && button.IsInteractable) is [var only]) only.Click();
    }
}
