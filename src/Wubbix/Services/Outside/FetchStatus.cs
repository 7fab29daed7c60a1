/*
 * Tells how the latest fetch stands; LocalRemoteConfig begins with Pending and then uses only
 * Error and Success.
 */
namespace Wubbix.Services;

public enum FetchStatus
{
    Success,
    Throttled,
    Error,
    OtherFailure,
    Pending,
}
