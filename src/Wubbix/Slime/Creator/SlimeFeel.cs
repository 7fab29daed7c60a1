/*
 * Keeps a snapshot of the live slime's movement, light and sounds, taken when it is constructed,
 * and writes it back on demand. A step creates one before it bends the slime, and afterwards calls
 * RestoreAll, or just RestoreTouch and RestoreSounds when a decoration is undone. Materials and
 * the node's position are not covered.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>How the live slime moves, is lit and sounds: what the steps bend for the show and give back.</summary>
internal sealed class SlimeFeel
{
    /// <summary>
    /// The cap that Blend puts on the movement constraint until the mix is finished.
    /// </summary>
    public const float LoosestWhileMixing = .06f;

    private const float LeastSpeedWhileStirring = .38f;

    private readonly Slimer slimer;

    /// <summary>
    /// Whatever the slime has at this moment counts as its true feel, so no bending may come
    /// before.
    /// </summary>
    public SlimeFeel(Slimer slimer)
    {
        this.slimer = slimer;
        RelativeMovementConstraint = slimer.RelativeMovementConstraint;
        IsFixedDuringSwipe = slimer.IsFixedDuringSwipe;
        PhysicsSpeed = slimer.PhysicsSpeed;
        FingerPressStrength = slimer.FingerPressStrength;
        RefractionLevel = slimer.RefractionLevel;
        TightnessFactor = slimer.TightnessFactor;
        BubbleFrequency = slimer.BubbleFrequency;
        VelocityDecay = slimer.VelocityDecay;
        AmbientLightColor = slimer.AmbientLightColor;
        LightRotation = slimer.DirectionalLight.Node.LocalRotation;
        LightIntensity = slimer.DirectionalLight.Intensity;
        (MoveClip, MovePitch) = (slimer.AudioSlimeMove.Clip, slimer.AudioSlimeMove.Pitch);
        (StartClip, StopClip) = (slimer.AudioSlimeStart.Clip, slimer.AudioSlimeStop.Clip);
    }

    public float RelativeMovementConstraint { get; }
    public bool IsFixedDuringSwipe { get; }
    public float PhysicsSpeed { get; }
    public float FingerPressStrength { get; }
    public float RefractionLevel { get; }
    public float TightnessFactor { get; }
    public float BubbleFrequency { get; }
    public float VelocityDecay { get; }
    public SKColorF AmbientLightColor { get; }
    public Quaternion LightRotation { get; }
    public float LightIntensity { get; }
    public SoundClip? MoveClip { get; }
    public float MovePitch { get; }
    public SoundClip? StartClip { get; }
    public SoundClip? StopClip { get; }

    /// <summary>Lets even a tough slime be stirred.</summary>
    /// <param name="movement">How far its parts may move against each other.</param>
    public void Loosen(float movement)
    {
        slimer.IsFixedDuringSwipe = false;
        slimer.RelativeMovementConstraint = movement;
        // Goes by the saved speed, not the live one, so repeated calls give the same result: .2
        // becomes .38, while .7 stays.
        slimer.PhysicsSpeed = MathF.Max(PhysicsSpeed, LeastSpeedWhileStirring);
    }

    /// <summary>What every step bends.</summary>
    public void RestoreTouch()
    {
        // These four can be given back alone, leaving light, refraction and bubbles as they are
        // now.
        slimer.RelativeMovementConstraint = RelativeMovementConstraint;
        slimer.IsFixedDuringSwipe = IsFixedDuringSwipe;
        slimer.PhysicsSpeed = PhysicsSpeed;
        slimer.FingerPressStrength = FingerPressStrength;
    }

    public void RestoreAll()
    {
        // A setting that a step newly bends has to be saved in the constructor and restored here
        // or in RestoreTouch, or it outlasts the step.
        RestoreTouch();
        slimer.RefractionLevel = RefractionLevel;
        slimer.TightnessFactor = TightnessFactor;
        slimer.BubbleFrequency = BubbleFrequency;
        slimer.VelocityDecay = VelocityDecay;
        slimer.AmbientLightColor = AmbientLightColor;
        slimer.DirectionalLight.Node.LocalRotation = LightRotation;
        slimer.DirectionalLight.Intensity = LightIntensity;
        RestoreSounds();
    }

    public void RestoreSounds()
    {
        (slimer.AudioSlimeMove.Clip, slimer.AudioSlimeMove.Pitch) = (MoveClip, MovePitch);
        (slimer.AudioSlimeStart.Clip, slimer.AudioSlimeStop.Clip) = (StartClip, StopClip);
        // Both resets come after the saved clips are back in place.
        slimer.ResetAudioStart();
        slimer.ResetAudioStop();
    }
}
