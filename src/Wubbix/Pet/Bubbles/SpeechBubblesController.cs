using Engine;

namespace Wubbix.Pet;

/// <summary>The pet says what it needs.</summary>
public sealed partial class SpeechBubblesController : Component
{
    /// <summary>None until the pet's scene is there.</summary>
    public static SpeechBubblesController? Instance => Stage.Current.Scenes.Get<SpeechBubblesController>();

    public static void ShowIfNeeded() { }

    /// <summary>Panels that cover the pet hide what it says.</summary>
    public void SpeechBubbleVisability(bool show) { }
}
