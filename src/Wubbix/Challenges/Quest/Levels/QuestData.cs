using System.Text.Json;

namespace Wubbix.Challenges;

/// <summary>All levels of the recipe quest. The last one is never played: its slime is the picture of the quest's end.</summary>
public sealed class QuestData
{
    private const string READ_FILE_NAME = "data/quests.json";

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web) { ReadCommentHandling = JsonCommentHandling.Skip };

    public static QuestData Instance => Stage.Current.One<QuestData>();

    public List<ChallengeData> Levels { get; } =
        JsonSerializer.Deserialize<QuestDataContainer>(Stage.Current.Assets.ReadText(READ_FILE_NAME), Format)!.Challenges;

    /// <summary>Whether the answer to a step has been revealed for good.</summary>
    public static bool ReadHint(int level, string element) => Stage.Current.Preferences.GetInt(HintKey(level, element)) > 0;

    public static void WriteHint(int level, string element, bool used) => Stage.Current.Preferences.SetInt(HintKey(level, element), used ? 1 : 0);

    public void VerifyLevels() => Log.Message($"Levels verification ended with {Levels.Sum(static level => level.Verify())} errors.");

    private static string HintKey(int level, string element) => $"QuestHint.{level}.{element}";
}
