/*
 * Makes one manager for the mole game and fills the scene with a board from that manager's own
 * game, display and popups, so that all work on the same round.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The pet in the sun, with holes in its belly.</summary>
public static class MoleScene
{
    private static readonly SKColor Sky = new(0xFFFFB08E), Rays = new(0xFFFFBD9E);

    public static void Build(Scene scene)
    {
        var manager = new HitTheMoleManager();
        scene.Add(GameBoard.Build("HitTheMole", manager, Sky, new Node("Rays", Rect.OnBoard(300, 420, 0, 0)) { new SunRays(Rays) }, manager.Game.Build(),
            manager.UiController.Build(), manager.PopupStart.Build(), manager.PopupEnd.Build()));
    }
}
