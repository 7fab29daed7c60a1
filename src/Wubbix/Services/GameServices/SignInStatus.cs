/*
 * Tells how a sign-in ended; only Success leads to reporting earned achievements.
 */
namespace Wubbix.Services;

public enum SignInStatus
{
    Success,
    InternalError,
    Canceled,
}
