namespace Engine;

/// <summary>Makes a node and all below it more or less see-through. Animators bring their own, so it never fights with the opacity that code sets.</summary>
public sealed class Fade : Component, IDrawScope
{
    public float Opacity { get; set; } = 1;

    public void Begin(Painter painter) => painter.Opacity *= Math.Clamp(Opacity, 0, 1);
    public void End(Painter painter) { }
}
