namespace Wubbix.Pet;

/// <summary>What lies over the pet in one of its rooms. Whenever it is shown, it decides anew which of its pieces are there.</summary>
public abstract class RoomMenu : Component
{
    /// <summary>The room's large sheet of paper comes up from below.</summary>
    protected static readonly Clip SheetRises = new Clip().Y(0, -260).Y(.2f, 12, EaseFunc.CubicEaseOut).Y(.28f, 0);

    private static readonly Clip SheetSinks = new Clip().Y(.2f, -340, EaseFunc.QuadraticEaseIn);

    private bool ready;

    /// <summary>Shows or hides the room; true while the player sees it.</summary>
    public bool IsActive
    {
        get => Node.ActiveInScene;
        set
        {
            bool isNew = value != IsActive;
            if (!value && Get<PopupFrame>() is { IsLive: true } frame) frame.Close();
            else if (!value && isNew && HasFurniture) Farewell.Hide(Node, SheetSinks);
            else Node.Active = value;
            AppManager.Try(value ? OnShow : OnHide, $"{(value ? "Showing" : "Hiding")} {Node.Name}");
            if (value && isNew) AppManager.Try(OnArrive, $"Arriving in {Node.Name}");
        }
    }

    /// <summary>What stands in the room sinks away when the player leaves it.</summary>
    protected virtual bool HasFurniture => false;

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

    /// <summary>The player has just come in.</summary>
    protected virtual void OnArrive() { }

    protected virtual void OnHide() { }
}
