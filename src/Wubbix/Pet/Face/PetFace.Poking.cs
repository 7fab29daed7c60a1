/*
 * Blends the poke layer in and out through the cycle Unpoke, Poking, Poke, Unpoking. UpdatePoke
 * reads both eyes, FeelPoke reacts while a finger is in one, and MovePoke then carries the weight
 * on. State changes go through SetPokeState, which restarts the timer that both the blend and the
 * forgetting measure by. Pokes in close succession are counted, and too many end in a scream that
 * suspends the cycle.
 */
namespace Wubbix.Pet;

/// <summary>Fingers in the eyes: funny at first, then no longer.</summary>
public sealed partial class PetFace
{
    public enum PokeState
    {
        Unpoke = 0,
        Poking = 1,
        Poke = 2,
        Unpoking = 3,
    }

    private const float ScreamSeconds = 3;

    // A pet that has just been happy takes no offence.
    private const float Patience = 4;

    /// <summary>Seconds without a finger in the eye until all is forgotten.</summary>
    private const float Memory = 1.5f;

    private PokeState pokeState;
    private float pokeTimer, pokeWeightFrom, pokesToScream;

    // Since the pet last forgot or screamed.
    private int pokeCounter;
    private bool leftPoke, rightPoke;

    private void UpdatePoke()
    {
        pokeTimer += Clock.Delta;
        // The timer has already advanced, so a blend interrupted by a scream jumps ahead when it
        // resumes.
        if (isScreaming || InBrushingTeethAnimation()) return;
        // An eye that was poked when it began opens again.
        bool hasOtherCares = IsSick || IsInLove;
        bool left = !hasOtherCares && leftEye.DetectPoking(), right = !hasOtherCares && rightEye.DetectPoking();
        bool isNew = (left && !leftPoke) || (right && !rightPoke);
        (leftPoke, rightPoke) = (left, right);
        if (left || right) FeelPoke(isNew);
        else if (pokeState == PokeState.Poke) SetPokeState(PokeState.Unpoking);
        MovePoke();
    }

    private void FeelPoke(bool isNew)
    {
        if (isNew && timerFromHappy > Patience && Sponge.Instance?.IsCurrentlyInUse() != true)
        {
            // Compared before this poke is counted: with a limit of 7, eight counted pokes must
            // have gone before, so the ninth screams. A limit of 0 or less turns screaming off.
            if (pokesToScream > 0 && pokeCounter > pokesToScream) Scream();
            else SetTriggerRandomInt("PokeMouth", 3);
        }
        animator.Set("PokeLeft", leftPoke);
        animator.Set("PokeRight", rightPoke);
        if (pokeState is not (PokeState.Unpoke or PokeState.Unpoking)) return;
        // A poke while the layer is still fading out starts from the weight reached so far, which
        // avoids a jump.
        pokeWeightFrom = poke.Weight;
        pokeCounter++;
        SetPokeState(PokeState.Poking);
    }

    private void Scream()
    {
        isScreaming = true;
        animator.Fire("Scream");
        AppManager.AnalyticsEvent("pokeScreaming", sendCountEvent: true);
        pokeCounter = 0;
        GameUtils.DelayedActionInvoke(this, () => isScreaming = false, ScreamSeconds);
    }

    private void MovePoke()
    {
        float share = Math.Clamp(pokeTimer / settings.PokeTransitionDuration, 0, 1);
        if (pokeState == PokeState.Poking)
        {
            SetPokeWeight(FaceMath.Mix(pokeWeightFrom, 1, share));
            if (share >= 1) SetPokeState(PokeState.Poke);
        }
        else if (pokeState == PokeState.Unpoking)
        {
            // Starts from full weight, because only Poke leads to Unpoking.
            SetPokeWeight(1 - share);
            if (share >= 1) SetPokeState(PokeState.Unpoke);
        }
        else if (pokeState == PokeState.Unpoke && pokeTimer > Memory) pokeCounter = 0;
    }

    private void SetPokeState(PokeState state) => (pokeState, pokeTimer) = (state, 0);

    private void SetPokeWeight(float weight) => poke.Weight = isSleeping ? 0 : weight;
}
