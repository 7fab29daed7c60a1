/*
 * Shows a number beside a picture on a pill. Build lays out the nodes around the label and the
 * animator, and Set then changes the number, the movement and the warning through those two.
 */
namespace Wubbix.Minigames;

/// <summary>What can run out in a game. Few left turn it red.</summary>
/// <param name="picture">Of one of them.</param>
internal class LivesView(string picture, int lowAt)
{
    private const string CHANGE = "Change", RESET = "Reset", LOW = "Low";

    private static readonly PaperStyle Alarm = PaperStyle.Round(Palette.Tomato, Palette.DeepTomato);

    /// <summary>
    /// The clips find their node by name, so "Alarm" here has to match the node in Build.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start(RESET)
        .On(RESET)
        .On(CHANGE, new Clip().Scale(.08f, 1.15f, EaseFunc.QuadraticEaseOut).Scale(.18f, 1).Turn(.08f, 4).Turn(.2f, -4).Turn(.32f, 2).Turn(.4f, 0))
        .Layer("Warning").While(LOW, new Clip().Of("Alarm").Show());

    private static readonly TextStyle Enough = TextStyle.Number with { Size = 22 }, Few = Enough with { Color = Palette.Paper };

    private readonly Label livesText = new("0", Enough);
    private readonly Animator animator = new(Moves) { KeepsState = true };

    public virtual Node Build() => new("LivesView", Rect.At(new(0, 1), 118, 50).PivotAt(.5f, .5f).Shift(81, -65))
    {
        animator, new Paper(PaperStyle.Pill),
        new Node("Alarm", Rect.Fill()) { new Paper(Alarm) }.Hidden(),
        new Node("Picture", Rect.Left(56, 56).PivotAt(.5f, .5f).Shift(26, 1)) { new Image(picture) },
        new Node("LivesText", Rect.Fill(50, 0, 10, 0)) { livesText },
    };

    /// <summary>
    /// The limit itself counts as low: with lowAt 1, both 1 and 0 warn. Alarm and text style follow
    /// the same test, so the light text comes with the red paper.
    /// </summary>
    public void Set(int count, bool anim)
    {
        livesText.Show(count);
        animator.Fire(anim ? CHANGE : RESET);
        animator.Set(LOW, count <= lowAt);
        livesText.Style = count <= lowAt ? Few : Enough;
    }
}
