/*
 * Plays the end of the panel by the clock. Play starts one clip for each card and a routine beside
 * them that changes the pet's mood and then closes the panel. The two never signal each other:
 * they keep time only through the shared constants.
 */
namespace Wubbix.Pet;

/// <summary>The four answers fly into the pet.</summary>
public sealed partial class DailyEmotionStep
{
    private const float Shown = 1.3f, Flight = .25f, Chewing = .6f, Joy = .7f;

    private const float MouthBelowMiddle = 560;

    private static readonly float[] Tilts = [4, -4, -3, 3];

    public void Play()
    {
        EnableButtons(false);
        for (int i = 0; i < currentStepItems.Length; i++)
        {
            var card = currentStepItems[i].Node;
            // The height cancels the card's own place, so all end 560 below the middle: card 0
            // stands at 144 and moves by -144 - 560 = -704.
            card.Play(FlyIntoPet(i, -card.Rect!.Position.Y));
        }
        Run(WaitForEnd());
    }

    /// <summary>The pet has swallowed them all.</summary>
    public void OnResultsAnimationFinish() => manager.ClosePanel(showAd: false);

    private static Clip FlyIntoPet(int i, float height)
    {
        float start = i * .07f, leaves = Shown + i * Flight, toMiddle = i % 2 == 0 ? 120 : -120;
        return new Clip()
            .Opacity(0, 0).Opacity(start, 1, Ease.Hold)
            .Scale(start, 1.25f, Ease.Hold).Scale(start + .26f, 1, EaseFunc.BackEaseOut).Scale(leaves, 1).Scale(leaves + Flight, .1f, EaseFunc.QuadraticEaseIn)
            .Turn(0, Tilts[i]).Turn(leaves, Tilts[i]).Turn(leaves + Flight, 30)
            .Move(leaves, default).X(leaves + Flight, toMiddle).Y(leaves + Flight, height - MouthBelowMiddle, EaseFunc.CubicEaseIn)
            .Opacity(leaves + Flight - .02f, 1).Opacity(leaves + Flight, 0, EaseFunc.Linear);
    }

    private IEnumerator<Wait> WaitForEnd()
    {
        var pet = Node.GetBelow<FacePortrait>()!;
        // 1.3 + 4 * .25 = 2.3 seconds, just when the last card, which leaves at 2.05, arrives.
        yield return Wait.Seconds(Shown + DesiredElementCount * Flight);
        pet.Mood = "chew";
        yield return Wait.Seconds(Chewing);
        pet.Mood = "joy";
        yield return Wait.Seconds(Joy);
        OnResultsAnimationFinish();
    }
}
