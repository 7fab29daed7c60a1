namespace Wubbix.Minigames;

/// <summary>The display of the puffers game: below what all games show, the round, its goals and the moves that are left.</summary>
public sealed class PuffersProgressPanel : MinigamePanelBase
{
    private const string RESET = "Reset", CHANGE = "Change", LOW = "Low";

    /// <summary>So few moves are a warning.</summary>
    private const int LastMoves = 3;

    // Seconds.
    private const float FirstSign = .05f, NextSign = .15f;

    /// <summary>Board units from the upper edge of the screen to the middle of the strip with the goals.</summary>
    private const float StripDown = 184;

    /// <summary>Units of the world that puffers are higher than their strip.</summary>
    private const float Ears = .2f;

    private static readonly TextStyle Word = new(12.5f) { Weight = 135, Color = Palette.Plum }, Figure = TextStyle.Number with { Size = 25, Weight = 150 }, Alarm = Figure with { Color = Palette.DeepTomato };

    private static readonly PaperStyle Strip = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 34), new Cut(Palette.Cream, Palette.Sand) { Thickness = 7 }.Floating(6)));

    private static readonly Choreography MovesOfNumber = new Choreography()
        .Start(RESET).On(RESET)
        .On(CHANGE, new Clip().Scale(.08f, 1.3f, EaseFunc.QuadraticEaseOut).Scale(.24f, 1))
        .Layer("Warning").While(LOW, new Clip().Scale(.3f, 1.14f).Scale(.6f, 1).Loop());

    private readonly PufferGoalSign[] signs = [.. Enumerable.Range(0, PufferRoundData.MostGoals).Select(static _ => new PufferGoalSign())];
    private readonly Label roundNumber = new("1", Figure), movesNumber = new("0", Figure);
    private readonly Animator movesNumberAnimator = new(MovesOfNumber) { KeepsState = true };
    private PuffersRound? round;
    private int shownMoves;
    private bool skipGoalsDelay;

    /// <summary>In the world: puffers come out from behind the strip with the goals, even if that is still on its way down.</summary>
    public float Curtain => Node.Parent!.Rect!.InWorld(0, 1).Y - StripDown * GameBoard.Pixel - Ears;

    public Node Build()
    {
        var goals = new Node("GoalsPanelFront", Rect.Centre(3 * PufferGoalSign.Width + 24, PufferGoalSign.Height).Shift(0, 3)) { new Row(10) { Align = new(.5f, .5f) } };
        foreach (var sign in signs) goals.Add(sign.Build());
        var goalsPanelBack = new Node("GoalsPanelBack", Rect.Top(560, 88).PivotAt(.5f, .5f).Shift(0, -StripDown))
        {
            new Paper(Strip), Words("Round", -228), new Node("RoundNumber", Rect.Centre(80, 40).Shift(-228, -5)) { roundNumber },
            Words("Moves", 228), new Node("MovesNumber", Rect.Centre(80, 40).Shift(228, -5)) { movesNumberAnimator, movesNumber }, goals,
        };
        // The coins appear where the goals were, clear of all that pops in the jar.
        return Build("PuffersProgressPanel", Rect.Top(236, 104).PivotAt(.5f, .5f).Shift(0, -StripDown), goalsPanelBack);
    }

    /// <summary>Begins a round on the display.</summary>
    public void Show(PuffersRound round)
    {
        this.round = round;
        LieInTheDark(false);
        ShowRound(0);
        roundNumber.Show(round.ShowIndex);
        movesNumberAnimator.Fire(RESET);
        for (int i = 0; i < signs.Length; i++)
        {
            if (i < round.Goals.Count) signs[i].SetGoal(round.Goals[i].Type, round.Goals[i].Left, skipGoalsDelay ? 0 : FirstSign + NextSign * i);
            else signs[i].Hide();
        }
        skipGoalsDelay = false;
        ShowMoves();
    }

    /// <summary>The next round's goals are there at once.</summary>
    public void SkipGoalsDelay() => skipGoalsDelay = true;

    public void RefreshMove()
    {
        if (shownMoves != round!.MovesLeft) movesNumberAnimator.Fire(CHANGE);
        ShowMoves();
    }

    public void RefreshGoals()
    {
        for (int i = 0; i < round!.Goals.Count; i++) signs[i].RefreshGoal(round.Goals[i].Left);
    }

    public void GoalsDisappear()
    {
        foreach (var sign in signs)
            if (sign.Node.Active) sign.DisappearAnim();
    }

    /// <summary>Coins or goals still move.</summary>
    public bool IsBusy() => RoundCoins.Active || Array.Exists(signs, static sign => sign.Node.Active && sign.IsBusy());

    /// <summary>The goal that the hand helps with.</summary>
    public void SetHighlight(int? type)
    {
        foreach (var sign in signs) sign.SetHighlight(sign.Type == type);
    }

    /// <summary>While the first chain is explained, only the jar counts; but the ways home and to the pause stay within reach.</summary>
    public void LieInTheDark(bool isDark)
    {
        Node.Order = isDark ? PuffersGame.BehindTheDisplay + 1 : 0;
        foreach (var way in (ReadOnlySpan<Node>)[QuitButton, PauseButton]) way.MoveTo(isDark ? Node.Parent! : Node);
    }

    private void ShowMoves()
    {
        shownMoves = round!.MovesLeft;
        movesNumber.Show(shownMoves);
        LowCheck();
    }

    /// <summary>Warns as long as something can still be done.</summary>
    private void LowCheck()
    {
        bool isLow = shownMoves <= LastMoves && ((PuffersManager)AppManager.CurrentGame!).Game.IsPlaying();
        movesNumberAnimator.Set(LOW, isLow);
        movesNumber.Style = isLow ? Alarm : Figure;
    }

    private static Node Words(string text, float right) => new(text + "Word", Rect.Centre(90, 20).Shift(right, 24)) { new Label(text, Word) };
}
