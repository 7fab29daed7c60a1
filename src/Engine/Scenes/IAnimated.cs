namespace Engine;

/// <summary>A component that moves things once the code of the frame has run, before late updates see the result.</summary>
public interface IAnimated
{
    void Animate();
}
