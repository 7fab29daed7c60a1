namespace Wubbix.Services;

/// <summary>Whether the device has what a service needs.</summary>
public enum DependencyStatus
{
    Available,
    UnavailableOther,
}
