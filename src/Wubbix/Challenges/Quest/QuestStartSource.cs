namespace Wubbix.Challenges;

/// <summary>Where a recipe quest is begun. The names are sent to analytics.</summary>
public enum QuestStartSource
{
    DIY = 0,
    FunArea = 1,
    Gallery = 2,
    Success = 3,
    Retry = 4,
    GetCoins = 5,
    Notification = 6,
    AdSolve = 7,
    Replay = 8,
}
