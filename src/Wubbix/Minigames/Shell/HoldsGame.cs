namespace Wubbix.Minigames;

/// <summary>On popups over a running game: it stands still while they are shown.</summary>
public sealed class HoldsGame : Component
{
    private Scene? held;

    protected override void OnEnable()
    {
        held = AppManager.CurrentGame?.Node.Scene;
        if (held is not null) held.HoldCount++;
    }

    protected override void OnDisable()
    {
        if (held is not null) held.HoldCount--;
        held = null;
    }
}
