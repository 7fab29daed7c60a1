namespace Wubbix.Services;

/// <summary>What the player answered when the platform asked about tracking. The numbers are stored.</summary>
public enum TrackingAuthStatus
{
    Error = -1,
    NotDetermined = 0,
    Restricted = 1,
    Denied = 2,
    Authorized = 3,
    NotRequired = 999,
}
