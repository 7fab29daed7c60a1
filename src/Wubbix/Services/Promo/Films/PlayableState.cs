namespace Wubbix.Services;

public enum PlayableState
{
    /// <summary>The film never waits.</summary>
    None = 0,
    BeforePause = 1,
    DuringPause = 2,

    /// <summary>All pauses are over.</summary>
    AfterPause = 3,
}
