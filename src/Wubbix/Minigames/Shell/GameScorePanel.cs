/*
 * Shows the score, the best score and the round, with the scores read from AppManager.CurrentGame,
 * which must be set before Reset or RefreshPoints is called. Reset puts the numbers in place
 * without animation, and RefreshPoints moves them after a change. Both share highScoreBroken,
 * which remembers that the star is out, so the celebration comes with the first refresh after the
 * record falls and not with later ones.
 */
namespace Wubbix.Minigames;

/// <summary>Points and record of the running game, and the number of its round. A record that breaks is celebrated once.</summary>
public sealed class GameScorePanel : Component
{
    private const string IDLE = "Idle", IDLE_NEW = "IdleNew", APPEAR_NEW = "AppearNew";

    private static readonly PaperStyle Plaque = new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 30), new Cut(Palette.Plum, Palette.DeepPlum) { Thickness = 7 }.Floating(6)));

    private static readonly TextStyle Best = new(12.5f) { Weight = 135, Color = new(0xFFFFD9E2), Steady = true };
    private static readonly TextStyle BrokenBest = Best with { Color = new(0xFFFFE08A) };

    /// <summary>
    /// A new star starts at double size and turned by -40, shrinks to .9 at .16 seconds and settles
    /// at full size at .26. IDLE_NEW shows it at once, without this entrance.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start(IDLE, new Clip().Of("NewStar").Hide())
        .On(IDLE)
        .On(IDLE_NEW, new Clip().Of("NewStar").Show())
        .On(APPEAR_NEW, new Clip().Of("NewStar").Show().Scale(0, 2).Turn(0, -40).Scale(.16f, .9f, EaseFunc.QuadraticEaseIn).Scale(.26f, 1).Turn(.16f, 0));

    private readonly CreditTextView scoreNumber = new() { Sfx = false }, highScoreNumber = new() { Sfx = false };
    private readonly Label bestWord = new("Best", Best), bestNumber = new("0", Best), roundNumber = new("", new TextStyle(12.5f) { Weight = 140 });
    private readonly Animator newHighScore = new(Moves) { KeepsState = true };
    private Node round = null!;
    private bool highScoreBroken;
    /// <summary>
    /// The points at the last Reset or refresh, kept to tell whether the score has changed.
    /// </summary>
    private int shownPoints;

    /// <summary>Size of the effect that celebrates a record.</summary>
    public float VfxScale { get; init; } = 1;

    internal Node Build()
    {
        var points = new Label("0", TextStyle.Number with { Size = 27, Weight = 150, Color = Palette.Paper });
        round = new("Round", Rect.Bottom(96, 28).PivotAt(.5f, .5f).Shift(0, -14)) { new Paper(PaperStyle.Pill), new Node("RoundNumber", Rect.Fill()) { roundNumber } };
        return new("GameScorePanel", Rect.Top(200, 84).PivotAt(.5f, .5f).Shift(0, -64))
        {
            this, newHighScore, new Paper(Plaque),
            new Node("ScoreNumber", Rect.Centre(180, 34).Shift(0, 12)) { points, scoreNumber },
            new Node("Record", Rect.Centre(180, 18).Shift(0, -19))
            {
                new Row(5) { Align = new(.5f, .5f) },
                new Node("Word", Rect.Centre(10, 18)) { bestWord, new FitText(bestWord) },
                new Node("HighScoreNumber", Rect.Centre(10, 18)) { bestNumber, new FitText(bestNumber), highScoreNumber },
            },
            round,
            new Node("NewStar", Rect.Centre(46, 46).Shift(94, 34)) { new Image("marks/star") }.Hidden(),
        };
    }

    /// <param name="number">Of the round; 0 for games without rounds.</param>
    internal void Reset(int number)
    {
        ShowRound(number);
        var game = AppManager.CurrentGame!;
        shownPoints = game.GetGamePoints();
        scoreNumber.Set(shownPoints, skipAnim: true);
        highScoreNumber.Set(game.GetHighScore(), skipAnim: true);
        // If the record is already broken at a reset, the star is simply there, and RefreshPoints
        // won't celebrate it afterwards.
        ShowBroken(game.IsNewHighScore());
        newHighScore.Fire(highScoreBroken ? IDLE_NEW : IDLE);
    }

    internal void ShowRound(int number)
    {
        round.Active = number > 0;
        roundNumber.Text = "Round " + number;
    }

    public void RefreshPoints()
    {
        var game = AppManager.CurrentGame!;
        // Compared before shownPoints is overwritten; a refresh with unchanged points makes no
        // hop.
        if (game.GetGamePoints() != shownPoints) scoreNumber.Node.Play(Motions.Hop);
        shownPoints = game.GetGamePoints();
        scoreNumber.Set(shownPoints);
        // RefreshRecord stores a beaten record before it refreshes its panel. With a record of 40
        // and a score going from 35 to 45, both numbers therefore go to 45.
        highScoreNumber.Set(game.GetHighScore());
        // IsNewHighScore stays false when there was no record before this game, so a first score
        // brings no star.
        if (highScoreBroken || !game.IsNewHighScore()) return;
        ShowBroken(true);
        newHighScore.Fire(APPEAR_NEW);
        VFXManager.Instance?.Show("NewHighScore", Node.Position).SetScaleFactor(VfxScale);
    }

    private void ShowBroken(bool isBroken)
    {
        highScoreBroken = isBroken;
        bestWord.Style = bestNumber.Style = isBroken ? BrokenBest : Best;
    }
}
