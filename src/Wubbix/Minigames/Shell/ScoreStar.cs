/*
 * Keeps a star at scale zero until Pop fires the clip that throws it onto the screen and plays its
 * sound on the way.
 */
namespace Wubbix.Minigames;

/// <summary>One of the stars that cheer at the end of a game. Each has its own note.</summary>
public sealed class ScoreStar : Component
{
    private const string POP = "Pop";

    /// <summary>
    /// The star starts at double size and shrinks to .88 by .14 seconds; the note is cued at .1,
    /// just ahead of that.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start("Hidden", new Clip().Scale(0, 0))
        .On(POP, new Clip().Scale(0, 2).Turn(0, -30).Opacity(0, 0).Opacity(.05f, 1).Cue(nameof(PlayPopSfx), .1f)
            .Scale(.14f, .88f, EaseFunc.QuadraticEaseIn).Turn(.14f, 4).Scale(.24f, 1.06f).Scale(.34f, 1).Turn(.3f, 0));

    /// <summary>Its note.</summary>
    public required string Sound { get; init; }

    private readonly Animator animator = new(Moves);

    internal Node Build(Rect place, float tilt)
    {
        var picture = new Node("Picture", Rect.Fill()) { new Image("marks/star") };
        // The tilt sits on the inner picture, because the clip turns the outer node and ends at 0.
        picture.Angle = tilt;
        return new("ScoreStar", place) { this, animator, picture };
    }

    public void Pop() => animator.Fire(POP);

    public void PlayPopSfx() => AudioManager.Instance.Play(Sound);
}
