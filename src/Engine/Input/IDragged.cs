namespace Engine;

/// <summary>A component that follows a finger once it has moved far enough to mean it.</summary>
public interface IDragged
{
    /// <summary>False leaves this drag to the next one above, such as the page around a list.</summary>
    bool Wants(Touch touch) => true;

    /// <summary>A finger went down that may drag: whatever still glides stops.</summary>
    void OnHold(Touch touch) { }

    void OnDragBegin(Touch touch) { }
    void OnDrag(Touch touch);
    void OnDragEnd(Touch touch) { }
}
