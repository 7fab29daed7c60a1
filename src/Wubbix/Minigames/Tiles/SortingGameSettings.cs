namespace Wubbix.Minigames;

/// <summary>The rounds of three of a kind, the pictures on the tiles, and how the tiles lie.</summary>
public sealed record SortingGameSettings
{
    internal const string SimplestDesign = "tray";

    // From one tile to the next, in units of the drawing board.
    private const float Column = 78, Row = 84;

    /// <summary>Past the last level its time shrinks for so many rounds, down to this share.</summary>
    private const int NumOfLevelsToFinalTime = 8;
    private const float FinalTimeMultiplier = .5f;

    /// <summary>For the very first round.</summary>
    public LevelData TutorialLevel { get; init; } = new();

    public LevelData[] Levels { get; init; } = [new()];

    /// <summary>Pictures on the tiles. Small levels use only the first ones.</summary>
    public string[] ItemsSprites { get; init; } = ["boat", "cactus", "balloon", "duck", "mushroom", "key"];

    /// <summary>Names of table cloths, one round after the other.</summary>
    public string[] LevelBackgrounds { get; init; } = ["lilac"];

    /// <summary>By name, the layers from the lowest up, each row by row with an x for every tile.</summary>
    public Dictionary<string, string[][]> Designs { get; init; } = new() { [SimplestDesign] = [["xxx", "xxx", "xxx"]] };

    /// <summary>The designer is told what is missing.</summary>
    public bool IsPlayable =>
        Check(ItemsSprites.Length > 0, "Missing sprites for game")
        && Check(ItemsSprites.Distinct().Count() == ItemsSprites.Length, "Make sure there are no duplicate sprites in the settings file")
        && Levels.Length > 0 && LevelBackgrounds.Length > 0 && Array.TrueForAll(LevelBackgrounds, TableCloth.IsKnown) && Levels.Append(TutorialLevel).All(IsPlayableLevel);

    /// <param name="index">From 0.</param>
    public LevelData GetLevel(int index)
    {
        int last = Levels.Length - 1, beyond = Math.Clamp(index - last, 0, NumOfLevelsToFinalTime);
        var level = Levels[Math.Clamp(index, 0, last)];
        float time = Easings.Apply(level.TimeForRound, level.TimeForRound * FinalTimeMultiplier, beyond, NumOfLevelsToFinalTime, EaseFunc.CubicEaseOut);
        return level with { TimeForRound = MathF.Ceiling(time) };
    }

    /// <summary>Where the tiles of a level lie round the middle of the table, from the lowest layer up.</summary>
    public LevelDesignTile[] GetPlaces(LevelData level) => [.. Places(Designs[level.Design]).Take(3 * level.NumOfTriples)];

    /// <summary>Every second layer lies half a tile further right and down.</summary>
    private static IEnumerable<LevelDesignTile> Places(string[][] layers)
    {
        float middleColumn = (layers[0].Max(static row => row.Length) - 1) / 2f, middleRow = (layers[0].Length - 1) / 2f;
        for (int level = 0; level < layers.Length; level++)
        {
            float shift = level % 2 * .5f;
            for (int row = 0; row < layers[level].Length; row++)
                for (int column = 0; column < layers[level][row].Length; column++)
                    if (layers[level][row][column] == 'x') yield return new(level, (column + shift - middleColumn) * Column, (middleRow - row - shift) * Row);
        }
    }

    private bool IsPlayableLevel(LevelData level) =>
        level is { NumOfTriples: > 0, TimeForRound: > 0 } && Designs.ContainsKey(level.Design)
        && Check(GetPlaces(level).Length == 3 * level.NumOfTriples, "Loaded a tile structure without enough tiles for this level");

    private static bool Check(bool isGood, string fault)
    {
        if (!isGood) Log.Error(fault);
        return isGood;
    }
}
