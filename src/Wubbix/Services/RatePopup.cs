namespace Wubbix.Services;

/// <summary>Asks for stars.</summary>
public sealed partial class RatePopup : Panel
{
    /// <summary>True when the player was asked.</summary>
    public bool ShowIfNeeded(Action? callback = null) => false;
}
