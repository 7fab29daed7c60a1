/*
 * Builds the row of three stars and the moves that turn them golden. Each star is an empty picture
 * with a hidden golden one over it; firing STAR plus a number from 1 to 3 plays the clip that
 * uncovers that many, from left to right.
 */
namespace Wubbix.Challenges;

/// <summary>Three stars, of which as many turn golden as the player has earned.</summary>
internal static class ResultStars
{
    /// <summary>Followed by the number of stars.</summary>
    public const string STAR = "star_";

    private const float Apart = .28f;

    private static readonly Choreography Moves = new Choreography().Start("Empty").On(STAR + 1, Fill(1)).On(STAR + 2, Fill(2)).On(STAR + 3, Fill(3));

    /// <summary>
    /// AnimationUtils sits beside the Animator because the clips call its method by name to play
    /// their sounds.
    /// </summary>
    public static Node Build() => new("Stars", Rect.OnBoard(300, 634, 400, 140))
    {
        new Animator(Moves), new AnimationUtils(), Star(1, -124, -2, 108, 10), Star(2, 0, 4, 138, 0), Star(3, 124, -2, 108, -10),
    };

    private static Node Star(int number, float x, float y, float size, float angle)
    {
        var star = new Node($"Star{number}", Rect.Centre(size, size).Shift(x, y))
        {
            new Image("marks/star-empty"), new Node($"Won{number}", Rect.Fill()) { new Image("marks/star") }.Hidden(),
        };
        star.Angle = angle;
        return star;
    }

    /// <summary>
    /// Star i starts at i × .28, drops from 2.2 times its size within .2 seconds, sounds as it
    /// lands and settles .12 later. For two stars the second starts at .28, sounds at .48 and rests
    /// at .6.
    /// </summary>
    private static Clip Fill(int stars)
    {
        var clip = new Clip();
        for (int i = 0; i < stars; i++)
        {
            float at = i * Apart;
            // The names must match the "Won" nodes built in Star, which count from 1 while the
            // loop counts from 0.
            clip.Of($"Won{i + 1}").Show(at).Scale(at, 2.2f).Scale(at + .2f, .92f, EaseFunc.CubicEaseIn).Scale(at + .32f, 1)
                .Cue(nameof(AnimationUtils.PlayAudioFromManager), at + .2f, "ItemOk");
        }
        return clip;
    }
}
