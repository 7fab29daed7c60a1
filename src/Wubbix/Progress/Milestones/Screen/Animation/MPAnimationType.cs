namespace Wubbix.Progress;

/// <summary>What moves on the milestone screen. Each has its timing in data/milestone-animations.json.</summary>
public enum MPAnimationType
{
    None = 0,
    Transition = 1,
    IconScale = 2,
    IconFly = 3,
    Scroll = 4,
    ProgressFill = 5,
    PathReward = 6,
    MilestoneReward = 7,
    OpenPanelForGiveReward = 8,
    IconGrayscale = 9,
    FlyBack = 10,
    FirstOpenPanel = 11,
    FestiveEffect = 12,
}
