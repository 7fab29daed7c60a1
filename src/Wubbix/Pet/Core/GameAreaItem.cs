using Engine;

namespace Wubbix.Pet;

/// <summary>One minigame in the menu.</summary>
public sealed partial class GameAreaItem : Component
{
    /// <summary>The names are also parts of stored and remote keys.</summary>
    public enum GameAreaAction
    {
        Fruit = 1,
        HitTheMole = 50,
        Puffers = 100,
        Memory = 200,
        Zazere = 300,
        Tiles = 320,
        Petjump = 350,
        Muncher = 370,
        Sproingle = 400,
        Plonkit = 500,
        Quibbet = 600,
        Tessivo = 800,
        Zandrel = 900,
    }
}
