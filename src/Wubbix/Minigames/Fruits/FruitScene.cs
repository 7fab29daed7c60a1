using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The pet hangs over a crate and lets fruits drop into it.</summary>
public static class FruitScene
{
    private static readonly SKColor Wall = new(0xFFFFB067);

    public static void Build(Scene scene)
    {
        var manager = new FruitGameManager();
        scene.Physics.Gravity = new(0, -manager.Game.Gravity);
        scene.Add(GameBoard.Build("FruitGame", manager, Wall, manager.Game.Build(), manager.FruitProgressPanel.Build()));
    }
}
