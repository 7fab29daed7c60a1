namespace Wubbix.Slime;

/// <summary>How the light on a slime moves. One effect, not a combination.</summary>
public enum SpecialEffect
{
    None = 0,
    LightRotate = 1,
    LightPulse = 2,
    LightFastPulse = 4,
}
