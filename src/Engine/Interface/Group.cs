using System.Numerics;

namespace Engine;

/// <summary>Fades its node with all below, and switches them off for fingers.</summary>
public sealed class Group : Component, IDrawScope, ITouchFilter
{
    /// <summary>0..1. What is invisible still blocks fingers if <see cref="BlocksTouches"/> says so.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>False switches off every control below; they still cover what lies beneath.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>False lets fingers through to what lies beneath.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>Shown and alive, or hidden and out of the way; its components go on either way.</summary>
    public bool IsShown
    {
        get => Opacity > 0 && BlocksTouches;
        set => (Opacity, Interactable, BlocksTouches) = (value ? 1 : 0, value, value);
    }

    void IDrawScope.Begin(Painter painter) => painter.Opacity *= Math.Clamp(Opacity, 0, 1);
    void IDrawScope.End(Painter painter) { }
    bool ITouchFilter.LetsThrough(Vector2 point) => BlocksTouches;
}
