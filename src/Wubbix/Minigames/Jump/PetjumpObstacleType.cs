namespace Wubbix.Minigames;

/// <summary>What makes a bar harder to reach or to stay on.</summary>
[Flags]
public enum PetjumpObstacleType
{
    None = 0,

    /// <summary>Melts away under the pet.</summary>
    ThinningBar = 1,

    Fence = 2,

    /// <summary>A bee that swings over the bar.</summary>
    Swing = 4,

    Canon = 8,

    /// <summary>Shakes the pet to and fro.</summary>
    ShakingBar = 16,
}
