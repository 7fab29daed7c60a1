namespace Engine;

/// <summary>A component that changes how its node and all below are drawn, such as a mask or a common opacity.</summary>
public interface IDrawScope
{
    void Begin(Painter painter);
    void End(Painter painter);
}
