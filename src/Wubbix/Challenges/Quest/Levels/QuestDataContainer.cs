namespace Wubbix.Challenges;

/// <summary>The levels of the recipe quest as they are written in their file.</summary>
public sealed record QuestDataContainer(string Version, List<ChallengeData> Challenges)
{
    public QuestDataContainer() : this("", []) { }
}
