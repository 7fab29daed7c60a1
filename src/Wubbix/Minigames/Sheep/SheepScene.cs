using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>Hills at night, and the pet in bed below them.</summary>
public static class SheepScene
{
    private static readonly SKColor Sky = new(0xFF3F1D46);

    public static void Build(Scene scene)
    {
        var manager = new SheepGameManager();
        scene.Add(GameBoard.Build("SheepGame", manager, Sky, manager.Game.Build(), manager.SheepProgressPanel.Build()));
    }
}
