namespace Wubbix.Ads;

/// <summary>The way into the ads plugin: static calls of its classes by name, with the arguments in their order.</summary>
public interface IJavaBridge
{
    object? Call(string javaClass, string method, params object?[] arguments);
}
