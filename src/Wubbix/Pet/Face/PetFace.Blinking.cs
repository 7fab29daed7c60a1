/*
 * Runs a blink as a cycle of open, closing, closed and opening, timed by one timer that
 * SetBlinkState puts back to zero. UpdateBlink advances the timer and turns the elapsed share of a
 * transition into the weight of the blink layer. Clips can enter the cycle at any state.
 */
using Wubbix.Services;

namespace Wubbix.Pet;

public sealed partial class PetFace
{
    public enum BlinkState
    {
        Open = 0,
        Closing = 1,
        Closed = 2,
        Opening = 3,
    }

    private BlinkState blinkState;
    private float blinkTimer, nextBlinkTime;

    /// <summary>Clips call it to have a blink at the right moment, or none.</summary>
    public void SetBlinkState(BlinkState state)
    {
        (blinkState, blinkTimer) = (state, 0);
        if (state == BlinkState.Closed) SetBlinkWeight(1);
        if (state != BlinkState.Open) return;
        SetBlinkWeight(0);
        nextBlinkTime = Draw(settings.BlinkIntervalFrom, settings.BlinkIntervalTo);
    }

    private void UpdateBlink()
    {
        if (GateManager.IsGateRequired()) return;
        blinkTimer += Clock.Delta;
        float share = blinkTimer / settings.BlinkTransitionDuration;
        switch (blinkState)
        {
            case BlinkState.Open:
                if (blinkTimer < nextBlinkTime) break;
                // A blink that falls due in a yawn or a drink is dropped, and the same interval
                // has to pass again, since nextBlinkTime is not redrawn.
                if (InYawn() || isDrinkingStarted) blinkTimer = 0;
                else SetBlinkState(BlinkState.Closing);
                break;
            case BlinkState.Closing:
                if (share >= 1) SetBlinkState(BlinkState.Closed);
                else SetBlinkWeight(share);
                break;
            case BlinkState.Closed:
                if (blinkTimer >= settings.BlinkDuration) SetBlinkState(BlinkState.Opening);
                break;
            case BlinkState.Opening:
                if (share >= 1) SetBlinkState(BlinkState.Open);
                else SetBlinkWeight(1 - share);
                break;
        }
    }

    /// <summary>
    /// In sleep the states still change, but the layer stays at 0.
    /// </summary>
    private void SetBlinkWeight(float weight) => blink.Weight = isSleeping ? 0 : weight;
}
