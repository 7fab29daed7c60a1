using Engine;

namespace Wubbix.Pet;

/// <summary>The pet says what it needs.</summary>
public sealed partial class SpeechBubblesController : Component
{
    public static void ShowIfNeeded() { }
}
