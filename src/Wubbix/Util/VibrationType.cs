namespace Wubbix.Util;

/// <summary>How hard a touch is felt. Stored with slimes.</summary>
public enum VibrationType
{
    None,
    Light,
    Medium,
    Heavy,
}
