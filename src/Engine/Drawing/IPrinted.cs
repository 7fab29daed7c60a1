namespace Engine;

/// <summary>
/// Can draw itself before it has ever been shown, so its prints can be made ahead. It is kept while it rests, unless it asks for the painter's
/// canvas.
/// </summary>
public interface IPrinted : IDrawn;
