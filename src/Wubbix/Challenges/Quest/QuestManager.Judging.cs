/*
 * Judges the finished slime against the recipe, turns the verdict into stars and credits, and
 * shows the outcome. ShowSummary leads through it: CheckResults fills results first, because the
 * report, the stars and the question of passing all read them. Each part is RIGHT, WRONG or
 * NOT_APPLICABLE, and the last kind is left out of the count. StartLevel sets questMode, which
 * picks both the rule for the stars and the summary panel.
 */
namespace Wubbix.Challenges;

/// <summary>How well the player's slime matches, and what it is worth.</summary>
public sealed partial class QuestManager
{
    /// <summary>How strictly the slime is judged.</summary>
    public enum SummaryMode
    {
        /// <summary>All or nothing.</summary>
        FailIfAnyWrong = 0,
        /// <summary>
        /// Stars follow the share of right parts and may drop to none, yet the level counts as
        /// passed.
        /// </summary>
        Succeed0to3 = 1,
        /// <summary>
        /// The same with one star as the floor: 1 of 3 parts right gives 1 + 2 * 1/3 = 1.67,
        /// rounded up to 2.
        /// </summary>
        Succeed1to3 = 2,

        /// <summary>Wrong cards are refused at once; stars go down with every one.</summary>
        AlertDuringPlay = 3,
    }

    /// <summary>
    /// Credits are rounded to multiples of CreditStep, and a half goes to the even side: 125 for
    /// three stars is 2.5 steps, which becomes 2, so 100 are paid.
    /// </summary>
    private const int MostStars = 3, CreditStep = 50;

    /// <summary>
    /// Cleared by StartLevel, so mistakes of an earlier try don't cost stars in the next. Only
    /// AlertDuringPlay turns them into stars.
    /// </summary>
    private readonly Dictionary<string, int> levelMistakes = [];
    /// <summary>
    /// Read once in StartLevel and kept, so that one try is judged by one rule from start to end.
    /// </summary>
    private SummaryMode questMode;

    /// <summary>Anything unknown is judged mildly.</summary>
    public static SummaryMode GetSummaryMode()
    {
        var mode = (SummaryMode)FirebaseHelper.GetInt("QuestSummaryMode", 0);
        return Enum.IsDefined(mode) ? mode : SummaryMode.Succeed1to3;
    }

    /// <summary>The slime is done.</summary>
    public void ShowSummary()
    {
        CheckResults();
        ReportResult();
        LeaveBowl();
        // Its picture stands beside that of the target, which wasn't stirred.
        Slimer.Settle();
        Slimer.CreateAllChildObjects();
        SetState(State.Summary);
        // The picture of the try before is released here, just before the field gets its new one.
        userSlimeIcon?.Dispose();
        userSlimeIcon = Slimer.RenderSlimeIcon();
        int stars = GetStarRating(), credits = CreditsFor(stars), level = currentLevelIndex;
        // Only FailIfAnyWrong can fail a level. In the other modes even a slime with wrong parts
        // is saved and leads on.
        bool isPassed = questMode != SummaryMode.FailIfAnyWrong || results.LevelName == RIGHT;
        if (isPassed) SaveQuestSlime(level + 1, stars * 10);
        if (credits > 0) Economics.Instance.AddCredits(credits, "quest", showAnimation: false);
        var outcome = new QuestOutcome(results, userAnswers, levelSlimeIcon, userSlimeIcon, level, stars, credits, currentLevelData.CanisterID)
        {
            ContinueText = lastQuestStartSource == QuestStartSource.Replay ? "Close" : "Continue",
        };
        // The player may leave before these frames have passed, which is why ShowSummaryScreen
        // looks at the state again.
        GameUtils.DelayedFrameActionInvoke(this, () => ShowSummaryScreen(outcome), 4);
        if (!isPassed) return;
        PromoteLevelAndUnlockRewards();
        // After the last level the index is one too high; LevelAt clamps it.
        PrepareBodies(level + 1);
    }

