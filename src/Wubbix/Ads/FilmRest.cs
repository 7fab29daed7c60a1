/*
 * Swaps a button's content for a clock and a countdown while FilmsOfTheDay says that its films are
 * over, and back again afterwards. Allow attaches it and wraps the button's click handler; Look
 * compares the state about once a second and whenever the component is enabled. Whether rest is
 * active is the only record of the state, and the click handler reads it as well.
 */
namespace Wubbix.Ads;

/// <summary>Lets a video's button rest when it has given all it gives in a day, and tells when it will again.</summary>
public sealed class FilmRest : Component, IUpdated
{
    /// <summary>Seconds between two looks at the films.</summary>
    private const double Interval = 1;

    private readonly AdFlow flow;
    private readonly Paper paper;
    private readonly PaperStyle awake;
    private readonly Node content, rest;
    private double lastLook;

    private FilmRest(Node button, AdFlow flow)
    {
        // The button must have a Paper, a Rect and a child named Content, or building fails.
        this.flow = flow;
        (paper, content) = (button.Get<Paper>()!, button.Find("Content")!);
        // Kept to give the button its own look back after the rest.
        awake = paper.Style;
        float height = button.Rect!.Height;
        var time = new Label(TextStyle.Button with { Size = height * .26f, Color = Palette.Ink, Steady = true });
        rest = new Node("Rest", Rect.Fill(0, 0, 0, height * .12f))
        {
            new Row(6) { Align = new(.5f, .5f) },
            new Node("Clock", Rect.Centre(height * .6f, height * .6f)) { new Image("marks/clock") },
            new Node("Text", Rect.Centre(10, height)) { time, new FitText(time), new Countdown(time, FilmsOfTheDay.UntilTomorrow) },
        }.Hidden();
    }

    /// <param name="button">One with a picture and a text.</param>
    /// <returns>The same button.</returns>
    public static Node Allow(Node button, AdFlow flow)
    {
        var films = new FilmRest(button, flow);
        button.Add(films.rest);
        button.Add(films);
        var press = button.Get<Button>()!;
        // Taken before it is replaced, so the button's handler must be set before Allow; one
        // assigned later would push out the check for the rest.
        var watch = press.Clicked;
        press.Clicked = () =>
        {
            // A resting button only hops, and the film isn't started.
            if (films.rest.Active) films.rest.Play(Motions.Hop);
            else watch?.Invoke();
        };
        return button;
    }

    public void Update()
    {
        if (Clock.Time - lastLook > Interval) Look();
    }

    /// <summary>
    /// Brings a button that is shown again up to date at once, rather than after the interval.
    /// </summary>
    protected override void OnEnable() => Look();

    private void Look()
    {
        lastLook = Clock.Time;
        bool isOver = FilmsOfTheDay.AreOver(flow);
        // Nothing is touched unless the state has changed.
        if (isOver == rest.Active) return;
        (rest.Active, content.Active) = (isOver, !isOver);
        paper.Style = isOver ? PaperStyle.ButtonQuiet : awake;
    }
}
