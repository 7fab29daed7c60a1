/*
 * Shows a result as a win or a loss and offers the way on that fits. ShowResults puts the sheet
 * back to its beginning and hands a list of steps to the Lineup, which Update then moves along
 * frame by frame. When the last step is out, OnRevealed deals with the credits. From then on a
 * finger on a successful slime clears the sheet away. Meanwhile Update also checks about once a
 * second whether the solution can be offered for a film.
 */
using Wubbix.Ads;
using Wubbix.Services;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>The result where only a perfect slime counts: on to the next recipe, or another try.</summary>
internal sealed class QuestSummaryPanel : Component, QuestSummary, IUpdated
{
    private const string IDLE = "Idle", SHRINK = "Shrink", DOWN = "Down";
    private const double SolveCheckSeconds = 1;

    private static readonly Choreography SheetMoves = new Choreography().Start(IDLE, new Clip().Y(0, 0)).On(IDLE, new Clip().Y(0, 0), "Back").On(SHRINK, new Clip().Y(.4f, -1200, EaseFunc.QuadraticEaseIn));
    /// <summary>
    /// The names of these moves are the triggers that ShowResults and MakeRoom fire; IDLE brings
    /// both panels back after an earlier result has moved them.
    /// </summary>
    private static readonly Choreography ButtonMoves = new Choreography().Start(IDLE, new Clip().Y(0, 0)).On(IDLE, new Clip().Y(0, 0), "Back").On(DOWN, new Clip().Y(.3f, -30, Ease.Soft));

    private readonly ResultSheet sheet = new();
    private readonly Lineup lineup;
    private readonly Animator shrinkingPanel = new(SheetMoves), buttonsPanel = new(ButtonMoves);
    private readonly Node continueButton, failPanel, solveButton;
    private double lastRewardedCheckTime;
    private bool isMissingFilmReported;
    private QuestOutcome outcome = null!;

    public QuestSummaryPanel(QuestManager quest)
    {
        lineup = new(OnRevealed);
        // The outcome is read when the button is tapped, not here, where it is still null. One
        // button thus serves each result: after level 4 it asks for level 5.
        continueButton = PaperButton.Primary("QuestContinueButton", ResultSheet.At(300, 640, 290, 90), "Continue", () => quest.OnPlayContinue(outcome.LevelIndex + 1));
        solveButton = PaperButton.Video("SolveButton", Rect.Centre(292, 90), "Show me", quest.ShowSolutionTap).Hidden();
        failPanel = new("FailPanel", ResultSheet.At(300, 640, 560, 90))
        {
            new Row(16) { Align = new(.5f, .5f) }, PaperButton.Primary("RetryButton", Rect.Centre(214, 90), "Retry", () => quest.OnPlayRetry(outcome.LevelIndex)), solveButton,
        };
        // The node isn't kept in a variable because the panel is a component on it and reaches it
        // through Node. It stays hidden until ShowResults.
        _ = new Node("QuestSummaryPanel", Rect.Fill())
        {
            this,
            new Node("ShrinkingPanel", Rect.Fill()) { shrinkingPanel, sheet.Behind, sheet.Sheet },
            new Node("ButtonsPanel", Rect.Fill()) { buttonsPanel, continueButton, failPanel },
        }.Hidden();
    }

    public void ShowResults(QuestOutcome outcome)
    {
        this.outcome = outcome;
        // Each new result may report a missing film once more.
        isMissingFilmReported = false;
        Node.Active = true;
        shrinkingPanel.Fire(IDLE);
        buttonsPanel.Fire(IDLE);
        sheet.Reset(outcome);
        continueButton.Active = failPanel.Active = false;
        continueButton.GetBelow<Label>()!.Text = outcome.ContinueText;
        // Building the list runs through Analyse at once, which also prepares the chips. With
        // three parts that count, the marks come .8 seconds apart, the host in the frame after the
        // last, and the button .8 later: a little over 3.2 seconds in all.
        List<LineupData> steps = [.. sheet.Analyse(outcome).Select(static part => new LineupData(part.Row, part.IsRight ? ResultChip.RIGHT : ResultChip.WRONG) { Sound = part.IsRight ? "ItemOk" : "ItemFail" })];
        // Title, mood and stars change in the same step as the host appears, so nothing gives the
        // result away before the last mark.
        steps.Add(new(outcome.IsSuccess ? sheet.Success : sheet.Fail, Delay: 0) { Then = Announce });
        steps.Add(new(outcome.IsSuccess ? continueButton : failPanel) { Sound = outcome.IsSuccess ? "LevelWin" : "LevelLose" });
        lineup.Start(steps);
    }

    public void Update()
    {
        OfferSolution();
        lineup.Update(Clock.Delta);
        // Waits for IDLE so that playing with the slime can't cut the reveal short. MakeRoom
        // leaves IDLE through Shrink, so it runs once for each result.
        if (lineup.Current == Lineup.State.IDLE && outcome.IsSuccess && Slimer.Instance is { IsFingerActive: true }) MakeRoom();
    }

    private void Announce()
    {
        sheet.Announce(outcome);
        if (outcome.IsSuccess) sheet.Stars.Get<Animator>()!.Fire(ResultStars.STAR + outcome.Stars);
    }

    private void OnRevealed()
    {
        // A loss adds 0 credits, which changes no sum but still goes through the call that shows
        // the animation.
        if (outcome.IsSuccess) sheet.SendGems(continueButton, Economics.Instance.CreditsQuest);
        else Economics.Instance.AddCredits(0, "other", showAnimation: true);
    }

    /// <summary>Whoever wants to play with the new slime gets to see all of it.</summary>
    private void MakeRoom()
    {
        shrinkingPanel.Fire(SHRINK);
        sheet.Success.Get<Animator>()!.Fire(HostFigure.LEAVE);
        buttonsPanel.Fire(DOWN);
        lineup.Shrink();
    }

    private void OfferSolution()
    {
        // While a busy panel is open the button keeps its last state, and the time of the last
        // check isn't moved on.
        if (AppManager.IsBusyPanelOn || Clock.RealTime - lastRewardedCheckTime <= SolveCheckSeconds) return;
        lastRewardedCheckTime = Clock.RealTime;
        // HasFilm comes last so that films are asked for, and a missing one reported, only where
        // the other conditions already hold. Outside a quest the level index is -999, which fails
        // the comparison with 4.
        solveButton.Active = !IAPManager.NoAds && QuestManager.CurrentRewardedMode >= QuestManager.RewardedMode.Solve
            && QuestManager.CurrentLevelIndex >= QuestManager.FIRST_LEVEL_WITH_HELP && HasFilm();
    }

    /// <summary>Asked every second; a missing film is reported once for each result.</summary>
    private bool HasFilm()
    {
        bool hasFilm = AdManager.IsAvailable(AdFlow.QuestSolve, sendFailureAnalytics: !isMissingFilmReported);
        // Once set, this stays set until the next ShowResults, even if a film turns up in between.
        isMissingFilmReported |= !hasFilm;
        return hasFilm;
    }
}
