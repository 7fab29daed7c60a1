namespace Engine;

/// <summary>Tells how it is going to look without drawing, because it draws in ways of its own that the painter can't follow.</summary>
public interface ITelling : IDrawn
{
    /// <summary>Calls <see cref="Painter.Tell"/>, unless there is nothing to see. The canvas isn't to be drawn on.</summary>
    void Tell(Painter painter);
}
