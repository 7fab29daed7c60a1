namespace Engine;

/// <summary>A component that can be seen. It draws round its node's pivot with y down, as pictures are.</summary>
public interface IDrawn
{
    void Draw(Painter painter);
}
