namespace Wubbix.Challenges;

/// <summary>A panel that tells the player how well the slime matches.</summary>
public interface QuestSummary
{
    void ShowResults(QuestOutcome outcome);
}
