namespace Engine;

/// <summary>A component with something to do in every frame.</summary>
public interface IUpdated
{
    void Update();
}
