namespace Wubbix.Challenges;

/// <summary>Quests in which the player mixes a given slime.</summary>
public sealed partial class QuestManager : Component
{
    private const int NOT_BEGUN = -999;

    public static int CurrentLevelIndex => NOT_BEGUN;
}
