/*
 * Tells whether a milestone lies behind the player (Deactivated), underfoot (Active) or ahead
 * (Locked).
 */
namespace Wubbix.Progress;

public enum MilestoneState
{
    None = 0,
    Locked = 1,
    Active = 2,
    Deactivated = 3,
}
