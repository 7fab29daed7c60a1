using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>The player stirs the color out of the jelly; at the end a spiral paints all of it.</summary>
public sealed partial class GuessingGame
{
    private const int MAX_SPIRAL_FRAMES = 145;
    private const float Turns = 8, SpiralRadius = 1.1f * Slimer.BowlRadius;

    // Seconds a frame while testers press the skip button.
    private const float Skip = 15;

    // From here on the bar fills by itself.
    private const float NearlyDone = .9f;

    private const float Looseness = .04f, PushAside = .3f, PushDown = .36f;

    // The bowl as on the drawing board: a little smaller than the creator's, and above the middle.
    private const float View = 1.06f, Rise = .07f;

    private SecretBrush secret = null!;
    private SlimePainting painting = null!;

    private IEnumerator<Wait> GuessSlimeAnimation(CreateElementColor answer, CreateElementColor guess)
    {
        float initDuration = FirebaseHelper.GetFloat("GuessInitDuration", 5), fadeDuration = FirebaseHelper.GetFloat("GuessFadeDuration", 10);
        float duration = initDuration + fadeDuration;
        var feel = new SlimeFeel(Slimer);
        try
        {
            feel.Loosen(Looseness);
            FingerPanel.Instance?.StirSample(1.5f);
            for (float stirred = 0; stirred < duration + 1;)
            {
                if (GameUtils.IsEditorLeftShift) stirred += Skip;
                if (StirringFinger() is { } finger)
                {
                    if (stirred > initDuration) Paint(Slimer.PointUnder(finger.Position), (stirred - initDuration) / fadeDuration);
                    stirred += Clock.Delta;
                }
                else if (stirred / duration > NearlyDone) stirred += Clock.Delta;
                panel.Stir.Slider.Set(stirred / duration, ease: false);
                if (stirred > duration) panel.Stir.Slider.Finish();
                yield return Wait.Frame;
            }
            OnGuessDiscovered(answer, answer == guess);
            secret.IsFinal = true;
            for (int frame = 0; frame < MAX_SPIRAL_FRAMES; frame++)
            {
                var point = SpiralAt((MAX_SPIRAL_FRAMES - 1f - frame) / MAX_SPIRAL_FRAMES);
                Push(point);
                Paint(point, 1);
                yield return Wait.Frame;
            }
        }
        finally
        {
            feel.RestoreTouch();
        }
    }

    /// <summary>The one that moves on the slime in this frame.</summary>
    private Finger? StirringFinger() =>
        Stage.Fingers.Active is [var finger, ..] && Slimer.IsTouchingSlime(finger) && finger.Movement != Vector2.Zero ? finger : null;

    private void Paint(Vector2 point, float faded)
    {
        secret.Reveal(faded);
        painting.Dab(point, secret);
    }

    /// <summary>From the rim (1) to the middle (0).</summary>
    private static Vector2 SpiralAt(float way)
    {
        float radius = SpiralRadius * MathF.Pow(way, .7f);
        var (sin, cos) = MathF.SinCos(Turns * MathF.Tau * MathF.Pow(way, .3f));
        return radius * new Vector2(cos, sin);
    }

    /// <summary>An unseen spoon ploughs through the jelly.</summary>
    private void Push(Vector2 point)
    {
        var place = Slimer.PlaceOnPicture(point);
        int middleX = Math.Clamp((int)MathF.Round((Slimer.XMax - 1) * place.X), 1, Slimer.XMax - 2);
        int middleY = Math.Clamp((int)MathF.Round((Slimer.YMax - 1) * place.Y), 1, Slimer.YMax - 2);
        for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
        {
            float distance = 1 + MathF.Sqrt(x * x + y * y);
            Slimer.VecData[Slimer.Vi(middleX + x, middleY + y)].Velocity -=
                new Vector3(PushAside * (place.X - .5f), PushAside * (place.Y - .5f), PushDown) / distance;
        }
    }
}
