/*
 * Lays out the dance on the screen: the texts, the arrow with its rings, the progress slider, the
 * home button and the panel for the end. Build makes one RhythmGame and hangs its animators,
 * labels and nodes into a hidden tree. The choreographies are driven by Fire with the names below,
 * and their clips find nodes by name, so a node renamed in Build has to be renamed in its clip,
 * too. ResetView puts the view and the state of a dance back to the start.
 */
namespace Wubbix.Minigames;

public sealed partial class RhythmGame
{
    private const string SHOW = "Show", HIDE = "Hide", IDLE = "Idle", MOVE = "Move", CORRECT = "Correct";

    /// <summary>
    /// Shared by the texts, the arrow and the sample finger, so that they appear in one place.
    /// </summary>
    private const float StepY = 972;

    private static readonly PaperStyle Ring = new(static sheet =>
    {
        using var paint = new SkiaSharp.SKPaint { IsAntialias = true, Style = SkiaSharp.SKPaintStyle.Stroke, Color = SkiaSharp.SKColors.White, StrokeWidth = 8 };
        // Half the stroke of 8 comes off the radius, so the line stays within the sheet: a width
        // of 292 gives a radius of 142 and an outer edge at 146.
        sheet.Canvas.DrawCircle(0, 0, sheet.Width / 2 - 4, paint);
    });

    private static readonly Choreography WordMoves = new Choreography()
        .Start(IDLE, new Clip().Of("Word").Hide())
        .On(IDLE)
        .On(SHOW, new Clip().Of("Word").Show().Opacity(0, 0).Scale(0, .6f).Opacity(.12f, 1).Scale(.2f, 1.08f, EaseFunc.QuadraticEaseOut).Scale(.3f, 1))
        .On(HIDE, new Clip().Of("Word").Show().Opacity(.2f, 0).Scale(.2f, 1.2f).Hide(.2f));

    /// <summary>
    /// The .55 seconds of SHOW have to fit between two digits, which are half an interval apart:
    /// 1.02 seconds at 118 beats a minute.
    /// </summary>
    private static readonly Choreography DigitMoves = new Choreography()
        .Start(IDLE, new Clip().Of("Word").Hide())
        .On(IDLE)
        .On(SHOW, new Clip().Of("Word").Show().Opacity(0, 1).Scale(0, 1.7f).Scale(.14f, .94f, EaseFunc.QuadraticEaseIn).Scale(.22f, 1).Opacity(.42f, 1).Opacity(.55f, .5f))
        .On(HIDE, new Clip().Of("Word").Hide());

    /// <summary>
    /// CORRECT ends at .38 seconds, inside the .4 of AfterSwipe during which Dance fires no MOVE;
    /// made longer, it could be cut off by the next arrow.
    /// </summary>
    private static readonly Choreography ArrowMoves = new Choreography()
        .Start(IDLE, new Clip().Of("Look").Hide())
        .On(IDLE)
        .On(MOVE, new Clip().Of("Look").Show()
            .Of("Arrow").Scale(0, .8f).Scale(.1f, 1.12f, EaseFunc.QuadraticEaseOut).Scale(.22f, 1)
            .Of("Inner").Scale(0, .84f).Opacity(0, 1).Scale(.3f, 1.04f).Opacity(.3f, .6f)
            .Of("Outer").Scale(0, .8f).Opacity(0, .9f).Scale(.5f, 1.25f).Opacity(.5f, 0))
        .On(CORRECT, new Clip().Of("Look").Show()
            .Of("Arrow").Hide().Of("Right").Show().Scale(0, 1.1f).Scale(.08f, 1.35f, EaseFunc.QuadraticEaseOut).Scale(.2f, 1.1f).Scale(.38f, 0, EaseFunc.BackEaseIn)
            .Of("Flash").Show().Scale(0, .5f).Scale(.2f, 1.1f, EaseFunc.QuadraticEaseOut).Opacity(.1f, 1).Opacity(.34f, 0)
            .Of("Inner").Scale(.3f, 1.5f).Opacity(.3f, 0).Of("Outer").Scale(.3f, 1.8f).Opacity(.3f, 0));

    private readonly SliderEaser slider = SliderEaser.Build("StirSlider", Rect.OnBoard(300, 1204, 480, 34).FromBelow());
    private readonly Animator arrow = new(ArrowMoves), digit = new(DigitMoves), getReady = new(WordMoves);
    private readonly Label digitText = new("3", Big(128));
    private readonly Node arrowHolder, swipeFingerPos = new("SwipeFingerPos", Rect.OnBoard(300, StepY, 0, 0));
    private readonly DanceDonePanel levelDonePanel;

    private RhythmGame()
    {
        // Needs the game itself, which a field initialiser can't refer to.
        levelDonePanel = new(this);
        // Both pictures turn with this node, so ShowStep sets one angle for the plain and the
        // right arrow.
        arrowHolder = new("ArrowHolder", Rect.Fill())
        {
            new Node("Arrow", Rect.Centre(176, 176)) { new Group(), new Image("minigames/dance/arrow") },
            new Node("Right", Rect.Centre(176, 176)) { new Group(), new Image("minigames/dance/arrow-right") }.Hidden(),
        };
    }

    private static TextStyle Big(float size) => new(size) { Weight = 160, Color = Palette.Paper, Outline = Palette.Ink, OutlineWidth = 90 };

    /// <summary>Hidden until the pet dances.</summary>
    public static Node Build()
    {
        var game = new RhythmGame();
        var home = PaperButton.Round("HomeButton", Rect.At(new(1, 1), 60, 60).PivotAt(.5f, .5f).Shift(-46, -64), PaperStyle.RoundQuiet, "signs/home", game.OnHomeClicked);
        home.Add(new AndroidBackHandler());
        return new Node("RhythmGame", Rect.Fill())
        {
            game,
            new Node("GetReadyText", Rect.OnBoard(300, StepY, 420, 60)) { game.getReady, new Node("Word", Rect.Fill()) { new Group(), new Label("Get ready!", Big(46)) } },
            new Node("Step", Rect.OnBoard(300, StepY, 260, 260))
            {
                game.arrow,
                new Node("Look", Rect.Fill())
                {
                    new Node("Flash", Rect.Fill()) { new Group(), new Rays() }.Hidden(),
                    new Node("Outer", Rect.Centre(292, 292)) { new Group(), new Paper(Ring) },
                    new Node("Inner", Rect.Centre(236, 236)) { new Group(), new Paper(Ring) },
                    game.arrowHolder,
                },
            },
            new Node("DigitText", Rect.OnBoard(300, StepY, 236, 236)) { game.digit, new Node("Word", Rect.Fill()) { new Group(), new Paper(Ring), new Node("Number", Rect.Fill()) { game.digitText } } },
            game.swipeFingerPos, game.slider.Node, home, game.levelDonePanel.Build(),
        }.Hidden();
    }

    /// <summary>
    /// Leaves expectedDirection and swipeTimer alone: Dance draws a new direction and zeroes the
    /// timer just before it starts to expect swipes.
    /// </summary>
    private void ResetView()
    {
        (currentProgress, blockTimer, finishOnNextInterval, expectingSwipe, gamePaused, claimEnabled) = (0, 0, false, false, false, false);
        levelDonePanel.Hide();
        // IDLE hides the words and the arrow, whatever a dance that was broken off has left
        // showing.
        foreach (var animator in (Animator[])[arrow, digit, getReady]) animator.Fire(IDLE);
        InitSlider();
    }

    private void InitSlider()
    {
        slider.Reset(3);
        slider.SetForMusic();
    }
}
