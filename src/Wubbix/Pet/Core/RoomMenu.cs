using Engine;
using Wubbix.Ui;

namespace Wubbix.Pet;

/// <summary>What lies over the pet in one of its rooms. Whenever it is shown, it decides anew which of its pieces are there.</summary>
public abstract class RoomMenu : Component
{
    /// <summary>The room's large sheet of paper comes up from below.</summary>
    protected static readonly Clip SheetRises = new Clip().Y(0, -260).Y(.2f, 12, EaseFunc.CubicEaseOut).Y(.28f, 0);

    private bool ready;

    /// <summary>Shows or hides the room; true while the player sees it.</summary>
    public new bool IsActive
    {
        get => Node.ActiveInScene;
        set
        {
            if (!value && Get<PopupFrame>() is { IsActive: true } frame) frame.Close();
            else Node.Active = value;
            if (value) OnShow();
            else OnHide();
        }
    }

    /// <summary>Sets the room up, once, whether or not it has ever been shown.</summary>
    public void Init()
    {
        if (ready) return;
        ready = true;
        OnInit();
    }

    protected override void OnCreate() => Init();

    protected virtual void OnInit() { }
    protected virtual void OnShow() { }
    protected virtual void OnHide() { }
}
