using System.Numerics;

namespace Wubbix.Slime;

/// <summary>
/// What happens in the bowl while somebody stirs: the creator and the recipe quest cook with the same steps.
/// They go on only as long as the player stirs, or by themselves.
/// </summary>
/// <param name="goesOn">Answers whether the player is still cooking.</param>
internal sealed class Stirring(Slimer slimer, StirPanel panel, Func<bool> goesOn)
{
    public const float FinalHold = .8f;

    private const float Skip = 5; // seconds a frame while testers press the skip button

    // The colour creeps on by itself, so slowly.
    private const float Creeping = .05f;
    private const float SecondsPerDrip = 1.2f;

    // For so many frames of scattering a tap brings one more piece.
    private const int FramesPerTap = 40;

    // An unseen spoon goes round so often in a second, between these distances from the middle.
    private const float Rounds = .95f, Nearest = .7f, Farthest = 2.3f, Wandering = .37f;

    private double spoonTime;

    private static Clock Clock => Stage.Current.Clock;

    /// <summary>Nobody has to stir.</summary>
    public bool IsAutomatic { get; set; }

    public bool IsStirred => IsAutomatic || slimer.IsFingerActive;

    /// <summary>Seconds of stirring in this frame.</summary>
    public float Seconds => IsStirred ? Clock.Delta : 0;

    public static float Skipped => GameUtils.IsEditorLeftShift ? Skip : 0;

    /// <summary>Moves the unseen spoon on, if there is one. The player's own finger takes its place.</summary>
    public void MoveSpoon()
    {
        if (!IsAutomatic) return;
        spoonTime += Clock.Delta;
        float angle = (float)spoonTime * Rounds * MathF.Tau;
        float far = float.Lerp(Farthest, Nearest, .5f + .5f * MathF.Sin((float)spoonTime * Wandering * MathF.Tau));
        slimer.SimulatePressPoint(slimer.IsFingerTouching ? null : new Vector3(far * MathF.Cos(angle), far * MathF.Sin(angle), 0));
    }

    public void RestSpoon() => slimer.SimulatePressPoint(null);

    /// <summary>Lets what is poured follow the finger, or stop.</summary>
    public void Lead(Pour? pour)
    {
        if (pour is null) return;
        var finger = new Vector2(slimer.LatestFingerPos.X, slimer.LatestFingerPos.Y);
        if (!IsStirred) pour.Stop();
        else if (pour.IsEmitting) pour.MoveTo(Vector2.Lerp(pour.Place, finger, .3f));
        else pour.Play(finger);
    }

    /// <summary>The first half of a colour's way, until it covers the slime.</summary>
    public IEnumerator<Wait> Spread(ColourSpot spot, float seconds, Action<float> show)
    {
        for (float done = 0; done < seconds && goesOn();)
        {
            MoveSpoon();
            done += (IsStirred ? Clock.Delta : Creeping * Clock.Delta) + Skipped;
            float share = Math.Clamp(done / seconds, 0, 1);
            spot.Grow(share);
            show(share);
            panel.Slider.Set(share / 2, ease: true);
            yield return Wait.Frame;
        }
    }

    /// <summary>The second half: the new colour comes to light.</summary>
    public IEnumerator<Wait> Clear(ColourSpot spot, float seconds)
    {
        for (float done = 0; done < seconds && goesOn();)
        {
            MoveSpoon();
            done += Seconds + Skipped;
            float share = Math.Clamp(done / seconds, 0, 1);
            spot.Vanish(share);
            panel.Slider.Set(.5f + share / 2, ease: true);
            yield return Wait.Frame;
        }
    }

    /// <summary>The current decoration falls in, piece by piece, where it is stirred; a tap brings some, too.</summary>
    public IEnumerator<Wait> Scatter(int frames)
    {
        if (slimer.ChildObjectCount == 0) yield break;
        using var pieces = slimer.CreateChildObjects(frames, byTouch: true);
        double lastDrip = double.NegativeInfinity;
        for (int placed = 0; ;)
        {
            while (goesOn() && !IsStirred && !GameUtils.IsEditorLeftShift)
            {
                if (TapOnSlime() is { } finger)
                {
                    slimer.SetLatestFinger(finger);
                    for (int i = 0; i <= frames / FramesPerTap && goesOn(); i++) pieces.MoveNext();
                    break;
                }
                yield return Wait.Frame;
            }
            MoveSpoon();
            if (!pieces.MoveNext()) yield break;
            if (slimer.CurChildren is { } children && children.Count > placed)
            {
                Land(children[^1], ref lastDrip);
                placed = children.Count;
            }
            panel.Slider.Set((float)placed / slimer.ChildObjectCount, ease: true);
            if (goesOn() && !GameUtils.IsEditorLeftShift) yield return Wait.Frame;
        }
    }

    /// <summary>Fills the bar and lets the player enjoy it.</summary>
    public IEnumerator<Wait> HoldAtEnd()
    {
        RestSpoon();
        for (float time = 0; time < FinalHold && goesOn() && !GameUtils.IsEditorLeftShift; time += Clock.Delta)
        {
            panel.Slider.Finish();
            yield return Wait.Frame;
        }
    }

    private static Finger? TapOnSlime() => Stage.Current.Fingers.Active.Find(static finger => finger.IsDown && Slimer.IsTouchingSlime(finger));

    private void Land(ChildSlime piece, ref double lastDrip)
    {
        slimer.VecData[piece.V].Velocity.Z += .2f;
        double now = Clock.Time;
        if (slimer.AudioDrip.IsPlaying || now - lastDrip < SecondsPerDrip) return;
        lastDrip = now;
        slimer.AudioDrip.Pitch = .8f + .4f * Stage.Current.Random.NextSingle();
        slimer.AudioDrip.Play();
    }
}
