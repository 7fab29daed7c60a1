namespace Engine;

/// <summary>A component with something to do after all updates and routines of the frame.</summary>
public interface ILateUpdated
{
    void LateUpdate();
}
