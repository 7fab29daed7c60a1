namespace Wubbix.Progress;

/// <summary>What a reward is. The names are those of the milestone list and of analytics.</summary>
public enum MPRewardType
{
    unknown = -1,
    proto = 0,
    deco = 1,
    color = 2,
    food = 3,
    iriscolor = 4,
    accessory = 5,
    features = 6,
}
