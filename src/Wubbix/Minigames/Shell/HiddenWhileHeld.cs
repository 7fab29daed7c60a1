namespace Wubbix.Minigames;

/// <summary>What isn't there while the game stands still: a riddle that nobody should study, or a face that the popup brings itself.</summary>
internal sealed class HiddenWhileHeld : Component, IUpdated, IDrawScope
{
    /// <summary>Seconds.</summary>
    private const float Fading = .12f;

    private float opacity = 1;

    protected override bool IgnoresHold => true;

    public void Update() => opacity = Math.Clamp(opacity + (Node.Scene is { HoldCount: > 0 } ? -Clock.Delta : Clock.Delta) / Fading, 0, 1);

    void IDrawScope.Begin(Painter painter) => painter.Opacity *= opacity;
    void IDrawScope.End(Painter painter) { }
}
