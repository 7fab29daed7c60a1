/*
 * Kinds of pulse, each turned into a strength and a length by VibrationManager.
 */
namespace Wubbix.Util;

public enum HapticType
{
    Selection,
    Success,
    Warning,
    Failure,
    LightImpact,
    MediumImpact,
    HeavyImpact,
    RigidImpact,
    SoftImpact,
    None,
}
