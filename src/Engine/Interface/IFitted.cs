namespace Engine;

/// <summary>A component that knows how large its node must be. A layout asks it before it places the node.</summary>
public interface IFitted
{
    bool IsLive { get; }
    void Fit();
}
