using System.Numerics;

namespace Engine;

/// <summary>A value that a finger sets along the node's width. It moves the anchors of its two parts, which are children of its node.</summary>
public sealed class Slider(float min = 0, float max = 1) : Control, IPressed, IDragged
{
    private float value = min;
    private Touch? holder;

    public float Min { get; } = min;
    public float Max { get; } = max;

    /// <summary>Only whole numbers.</summary>
    public bool IsWhole { get; init; }

    /// <summary>Reaches from the left end to the value.</summary>
    public Node? Fill { get; init; }

    /// <summary>Stands at the value.</summary>
    public Node? Handle { get; init; }

    public Action<float>? Changed { get; set; }

    public float Value
    {
        get => value;
        set
        {
            float next = Math.Clamp(IsWhole ? MathF.Round(value) : value, Min, Max);
            if (next == this.value) return;
            this.value = next;
            PlaceParts();
            Changed?.Invoke(next);
        }
    }

    /// <summary>0 at the left end, 1 at the right.</summary>
    public float Share
    {
        get => Max > Min ? (value - Min) / (Max - Min) : 0;
        set => Value = float.Lerp(Min, Max, value);
    }

    protected override void OnCreate() => PlaceParts();

    protected override void OnDisable() => holder = null;

    void IPressed.OnPress(Touch touch)
    {
        if (holder is not null || !IsInteractable) return;
        holder = touch;
        Follow(touch);
    }

    void IPressed.OnRelease(Touch touch)
    {
        if (touch == holder) holder = null;
    }

    bool IDragged.Wants(Touch touch) => touch == holder && touch.IsSideways;

    void IDragged.OnDrag(Touch touch)
    {
        if (touch == holder && IsInteractable) Follow(touch);
    }

    private void Follow(Touch touch)
    {
        var rect = Node.Rect!;
        Share = Math.Clamp((touch.On(Node).X - rect.Min.X) / rect.Width, 0, 1);
    }

    private void PlaceParts()
    {
        if (Fill?.Rect is { } fill) fill.AnchorMax = new Vector2(Share, fill.AnchorMax.Y);
        if (Handle?.Rect is not { } handle) return;
        handle.AnchorMin = new Vector2(Share, handle.AnchorMin.Y);
        handle.AnchorMax = new Vector2(Share, handle.AnchorMax.Y);
    }
}
