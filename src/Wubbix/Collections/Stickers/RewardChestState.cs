namespace Wubbix.Collections;

/// <summary>Of the chest that waits for whoever fills a page.</summary>
public enum RewardChestState
{
    Closed = 0,
    ReadyToCollect = 1,
    Collected = 2,
}
