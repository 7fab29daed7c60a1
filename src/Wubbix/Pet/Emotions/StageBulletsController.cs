/*
 * Shows how far the player has come as a row of dots. Build gives each dot its own animator, and
 * EnableBullet fires "Chosen" on one of them and "Idle" on the others.
 */
namespace Wubbix.Pet;

/// <summary>A dot for each step; the present one is larger.</summary>
public sealed class StageBulletsController : Component
{
    private const float Pitch = 52;

    private static readonly PaperStyle Waiting = PaperStyle.Flat(Palette.Cream), Current = PaperStyle.Round(Palette.Tomato, Palette.DeepTomato);

    /// <summary>
    /// The coloured paper lies over the plain one and starts invisible; choosing a dot fades it in
    /// and enlarges the dot.
    /// </summary>
    private static readonly Choreography Moves = new Choreography().Start("Unchosen", new Clip().Of("Current").Opacity(0, 0)).Hold()
        .On("Idle", new Clip().Scale(.15f, 1).Of("Current").Opacity(.15f, 0))
        .On("Chosen", new Clip().Scale(.2f, 1.4f, EaseFunc.BackEaseOut).Of("Current").Opacity(.1f, 1));

    private readonly Animator[] dots;

    private StageBulletsController(int count) => dots = [.. Enumerable.Range(0, count).Select(_ => new Animator(Moves))];

    public static Node Build(Rect place, int count)
    {
        var bullets = new StageBulletsController(count);
        var row = new Node("StageBullets", place) { bullets };
        for (int i = 0; i < count; i++)
        {
            // Centres the row on its place: four dots stand at -78, -26, 26 and 78.
            row.Add(new Node("Bullet" + i, Rect.Centre(26, 26).Shift((i - (count - 1) / 2f) * Pitch, 0))
            {
                bullets.dots[i], new Paper(Waiting),
                new Node("Current", Rect.Fill()) { new Paper(Current) },
            });
        }
        return row;
    }

    public void EnableBullet(int index)
    {
        // An index outside the row leaves no dot chosen.
        for (int i = 0; i < dots.Length; i++) dots[i].Fire(i == index ? "Chosen" : "Idle");
    }
}
