/*
 * Keeps a count of enabled hints with the stage, raised in OnEnable and lowered in OnDisable;
 * IsAnyActive asks whether it is above zero.
 */
namespace Wubbix.Minigames;

/// <summary>A hint that lies over a game.</summary>
public sealed partial class Hider : Component
{
    private sealed class Count
    {
        public int Active;
    }

    public static bool IsAnyActive() => Stage.Current.One<Count>().Active > 0;

    protected override void OnEnable() => Stage.One<Count>().Active++;
    protected override void OnDisable() => Stage.One<Count>().Active--;
}
