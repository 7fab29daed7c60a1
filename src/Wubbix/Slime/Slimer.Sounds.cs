using System.Numerics;

namespace Wubbix.Slime;

/// <summary>What a touch is answered with: a squish that follows the finger, sounds at its start and end, vibration.</summary>
public partial class Slimer
{
    private const float LoudestPerLength = 3;

    public VibrationType VibrationStart;
    public VibrationType VibrationMove;
    public VibrationType VibrationEnd;

    /// <summary>Finger travel (slime-local) for each vibration.</summary>
    public float VibrationMoveDistance = 1;

    public bool IsStartAudioPlaying = true;

    /// <summary>What remains per frame of the squish that is too loud for the finger's speed.</summary>
    public float MovementSoundDecayDuration = .8f;

    private AudioSource? audioSlimeMove, audioBubble, audioBubblePop, audioDrip, audioPour;
    private TouchSound? audioSlimeStart, audioSlimeStop;
    private Vector3 moveSoundPlace;
    private float targetSlimeMoveAudioVol;
    private float vibrationFingerDistance;

    /// <summary>The squish that loops under the finger.</summary>
    public AudioSource AudioSlimeMove => audioSlimeMove ??= Source("JellyMove", volume: 0, loop: true);
    public AudioSource AudioSlimeStart => StartSound.Source;
    public AudioSource AudioSlimeStop => StopSound.Source;

    public AudioSource AudioBubble => audioBubble ??= Source("bubble-start", .166f);
    public AudioSource AudioBubblePop => audioBubblePop ??= Source("BubbleBurst", .3f);

    /// <summary>For what falls into the slime, and what is poured: whoever lets it fall plays it.</summary>
    public AudioSource AudioDrip => audioDrip ??= Source("Drip", .3f);
    public AudioSource AudioPour => audioPour ??= Source("Pour", .3f, loop: true);

    private TouchSound StartSound => audioSlimeStart ??= new TouchSound(Source("JellyStart", .188f));
    private TouchSound StopSound => audioSlimeStop ??= new TouchSound(Source("JellyStop", .15f));

    public void ResetAudioStart() => StartSound.Reset();
    public void ResetAudioStop() => StopSound.Reset();

    private AudioSource Source(string clip, float volume, bool loop = false)
    {
        var source = Stage.Sounds.NewSource(Stage.Sounds.Effects);
        source.Clip = Stage.Sounds.Clip(clip);
        source.Volume = volume;
        source.Loop = loop;
        return source;
    }

    private void InitSounds()
    {
        StartSound.Remember();
        StopSound.Remember();
        vibrationFingerDistance = 0;
    }

    private void BeginSounds()
    {
        targetSlimeMoveAudioVol = 0;
        // It never stops; its volume decides whether it is heard.
        if (!AudioSlimeMove.IsPlaying) AudioSlimeMove.Play();
        StartSound.ResetWhenOver();
        StopSound.ResetWhenOver();
    }

    private void EndSounds()
    {
        float volume = AudioSlimeMove.Volume, target = targetSlimeMoveAudioVol;
        float kept = volume < target ? .8f : Math.Clamp(MovementSoundDecayDuration, 0, 1);
        AudioSlimeMove.Volume = target + kept * (volume - target);
    }

    private void AnswerTouch(Finger finger, float length)
    {
        if (finger.IsDown) AnswerPress();
        else if (finger.IsUp) VibrationManager.PlayVibration(VibrationEnd);
        else CountTravel(length);
        targetSlimeMoveAudioVol = MathF.Min(MathF.Max(targetSlimeMoveAudioVol, LoudestPerLength * length), 1);
    }

    private void AnswerPress()
    {
        targetSlimeMoveAudioVol = 1;
        AudioSlimeMove.Volume = 1;
        if (IsStartAudioPlaying) StartSound.Play(Stage.Random);
        VibrationManager.PlayVibration(VibrationStart);
    }

    private void CountTravel(float length)
    {
        vibrationFingerDistance += length;
        if (vibrationFingerDistance <= VibrationMoveDistance) return;
        VibrationManager.PlayVibration(VibrationMove);
        vibrationFingerDistance = 0;
    }

    private void OnLetGo() => StopSound.Play(Stage.Random);

    private void OnBubblePopped()
    {
        AudioBubblePop.Play();
        VibrationManager.PlayVibration(VibrationEnd);
    }
}
