/*
 * Turns a touch on an arrow into calls of onClick. A press sets down and the time of the first
 * repeat; Update repeats while down is set, and a release clicks only if no repeat has come yet.
 * Releasing, leaving and enabling all go through Leave, which stops the repeats.
 */
namespace Wubbix.Services;

/// <summary>An arrow that steps once when tapped, and again and again while it is held.</summary>
internal sealed class AgeSelectorButton(Action onClick) : Component, IPressed, IHovered, IUpdated
{
    private const float HoldInitialDelay = 1, HoldInterval = .2f;

    private static readonly PaperStyle Disc = new(static sheet =>
    {
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Width / 2), new Cut(Palette.Apricot, Palette.DeepApricot) { Edge = 6 });
        sheet.Line("M-13 6L0 -7L13 6", Palette.Paper, 9);
    });

    private bool down, clicked;
    private double nextTriggerTime;

    /// <param name="degrees">The arrow points up without any.</param>
    public static Node Build(string name, Rect place, float degrees, Action onClick)
    {
        var disc = new Node("Disc", Rect.Fill()) { new Paper(Disc) };
        disc.Angle = degrees;
        return new(name, place) { new AgeSelectorButton(onClick), new TouchArea { Margin = 8 }, disc };
    }

    void IPressed.OnPress(Touch touch)
    {
        (down, clicked, nextTriggerTime) = (true, false, Clock.Time + HoldInitialDelay);
        Node.Scale = .92f;
    }

    void IPressed.OnRelease(Touch touch)
    {
        if (down && !clicked) onClick();
        Leave();
    }

    void IHovered.OnExit(Touch touch) => Leave();

    public void Update()
    {
        // Repeats missed in a slow frame are made up for: with one due at 1.0 and the clock at
        // 1.5, those of 1.0, 1.2 and 1.4 run.
        while (down && nextTriggerTime < Clock.Time)
        {
            clicked = true;
            nextTriggerTime += HoldInterval;
            onClick();
        }
    }

    /// <summary>
    /// A button that was switched off while held mustn't go on repeating.
    /// </summary>
    protected override void OnEnable() => Leave();

    private void Leave()
    {
        down = false;
        Node.Scale = 1;
    }
}
