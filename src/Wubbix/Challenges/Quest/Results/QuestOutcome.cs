using SkiaSharp;

namespace Wubbix.Challenges;

/// <summary>All that a result panel shows.</summary>
/// <param name="Results">"right", "wrong" or "na" for every part; its name says whether all is right.</param>
/// <param name="Answers">What the player has taken.</param>
/// <param name="LevelIcon">The target, and the player's slime.</param>
/// <param name="Stars">0 to 3.</param>
/// <param name="Credits">Have been paid already.</param>
public sealed record QuestOutcome(ChallengeData Results, ChallengeData Answers, SKImage? LevelIcon, SKImage? UserIcon, int LevelIndex, int Stars, int Credits, string LevelCanister)
{
    /// <summary>What the button says that leads on.</summary>
    public string ContinueText { get; init; } = "Continue";

    public bool IsSuccess => Results.LevelName == QuestManager.RIGHT;
}
