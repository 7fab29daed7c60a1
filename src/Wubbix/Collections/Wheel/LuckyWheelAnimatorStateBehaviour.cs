/*
 * Drives the wheel's entrance and exit from one fixed table of moves: the entrance plays first and
 * passes to a resting state, and the exit starts when DialogDisappear is asked for. Leaving the
 * entrance is what raises OnAnimationFinished.
 */
namespace Wubbix.Collections;

/// <summary>How the wheel comes to the pet and goes again.</summary>
internal sealed class LuckyWheelAnimatorStateBehaviour : Animator
{
    public const string DialogDisappear = "DialogDisappear";

    private const string DialogAppear = "DialogAppear";

    /// <summary>
    /// Wheel and Stand share the same keys, overshooting to 16 at .34 and settling at 0 at .46, so
    /// they must change together; the buttons fade in during that settling.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start(DialogAppear, new Clip()
            .Of("Awning").Y(0, 180).Y(.3f, 0, EaseFunc.CubicEaseOut)
            .Of("Wheel").Y(0, -620).Y(.34f, 16, EaseFunc.CubicEaseOut).Y(.46f, 0)
            .Of("Stand").Y(0, -620).Y(.34f, 16, EaseFunc.CubicEaseOut).Y(.46f, 0)
            .Of("CTA_Buttons").Opacity(0, 0).Opacity(.34f, 0).Opacity(.46f, 1))
        .Then("Shown").State("Shown", new Clip())
        .On(DialogDisappear, new Clip()
            .Opacity(.22f, 1).Opacity(.36f, 0, EaseFunc.Linear)
            .Of("CTA_Buttons").Opacity(.1f, 0, EaseFunc.Linear)
            .Of("Awning").Y(.24f, 180, EaseFunc.QuadraticEaseIn)
            .Of("Wheel").Y(.26f, -1200, EaseFunc.QuadraticEaseIn)
            .Of("Stand").Y(.26f, -1200, EaseFunc.QuadraticEaseIn)
            .Of("JellyHill").Y(.26f, -1200, EaseFunc.QuadraticEaseIn));

    public LuckyWheelAnimatorStateBehaviour() : base(Moves) => Left += state =>
    {
        if (state == DialogAppear) OnAnimationFinished?.Invoke();
    };

    /// <summary>The wheel has come up.</summary>
    public event Action? OnAnimationFinished;
}
