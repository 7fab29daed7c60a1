/*
 * Shows an amount with a plus sign, and can pulse and throw stars while it counts. Build comes
 * first, since Set looks up the Plus node that it makes. Set hands the counting to CreditTextView;
 * Play and Stop are separate calls, so whoever drives the count also decides when the sparkle
 * begins and ends.
 */
namespace Wubbix.Minigames;

/// <summary>A line of the result that counts up and sparkles meanwhile.</summary>
public sealed class ScoreElement : Component
{
    private const string HIGHLIGHT = "Highlight";

    private static readonly Choreography Moves = new Choreography()
        .On(HIGHLIGHT, new Clip().Scale(.1f, 1.12f, EaseFunc.QuadraticEaseOut).Turn(.1f, -2).Scale(.3f, 1, EaseFunc.BackEaseOut).Turn(.3f, 0));

    private readonly Animator animator = new(Moves);
    private readonly CreditTextView creditTextView = new();
    private readonly VFXElement starsAndBursts = VFXElement.Build("StarsAndBursts").Get<VFXElement>()!;
    private bool particlesPlaying;

    internal Node Build(Rect place, TextStyle style)
    {
        var (plus, number) = (new Label("+", style), new Label("0", style));
        return new("ScoreElementCoin", place)
        {
            this, animator, new Row(0) { Align = new(.5f, .5f) },
            new Node("Plus", Rect.Centre(10, place.Height)) { plus, new FitText(plus) },
            new Node("CreditTextView", Rect.Centre(10, place.Height)) { number, new FitText(number), creditTextView },
            new Node("Effect", Rect.Centre(0, 0)) { new OutsideLayout(), starsAndBursts.Node },
        };
    }

    public void Set(int value, bool skipAnim, float duration = CreditTextView.DEFAULT_DURATION)
    {
        // Zero and negative amounts go without the plus.
        Node.Find("Plus")!.Active = value > 0;
        creditTextView.Set(value, skipAnim, duration);
    }

    public void Play()
    {
        animator.Fire(HIGHLIGHT);
        // Play may be called repeatedly during a count: each call fires the highlight again, but
        // the stars are started only once until Stop or OnEnable clears the flag.
        if (!particlesPlaying) starsAndBursts.Show();
        particlesPlaying = true;
    }

    public void Stop()
    {
        starsAndBursts.Stop();
        particlesPlaying = false;
    }

    protected override void OnEnable()
    {
        starsAndBursts.Hide();
        particlesPlaying = false;
    }
}
