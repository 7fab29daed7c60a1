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

    private Button? last;
    private Vector2 place;
    private float seconds;

    public void Update()
    {
        seconds += Math.Min(stage.Clock.RealDelta, LongestFrame);
        if (seconds > LongestBetween) last = null;
    }

    public void Remember(Touch tap)
    {
        if (tap.Tapped?.Get<Button>() is { } button) (last, place, seconds) = (button, tap.Position, 0);
    }

    /// <summary>Takes a press away from any other button, unless both feel every tap.</summary>
    public void Claim(Touch touch)
    {
        if (last is null || touch.Tapped?.Get<Button>() is not { } next || next == last || (last.FeelsEveryTap && next.FeelsEveryTap)) return;
        if (Vector2.Distance(touch.Position, place) > SamePlace * stage.Screen.Dpi / 100) return;
        touch.KeepForDragging();
        seconds = 0;
    }
}
