using System.Numerics;

namespace Engine;

/// <summary>Does something when a finger goes down on it and is lifted there again.</summary>
public class Button : Control, IPressed, ITapped, IHovered, IUpdated
{
    private PressMotion? motion;
    private Touch? holder;
    private bool isOver;

    public Button(Action? clicked = null) => Clicked = clicked;

    public Action? Clicked { get; set; }

    /// <summary>False for what is too large to be pressed down.</summary>
    public bool GivesWay { get; init; } = true;

    /// <summary>True for buttons of a kind that follow each other in one place: whoever taps on quickly means each of them.</summary>
    public bool FeelsEveryTap { get; set; }

    /// <summary>A finger holds it down.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>Clicks from code, whether or not the player could.</summary>
    public virtual void Click() => Clicked?.Invoke();

    public override bool Covers(Vector2 point) => base.Covers(point * (motion?.Scale ?? 1));

    void IPressed.OnPress(Touch touch)
    {
        if (IsPressed || !IsInteractable) return;
        holder = touch;
        IsPressed = isOver = true;
        Move(true);
    }

    void IPressed.OnRelease(Touch touch)
    {
        if (touch != holder) return;
        IsPressed = false;
        if (isOver) Move(false);
    }

    void ITapped.OnTap(Touch touch)
    {
        if (touch == holder && IsInteractable) Click();
    }

    void IHovered.OnEnter(Touch touch) => SetOver(touch, true);
    void IHovered.OnExit(Touch touch) => SetOver(touch, false);

    public void Update() => motion?.Update(Clock.RealDelta);

    protected override void OnDisable()
    {
        holder = null;
        if (IsPressed && isOver) Move(false);
        IsPressed = false;
        motion?.Reset();
    }

    private void SetOver(Touch touch, bool over)
    {
        if (!IsPressed || touch != holder || isOver == over) return;
        isOver = over;
        Move(over);
    }

    private void Move(bool held)
    {
        if (!GivesWay) return;
        (motion ??= new(Node)).Hold(held);
        if (Get<Paper>() is { } paper) paper.IsFlat = held;
    }
}
