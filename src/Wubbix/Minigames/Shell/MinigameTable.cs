namespace Wubbix.Minigames;

/// <summary>All minigames, a row each. A new one needs its own folder and its row here.</summary>
public static class MinigameTable
{
    public static readonly Minigame
        Petjump = new("Petjump", "QZ_PetjumpGame") { Tile = new("JumperGame", "games/jump", "Jump"), Build = PetjumpScene.Build },
        Memory = new("Memory", "QZ_MemoryGame") { Tile = new("MemoryGame", "games/pairs", "Pairs"), Build = MemoryScene.Build },
        Muncher = new("Muncher", "QZ_MuncherGame") { Tile = new("MuncherGame", "games/muncher", "Munch"), Build = MuncherScene.Build },
        Zazere = new("Zazere", "QZ_ZazereGame") { Tile = new("ZazereGame", "games/cake", "Cake"), Build = ZazereScene.Build },
        Puffers = new("Puffers", "QZ_PuffersGame") { Tile = new("PuffersGame", "games/puffers", "Puffers"), Build = PuffersScene.Build },
        Tiles = new("Tiles", "QZ_SortingGame") { Tile = new("TilesGame", "games/tiles", "Tiles"), Build = SortingGameScene.Build },
        Fruit = new("Fruit", "QZ_FruitGame") { Tile = new("FruitGame", "games/fruit", "Fruit"), Build = FruitScene.Build },
        HitTheMole = new("HitTheMole", "QZ_HitTheMole") { Tile = new("HitTheMoleGame", "games/moles", "Moles"), Build = MoleScene.Build },
        Sheep = new("Sheep", "QZ_SheepCount") { Build = SheepScene.Build },
        Dance = new("Dance") { Begin = static () => RhythmGame.Instance?.StartGame() },
        VoiceRepeat = new("VoiceRepeat") { Begin = static () => AudioDetection.Instance?.StartMinigame() };

    public static IReadOnlyList<Minigame> All { get; } =
        [Petjump, Memory, Muncher, Zazere, Puffers, Tiles, Fruit, HitTheMole, Sheep, Dance, VoiceRepeat];

    /// <summary>By its id, in any letter case.</summary>
    public static Minigame? Find(string id) => All.FirstOrDefault(game => game.Id.Equals(id, StringComparison.OrdinalIgnoreCase));

    public static void Register(SceneList scenes)
    {
        foreach (var game in All)
            if (game.Build is { } build) scenes.Register(game.SceneName, build);
    }
}
