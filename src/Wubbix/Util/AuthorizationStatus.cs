/*
 * Names three states of a permission; an unset field reads Denied, 0.
 */
namespace Wubbix.Util;

public enum AuthorizationStatus
{
    Denied,
    Authorized,
    NotDetermined,
}