    /// <summary>Compares what was taken with what is in the target.</summary>
    public void CheckResults()
    {
        var (level, answers) = (currentLevelData, userAnswers);
        results = new()
        {
            ProtoAnswer = Judge(level.HasProtoOptions, level.ProtoAnswer, answers.ProtoAnswer),
            ProtoColorAnswer = Judge(level.HasProtoColorOptions, level.ProtoColorAnswer, answers.ProtoColorAnswer),
            DecoAnswer = Judge(level.HasDecoOptions, level.DecoAnswer, answers.DecoAnswer),
            DecoColorAnswer = Judge(level.HasDecoColorOptions && HasBoth(level.DecoAnswer, answers.DecoAnswer), level.DecoColorAnswer, answers.DecoColorAnswer),
            DecoAnswer2 = Judge(level.HasDecoOptions2, level.DecoAnswer2, answers.DecoAnswer2),
            DecoColorAnswer2 = Judge(level.HasDecoColorOptions2 && HasBoth(level.DecoAnswer2, answers.DecoAnswer2), level.DecoColorAnswer2, answers.DecoColorAnswer2),
            CanisterID = level.CanisterID,
        };
        results.LevelName = PartsOf(results).Contains(WRONG) ? WRONG : RIGHT;

        // A colour is judged only if recipe and player both have the decoration. Leaving out a
        // coloured decoration thus costs one part, not two.
        static bool HasBoth(string deco, string other) => deco != ChallengeData.NONE && other != ChallengeData.NONE;
        static string Judge(bool counts, string answer, string taken) => !counts ? NOT_APPLICABLE : answer == taken ? RIGHT : WRONG;
    }

    public int GetStarRating()
    {
        var judged = PartsOf(results).Where(static part => part != NOT_APPLICABLE).ToList();
        int parts = judged.Count, right = judged.Count(static part => part == RIGHT);
        // With nothing to judge nothing can be wrong, and StarsForMistakes would divide by zero.
        if (parts == 0) return MostStars;
        return questMode switch
        {
            SummaryMode.FailIfAnyWrong => right == parts ? MostStars : 0,
            SummaryMode.AlertDuringPlay => StarsForMistakes(levelMistakes.Values, parts),
            SummaryMode.Succeed0to3 => StarsForShare(0, right, parts),
            _ => StarsForShare(1, right, parts),
        };
    }

    /// <summary>In steps that look generous.</summary>
    internal static int CreditsFor(int stars) =>
        (int)MathF.Round((float)stars / MostStars * Economics.Instance.CreditsQuest / CreditStep) * CreditStep;

    /// <summary>Three stars are only for what is all right.</summary>
    internal static int StarsForShare(int least, int right, int parts) =>
        right == parts ? MostStars : Math.Min((int)MathF.Ceiling(least + (float)(MostStars - least) * right / parts), MostStars - 1);

    /// <param name="mistakes">How often a wrong card was tried, for each part where that happened.</param>
    internal static int StarsForMistakes(IReadOnlyCollection<int> mistakes, int parts)
    {
        // A part without an entry is worth 1, one or two mistakes leave .67, three or four .33,
        // more leave nothing. With 4 parts and 2 mistakes in one of them: 3.67 / 4 * 3 = 2.75, cut
        // to 2. Because of the cut, a single mistake already costs the third star.
        float points = parts - mistakes.Count + mistakes.Sum(static count => count switch { 0 => 1, <= 2 => .67f, <= 4 => .33f, _ => 0 });
        return Math.Max(1, (int)(points / parts * MostStars));
    }

    /// <summary>
    /// ReportResult joins the parts in this order, so moving one changes what the breakdown means.
    /// </summary>
    private static string[] PartsOf(ChallengeData data) =>
        [data.ProtoAnswer, data.ProtoColorAnswer, data.DecoAnswer, data.DecoColorAnswer, data.DecoAnswer2, data.DecoColorAnswer2];

    private void ShowSummaryScreen(QuestOutcome outcome)
    {
        if (state != State.Summary) return;
        QuestSummary summary = questMode switch
        {
            SummaryMode.FailIfAnyWrong => panel.Summary,
            SummaryMode.AlertDuringPlay => panel.SummaryV3,
            _ => panel.SummaryV2,
        };
        summary.ShowResults(outcome);
    }

    private void ReportResult() => AppManager.AnalyticsEvent("QuestLevelDone", new()
    {
        ["levelIndex"] = currentLevelIndex.ToString(),
        ["levelName"] = currentLevelData.LevelName,
        ["result"] = results.LevelName,
        ["breakdown"] = string.Join('-', PartsOf(results)),
        ["time"] = levelTimer,
        ["previewPlayed"] = previewPlayed,
        ["StirDurationFactor"] = StirDurationFactor,
        ["energy"] = Economics.Instance.Energy,
    }, sendCountEvent: true);
}
