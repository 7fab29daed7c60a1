/*
 * Lists the games in one static table that the menu, the search by id and the scene registration
 * all read. Each field is filled through Add, which also puts the row into Rows, so a game can be
 * reached by its field or by going through All. What a row has decides where it counts: a tile
 * brings it into InMenu, a build action into Register.
 */
using Wubbix.Collections;
using static Wubbix.Pet.GameAreaItem;

namespace Wubbix.Minigames;

/// <summary>All minigames, a row each. A new one needs its own folder, its row here and a place on the milestone road.</summary>
public static class MinigameTable
{
    /// <summary>
    /// Has to stand above the games: static fields are set in the order of the text, and Add needs
    /// the list to be there already.
    /// </summary>
    private static readonly List<Minigame> Rows = [];

    /// <summary>
    /// The order here is the order of All and InMenu. Rows with a tile take their id from its
    /// action, so the game in QZ_SortingGame has the id "Tiles". Sheep has a scene but no tile;
    /// Dance and VoiceRepeat have neither and only run their action.
    /// </summary>
    public static readonly Minigame
        Petjump = Add(new("QZ_PetjumpGame", PetjumpScene.Build, new(GameAreaAction.Petjump, "JumperGame", "Jump", "games/jump", "minigames/jump/cannon", MissionType.Jump))),
        Memory = Add(new("QZ_MemoryGame", MemoryScene.Build, new(GameAreaAction.Memory, "MemoryGame", "Pairs", "games/pairs", "minigames/memory/cat", MissionType.FunnyFaces))),
        Muncher = Add(new("QZ_MuncherGame", MuncherScene.Build, new(GameAreaAction.Muncher, "MuncherGame", "Munch", "games/muncher", "minigames/muncher/bomb", MissionType.MunchTime))),
        Zazere = Add(new("QZ_ZazereGame", ZazereScene.Build, new(GameAreaAction.Zazere, "ZazereGame", "Cake", "games/cake", "minigames/cake/cake", MissionType.Zazere))),
        Puffers = Add(new("QZ_PuffersGame", PuffersScene.Build, new(GameAreaAction.Puffers, "PuffersGame", "Puffers", "games/puffers", "minigames/puffers/pink", MissionType.LinkNPop))),
        Tiles = Add(new("QZ_SortingGame", SortingGameScene.Build, new(GameAreaAction.Tiles, "TilesGame", "Tiles", "games/tiles", "minigames/tiles/teapot", MissionType.RuzorArizo))),
        Fruit = Add(new("QZ_FruitGame", FruitScene.Build, new(GameAreaAction.Fruit, "FruitGame", "Fruit", "games/fruit", "minigames/fruit/pineapple", MissionType.Merge))),
        HitTheMole = Add(new("QZ_HitTheMole", MoleScene.Build, new(GameAreaAction.HitTheMole, "HitTheMoleGame", "Moles", "games/moles", "minigames/moles/mole", Mission: null))),
        Sheep = Add(new("Sheep", "QZ_SheepCount", SheepScene.Build)),
        Dance = Add(new("Dance", static () => RhythmGame.Instance?.StartGame())),
        VoiceRepeat = Add(new("VoiceRepeat", static () => AudioDetection.Instance?.StartMinigame()));

    public static IReadOnlyList<Minigame> All => Rows;

    /// <summary>Those that the games menu shows.</summary>
    public static IEnumerable<Minigame> InMenu => All.Where(static game => game.Tile is not null);

    /// <summary>By its id, in any letter case.</summary>
    public static Minigame? Find(string id) => All.FirstOrDefault(game => game.Id.Equals(id, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Skips games without a build action, whose scene name is empty; Sheep is registered although
    /// the menu leaves it out.
    /// </summary>
    public static void Register(SceneList scenes)
    {
        foreach (var game in All)
            if (game.Build is { } build) scenes.Register(game.SceneName, build);
    }

    /// <summary>
    /// Gives back the same row, so that one expression both lists the game and sets its field.
    /// </summary>
    private static Minigame Add(Minigame row)
    {
        Rows.Add(row);
        return row;
    }
}
