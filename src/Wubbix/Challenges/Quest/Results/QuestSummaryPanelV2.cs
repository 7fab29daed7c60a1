/*
 * Shows a result graded by stars, where the player can go on whatever the grade. ShowResults
 * resets the sheet and lines up the jars, the mark of each part, the stars, the buttons and the
 * host, in that order. Update drives the Lineup, and OnRevealed sends the gems flying once the
 * host has had its turn.
 */
namespace Wubbix.Challenges;

/// <summary>The result where every slime counts: the better it matches, the more stars.</summary>
internal sealed class QuestSummaryPanelV2 : Component, QuestSummary, IUpdated
{
    /// <summary>
    /// Each delay is the wait before its own step, counted from the step before it.
    /// </summary>
    private const float DelayBeforeCanisters = .3f, DelayBreakdown = .8f, DelayBeforeStars = .8f, DelayZozoAppear = .2f;

    // By the number of stars, which need their time to turn golden.
    private static readonly float[] DelayAfterStars = [0, .5f, 1, 1.5f];

    private readonly ResultSheet sheet = new();
    private readonly Lineup lineup;
    private readonly Node continueButton, retryButton, buttonsPanel;
    private QuestOutcome outcome = null!;

    /// <param name="name">There are two of these panels.</param>
    public QuestSummaryPanelV2(string name, QuestManager quest)
    {
        lineup = new(OnRevealed);
        retryButton = PaperButton.Secondary("RetryButton", Rect.Centre(216, 90), "Retry", () => quest.OnPlayRetry(outcome.LevelIndex));
        continueButton = PaperButton.Primary("ContinueButton", Rect.Centre(284, 90), "Continue", () => quest.OnPlayContinue(outcome.LevelIndex + 1));
        buttonsPanel = new("ButtonsPanel", ResultSheet.At(300, 640, 560, 90)) { new Row(16) { Align = new(.5f, .5f) }, retryButton, continueButton };
        _ = new Node(name, Rect.Fill()) { this, sheet.Behind, sheet.Sheet, buttonsPanel }.Hidden();
    }

    public void ShowResults(QuestOutcome outcome)
    {
        this.outcome = outcome;
        Node.Active = true;
        sheet.Reset(outcome);
        sheet.Canisters.Active = buttonsPanel.Active = false;
        // Three stars can't be bettered, so only the button that leads on is left.
        retryButton.Active = outcome.Stars < 3;
        continueButton.GetBelow<Label>()!.Text = outcome.ContinueText;
        List<LineupData> steps = [new(sheet.Canisters, Delay: DelayBeforeCanisters)];
        // AddRange runs through Analyse right away, so all chips are set before the Lineup starts.
        steps.AddRange(sheet.Analyse(outcome).Select(static part => new LineupData(part.Row, part.IsRight ? ResultChip.RIGHT : ResultChip.WRONG, DelayBreakdown)));
        // Without stars the step is left out, as there is no move called "star_0". The buttons
        // then follow the last mark in the next frame, because their delay for 0 stars is 0.
        if (outcome.Stars > 0) steps.Add(new(sheet.Stars, ResultStars.STAR + outcome.Stars, DelayBeforeStars));
        // Stars serves as an index here and must lie between 0 and 3. With two stars the buttons
        // wait 1 second, longer than the .6 the stars take to fill.
        steps.Add(new(buttonsPanel, Delay: DelayAfterStars[outcome.Stars]) { Then = () => sheet.Announce(outcome) });
        steps.Add(HostStep());
        lineup.Start(steps);
    }

    public void Update() => lineup.Update(Clock.Delta);

    /// <summary>The host may prefer not to see what didn't work out.</summary>
    private LineupData HostStep()
    {
        if (outcome.Stars == 3) return new(sheet.Success, Delay: DelayZozoAppear) { Sound = "LevelWin" };
        // The setting counts as 1 if nothing else is given; any other value hides the host.
        bool isSeen = FirebaseHelper.GetInt("QuestSummaryZozoOnFail", 1) == 1;
        var host = outcome.Stars > 0 ? sheet.Mild : sheet.Fail;
        // A step without a node still plays its sound and takes its time, so the ending sounds the
        // same with or without the host.
        return new(isSeen ? host : null, Delay: DelayZozoAppear) { Sound = outcome.Stars > 0 ? "LevelMild" : "LevelLose" };
    }

    private void OnRevealed()
    {
        // The gems start from the button that leads on, which the buttons step has made visible by
        // now.
        if (outcome.Credits > 0) sheet.SendGems(continueButton, outcome.Credits);
        else Economics.Instance.AddCredits(0, "other", showAnimation: true);
    }
}
