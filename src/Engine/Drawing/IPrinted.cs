namespace Engine;

/// <summary>Consists of prints and can draw itself before it has ever been shown, so its prints can be made ahead.</summary>
public interface IPrinted : IDrawn;
