namespace Engine;

/// <summary>A component that is told when a finger went down and up again on its node, without starting to drag something else.</summary>
public interface ITapped
{
    void OnTap(Touch touch);
}
