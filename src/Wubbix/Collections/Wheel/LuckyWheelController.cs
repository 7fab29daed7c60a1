namespace Wubbix.Collections;

/// <summary>The screen of the lucky wheel.</summary>
public sealed partial class LuckyWheelController : Component
{
    public static void ShowLuckyWheel(Action onShowCallback) { }

    /// <summary>A wheel that is paying out stays.</summary>
    public static void CloseLuckyWheel() { }
}
