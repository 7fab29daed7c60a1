using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>A felt cloth for the cards, and the pet that deals them.</summary>
public static class MemoryScene
{
    private static readonly SKColor Felt = new(0xFF63305F), Diamonds = new(0xFF6D3969);

    public static void Build(Scene scene)
    {
        var manager = new MemoryGameManager();
        scene.Add(GameBoard.Build("MemoryGame", manager, Felt, new Node("Diamonds", Rect.Fill()) { new DiamondCloth(Diamonds) }, manager.Game.Build(), manager.MemoryProgressPanel.Build()));
    }
}
