using System.Numerics;

namespace Engine;

/// <summary>
/// Quick taps in one place are all meant for the button that felt the first. What this one brings up under the finger,
/// such as a price, feels the next tap that takes its time.
/// </summary>
internal sealed class QuickTaps(Stage stage)
{
    /// <summary>Seconds.</summary>
    private const float LongestBetween = .5f;

    /// <summary>Seconds that a frame counts at the most: what a button brings up may hold the next tap up.</summary>
    private const float LongestFrame = .2f;

    /// <summary>Hundredths of an inch.</summary>
    private const float SamePlace = 15;

    private Node? button;
    private Vector2 place;
    private float seconds;

    public void Update()
    {
        seconds += Math.Min(stage.Clock.RealDelta, LongestFrame);
        if (seconds > LongestBetween) button = null;
    }

    public void Remember(Touch tap)
    {
        if (IsButton(tap.Tapped)) (button, place, seconds) = (tap.Tapped, tap.Position, 0);
    }

    /// <summary>Takes a press away from any other button.</summary>
    public void Claim(Touch touch)
    {
        if (button is null || touch.Tapped == button || !IsButton(touch.Tapped)) return;
        if (Vector2.Distance(touch.Position, place) > SamePlace * stage.Screen.Dpi / 100) return;
        touch.KeepForDragging();
        seconds = 0;
    }

    private static bool IsButton(Node? node) => node?.Get<Button>() is not null;
}
