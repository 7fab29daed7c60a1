using System.Numerics;
using static Wubbix.Look.FaceMath;
using static Wubbix.Look.FaceNumber;

namespace Wubbix.Look;

/// <summary>Plays the pet's acting: each layer has its say about the face's numbers, from breathing up to photographs.</summary>
public sealed class FaceAnimator : Animator
{
    private readonly FaceActing acting;
    private readonly FaceLayer breath, expressions, poke, emotions, photo;
    private readonly AnimatorLayer voice, blink;
    private readonly FaceVoice mouth;
    private readonly FaceGaze gaze = new();
    private bool wasEmotional;

    public FaceAnimator(FaceActing acting) : base(acting.Plan)
    {
        this.acting = acting;
        KeepsState = true;
        (breath, expressions, poke, emotions, photo) = (Face("Base"), Face("Expressions"), Face("Poke"), Face("DailyEmotions"), Face("Photo"));
        (voice, blink) = (Layer("VoiceRepeat")!, Layer("Blink")!);
        foreach (var layer in new[] { poke.Layer, voice, emotions.Layer, blink, photo.Layer }) layer.Weight = 0;
        mouth = new(acting);
        expressions.Face.Take(acting.Pose("hidden"));
    }

    public FaceAppetite Appetite { get; } = new();

    /// <summary>The face as it is seen now.</summary>
    public FacePose Shown { get; } = new();

    /// <summary>Where each eye is asked to look: up to <see cref="FaceGaze.FarthestIris"/> to the right and up.</summary>
    public void Look(Vector2 left, Vector2 right) => gaze.Turn(left, right);

    protected override void Pose()
    {
        TakeOverFromEmotion();
        breath.Act();
        expressions.Act();
        Shown.Take(expressions.Face);
        Shown[Breath] = MathF.Max(Shown[Breath], breath.Face[Breath]);
        gaze.Lead(Shown, Flag("EyesFollow"), Clock.Delta);
        Appetite.Lead(Shown, Clock.Delta);
        poke.Act();
        poke.Pull(Shown);
        mouth.Speak(Shown, voice.Weight, Number("VoiceRepeatBlend"), Number("CloseMouthWideBlend"), Number("OpenMouthWideBlend"));
        emotions.Act();
        emotions.Replace(Shown);
        Blink();
        photo.Act();
        photo.Replace(Shown);
    }

    private FaceLayer Face(string layer) => new(Layer(layer)!, acting);

    /// <summary>Whatever the pet does after an emotion goes on from the face that it has.</summary>
    private void TakeOverFromEmotion()
    {
        bool isEmotional = emotions.Layer.Weight > 0;
        if (wasEmotional && !isEmotional)
        {
            expressions.Face.Take(emotions.Face);
            expressions.Layer.Restart();
        }
        wasEmotional = isEmotional;
    }

    /// <summary>A shut or smiling eye stays as it is.</summary>
    private void Blink()
    {
        float weight = blink.Weight;
        if (weight <= 0) return;
        for (int side = 0; side < 2; side++)
        {
            Shown[LidL, side] += (1 - Shown[LidL, side]) * weight;
            Shown[BrowL, side] = Mix(Shown[BrowL, side], -3, weight);
        }
    }
}
