namespace Wubbix.Services;

/// <summary>When the player is asked for permissions.</summary>
public enum RequestStage
{
    Disabled = 0,
    GateClose = 1,
    TabChange = 2,
}
