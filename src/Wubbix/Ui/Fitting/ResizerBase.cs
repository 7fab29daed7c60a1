namespace Wubbix.Ui;

/// <summary>
/// Lays its node out anew when the room on the screen changes: the window, the banner, what was bought.
/// A component that overrides a step of its life must call the base.
/// </summary>
public abstract class ResizerBase : Component, ILateUpdated
{
    private bool needFix;

    /// <summary>Every live component fits itself once, at the end of the frame.</summary>
    public static void FixAll()
    {
        foreach (var resizer in Stage.Current.One<List<ResizerBase>>()) resizer.needFix = true;
    }

    public virtual void Fix() { }

    public void LateUpdate()
    {
        if (!needFix) return;
        needFix = false;
        Fix();
    }

    protected override void OnCreate()
    {
        Stage.One<List<ResizerBase>>().Add(this);
        Stage.Screen.Resized += FixLater;
    }

    protected override void OnEnable() => Fix();

    protected override void OnDestroy()
    {
        Stage.One<List<ResizerBase>>().Remove(this);
        Stage.Screen.Resized -= FixLater;
    }

    private void FixLater() => needFix = true;
}
