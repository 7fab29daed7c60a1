/*
 * Passes a reference through, or throws with its declared type's name.
 */
namespace Wubbix.Util;

public static class ObjectUtils
{
    public static T ThrowIfNull<T>(T? entry) where T : class =>
        entry ?? throw new NullReferenceException("expected entry not to be null: type=" + typeof(T).Name);
}
