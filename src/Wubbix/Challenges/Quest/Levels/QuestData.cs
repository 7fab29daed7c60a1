using System.Text.Json;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>All levels of the recipe quest. The last one is never played: its slime is the picture of the quest's end.</summary>
public sealed class QuestData
{
    private const string READ_FILE_NAME = "data/quests.json";

    public QuestData() => LoadLocal();

    public static QuestData Instance => Stage.Current.One<QuestData>();

    public List<ChallengeData> Levels { get; private set; } = [];

    /// <summary>Whether the answer to a step has been revealed for good.</summary>
    public static bool ReadHint(int level, string element) => Stage.Current.Preferences.GetInt(HintKey(level, element)) > 0;

    public static void WriteHint(int level, string element, bool used) => Stage.Current.Preferences.SetInt(HintKey(level, element), used ? 1 : 0);

    /// <summary>Reads the file anew, for whoever has just changed it.</summary>
    public void LoadLocal()
    {
        Log.Message($"Loading quest data from {READ_FILE_NAME}...");
        Levels = DataFile.Read<QuestDataContainer>(READ_FILE_NAME).Challenges;
    }

    /// <summary>What can't be read changes nothing.</summary>
    public void LoadData(string json)
    {
        try
        {
            Levels = DataFile.Parse<QuestDataContainer>(json).Challenges;
        }
        catch (JsonException e)
        {
            AppManager.LogException("Caught Exception in QuestManager.LoadData", e);
        }
    }

    public void VerifyLevels()
    {
        // There is nothing to cook with.
        if (CreateData.Instance.IsMissing) Levels = [];
        Log.Message($"Levels verification ended with {Levels.Sum(static level => level.Verify())} errors.");
    }

    /// <summary>For whoever writes levels: those without an identity of their own get one.</summary>
    public void VerifyUUIDs()
    {
        var known = new HashSet<string>();
        foreach (var level in Levels)
            while (level.Uuid.Length == 0 || !known.Add(level.Uuid)) level.Uuid = Slimer.CreateSlimeUUID();
    }

    private static string HintKey(int level, string element) => $"QuestHint.{level}.{element}";
}
