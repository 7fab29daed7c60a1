using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The table cloth with the cake, and the pet below it.</summary>
public static class ZazereScene
{
    private static readonly SKColor Cloth = new(0xFFFFD36B), Rays = new(0xFFFFDC85);

    public static void Build(Scene scene)
    {
        var manager = new ZazereGameManager();
        scene.Add(GameBoard.Build("ZazereGame", manager, Cloth, new Node("Rays", Rect.OnBoard(300, 502, 0, 0)) { new SunRays(Rays) }, manager.Game.Build(), manager.ZazereProgressPanel.Build()));
    }
}
