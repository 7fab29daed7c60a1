using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>A table full of tiles, and the pet's mouth below it.</summary>
public static class SortingGameScene
{
    private static readonly SKColor Wood = Palette.Biscuit;

    public static void Build(Scene scene)
    {
        var manager = new SortingGameManager();
        scene.Add(GameBoard.Build("SortingGame", manager, Wood, manager.Game.Build(), manager.ProgressPanel.Build()));
    }
}
