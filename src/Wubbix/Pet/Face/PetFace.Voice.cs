using Wubbix.Minigames;

namespace Wubbix.Pet;

/// <summary>The pet listens, and repeats what it has heard.</summary>
public sealed partial class PetFace
{
    private const float Quiet = .1f;
    private const float Deviation = .5f, WideAnimSeconds = .1f;

    private float prevLoudness;

    // How wide the mouth is, on its way from one value to the next.
    private float previousValue, wideFrom, wideTo, wideTimer = WideAnimSeconds;

    /// <summary>Notes that fly from the speaking mouth.</summary>
    private readonly Particles speakingParticles = new("speaking");

    /// <summary>The game in which the pet repeats voices opens or closes.</summary>
    public void SetIdleVoiceRepeat(bool enabled)
    {
        IsVoiceRepeating = enabled;
        voice.Weight = enabled ? 1 : 0;
    }

    public void SetVoiceRepeatState(bool enabled)
    {
        inVoiceRepeat = enabled;
        if (enabled) UpdateDissatisfaction();
        else speakingParticles.Stop();
    }

    public void SetVoiceIdleState(bool isListening) => animator.Fire(isListening ? "VoiceRepeatListen" : "VoiceRepeatIdle");

    public void SayHello()
    {
        PlaySound("PimboHello");
        animator.Fire("SayHello");
    }

    private void UpdateVoice()
    {
        MoveWideMouth();
        if (AudioDetection.Instance is not { } game) return;
        game.TryAnimateMouth();
        float loudness = game.CurrentLoudness;
        if (loudness == prevLoudness) return;
        if (loudness < Quiet) loudness = 0;
        prevLoudness = loudness;
        animator.Set("VoiceRepeatBlend", loudness);
        if (loudness > Quiet) ChangeWideMouth();
        if (loudness <= Quiet) speakingParticles.Stop();
        else if (!speakingParticles.IsEmitting) speakingParticles.Play();
    }

    /// <summary>Gives the mouth another vowel.</summary>
    private void ChangeWideMouth()
    {
        wideFrom = previousValue;
        wideTo = Math.Clamp(previousValue + (Stage.Random.NextSingle() - .5f) * Deviation, 0, 1);
        if (wideTo != wideFrom) wideTimer = 0;
    }

    private void MoveWideMouth()
    {
        if (wideTimer >= WideAnimSeconds) return;
        wideTimer += Clock.Delta;
        previousValue = FaceMath.Mix(wideFrom, wideTo, Ease.Soft.At(wideTimer / WideAnimSeconds));
        animator.Set("OpenMouthWideBlend", previousValue);
        animator.Set("CloseMouthWideBlend", previousValue);
    }
}
