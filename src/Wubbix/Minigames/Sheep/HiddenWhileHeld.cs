namespace Wubbix.Minigames;

/// <summary>What nobody should study while the game stands still.</summary>
internal sealed class HiddenWhileHeld : Component, IUpdated, IDrawScope
{
    private float opacity = 1;

    protected override bool IgnoresHold => true;

    public void Update() => opacity = Node.Scene is { HoldCount: > 0 } ? 0 : 1;

    void IDrawScope.Begin(Painter painter) => painter.Opacity *= opacity;
    void IDrawScope.End(Painter painter) { }
}
