namespace Wubbix.Slime;

/// <summary>How far an override reaches.</summary>
public enum SlimeOverrideMode
{
    None = 0,

    /// <summary>Only this showing of the slime.</summary>
    View = 1,

    /// <summary>The slime's own setting, which is saved with it.</summary>
    Store = 2,
}
