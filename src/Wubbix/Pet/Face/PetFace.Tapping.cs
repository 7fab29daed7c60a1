/*
 * Turns a short, nearly still touch on the slime near the face into a reaction. OnFingerUp only
 * notes the tap, and AnswerTap, called from LateUpdate, acts on it after Update has dealt with
 * poking.
 */
using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>A quick touch beside the eyes: boop.</summary>
public sealed partial class PetFace
{
    private const float TapSeconds = .25f, TapPixels = 12;

    // From the middle of the face, in units of the world.
    private const float FaceReach = 2;

    private bool isTapped;

    private void OnFingerUp(Finger finger)
    {
        if (finger.Age > TapSeconds || Vector2.Distance(finger.Position, finger.StartPosition) > TapPixels || !Slimer.IsTouchingSlime(finger)) return;
        if (Camera.Main is not { } camera) return;
        var at = camera.ToPlane(finger.Position);
        isTapped = Vector2.Distance(new(at.X, at.Y), new(Node.Position.X, Node.Position.Y)) < FaceReach;
    }

    private void AnswerTap()
    {
        if (isTapped && isSleeping) WubbixMenu.Instance?.OnTapSleep();
        else if (isTapped && !IsBeginning && !leftPoke && !rightPoke && (InIdle() || IsSulking)) SetTriggerRandomInt("PetTap", 3);
        // Cleared even when nothing answered, so a tap at a bad moment isn't played later.
        isTapped = false;
    }
}
