namespace Engine;

/// <summary>A component that is told when the game goes to the background (true) and when it comes back (false).</summary>
public interface IPaused
{
    void OnPause(bool isPaused);
}
