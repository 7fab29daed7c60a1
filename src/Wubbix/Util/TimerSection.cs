namespace Wubbix.Util;

/// <summary>What the player spends time on. The names are sent to analytics as they stand.</summary>
#pragma warning disable IDE1006
public enum TimerSection
{
    playTime,
    createTime,
    questTime,
    paintTime,
    greenscreenTime,
}
