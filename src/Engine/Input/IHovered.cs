namespace Engine;

/// <summary>A component that is told when a finger comes onto its node and when it leaves, is lifted included.</summary>
public interface IHovered
{
    void OnEnter(Touch touch) { }
    void OnExit(Touch touch) { }
}
