namespace Wubbix.Services;

/// <summary>What is asked at the first start.</summary>
public enum GateMode
{
    None = 0,
    PrivacyButton = 1,

    /// <summary>The player ticks a box before going on.</summary>
    PrivacyCheckbox = 2,

    AgeYear = 3,
}
