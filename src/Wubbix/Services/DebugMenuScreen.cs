namespace Wubbix.Services;

/// <summary>Short cuts for testers.</summary>
public sealed partial class DebugMenuScreen : Component
{
    public static void Show() { }
    public static void Hide() { }
}
