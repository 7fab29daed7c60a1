/*
 * Brings the different ways into a quest together in StartLevel, which resets the try, prepares
 * panel and bodies and perhaps shows an ad. Begin follows the ad, or comes at once without one,
 * and borrows the pet's body if no quest is active yet. ShowLevel then calls StartLevelAfterAd,
 * which sets the level's index, data and empty answers before ShowChallenge puts the target on
 * view. When IsComplete holds, it ends in the Complete state instead of a preview to play.
 */
using Wubbix.Ads;
using Wubbix.Pet;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>A level begins: perhaps after an ad, then with its name, then with the slime itself.</summary>
public sealed partial class QuestManager
{
    /// <summary>
    /// Stands for the level kept in the preferences. It is looked up before the ad for the
    /// preparations, and again after it for the level itself.
    /// </summary>
    private const int SAVED_LEVEL = -1;

    public void OnPlayFromDIY() => StartLevel(QuestStartSource.DIY, showSplash: true, skipAd: false, SAVED_LEVEL);
    public void OnPlayFromFunArea() => StartLevel(QuestStartSource.FunArea, showSplash: true, skipAd: false, SAVED_LEVEL);
    public void OnPlayFromGallery() => StartLevel(QuestStartSource.Gallery, showSplash: true, skipAd: false, SAVED_LEVEL);
    public void OnPlayFromGetCoins() => StartLevel(QuestStartSource.GetCoins, showSplash: true, skipAd: false, SAVED_LEVEL);

    /// <summary>Nobody is torn out of a running quest or of anything else that is done to the slime.</summary>
    public void OnPlayFromNotification()
    {
        // The pattern fits only a pet whose body is lent, so a missing pet doesn't stop the quest.
        if (!IsActive && WubbixManager.Instance is not { IsBodyLent: true }) StartLevel(QuestStartSource.Notification, showSplash: true, skipAd: true, SAVED_LEVEL);
    }

    public void OnPlayRetry(int level) => StartLevel(QuestStartSource.Retry, showSplash: false, skipAd: false, level);

    /// <summary>Cooks a slime of the gallery once more.</summary>
    /// <param name="levelName">What the slime is called.</param>
    public void OnReplay(string levelName)
    {
        int level = Levels.FindIndex(data => data.LevelName == levelName);
        // The check matters beyond the warning: FindIndex gives -1 for an unknown name, and
        // StartLevel would take that for SAVED_LEVEL.
        if (level >= 0) StartLevel(QuestStartSource.Replay, showSplash: false, skipAd: false, level);
        else Log.Warning($"There is no recipe for \"{levelName}\" any more.");
    }

    /// <param name="level">Its index; -1 for the one that the player has reached.</param>
    /// <exception cref="InvalidOperationException">There are no levels.</exception>
    public void StartLevel(QuestStartSource from, bool showSplash, bool skipAd, int level)
    {
        // LevelAt couldn't clamp to an empty list: its upper bound would be -1, below the lower
        // one.
        if (Levels.Count == 0) throw new InvalidOperationException("There are no recipes.");
        Stage.Preferences.SetInt(PLAYED_KEY, 1);
        lastQuestStartSource = from;
        AppManager.CrashlyticsLog($"Starting quest level {level}");
        AppTimer.Instance.Start(TimerSection.questTime);
        questMode = GetSummaryMode();
        levelMistakes.Clear();
        PopulateButtons();
        panel.HintConfirm.Node.Active = false;
        HideHintButton();
        // The present value serves as the default, so it stays as it is when nothing is
        // configured.
        StirDurationFactor = FirebaseHelper.GetFloat("StirDurationFactorQuest", StirDurationFactor);
        stirring.IsAutomatic = FirebaseHelper.GetInt("StirAutoQuest", 1) == 1;
        int wanted = level == SAVED_LEVEL ? Stage.Preferences.GetInt(CURRENT_LEVEL_KEY) : level;
        PrepareBodies(wanted);
        PreparePanel(wanted);
        AppManager.BusyPanelShow(false);
        // Read from left to right: the ad is tried only if nothing before it rules it out, so a
        // player without energy doesn't sit through one. If an ad does start, Begin is left to its
        // callback and must not be called here as well.
        if (IsComplete || skipAd || !Economics.Instance.IsEnergyForQuestAvailable() || !AdManager.ShowIfAvailable(AdFlow.Quest, Begin)) Begin();

        void Begin()
        {
            AppManager.BusyPanelHide();
            // A quest that is already active, as after a retry, has the body and goes straight on.
            if (WubbixManager.Instance is { } pet && !IsActive) pet.LendBody("Quest", ShowLevel);
            else ShowLevel();
        }

        void ShowLevel()
        {
            try
            {
                StartLevelAfterAd(from, showSplash, level);
            }
            catch
            {
                // An active quest is closed down before the exception travels on, which gives the
                // pet its body back.
                OnQuestFinalize();
                throw;
            }
        }
    }

    /// <summary>With the jars, which the target only gets into later.</summary>
    private void PreparePanel(int level)
    {
        var data = LevelAt(level);
        foreach (var jar in panel.TargetJars) jar.Set(null, data.LevelName, data.CanisterID);
        Image.PrepareBelow(panel.Node);
    }

    /// <summary>
    /// Callers may ask for one past the end, as ShowSummary does after the last level; they get the
    /// last recipe.
    /// </summary>
    private static ChallengeData LevelAt(int index) => Levels[Math.Clamp(index, 0, Levels.Count - 1)];

    /// <summary>The target, and whatever else may be poured.</summary>
    private void PrepareBodies(int level)
    {
        var data = LevelAt(level);
        Stage.One<SlimeLooks>().PaintAhead([data.ProtoAnswer, .. data.ProtoOptions]);
    }

    private void StartLevelAfterAd(QuestStartSource from, bool showSplash, int level)
    {
        AppManager.CrashlyticsLog($"Starting quest level {level} after ad");
        panel.Interactable = true;
        levelTimer = 0;
        lastLevelIndex = Stage.Preferences.GetInt(CURRENT_LEVEL_KEY);
        // A saved index may lie beyond a list that has become shorter: 40 with 30 levels gives 29,
        // the last.
        currentLevelIndex = Math.Min(level == SAVED_LEVEL ? lastLevelIndex : level, Levels.Count - 1);
        currentLevelData = GetLevelData(currentLevelIndex);
        userAnswers = new();
        AdManager.ShowIfAvailable(AdFlow.BannerQuest);
        // Only now, because ShowChallenge reads the level's data and index set above.
        ShowChallenge();
        AppManager.SetAnalyticsScreen("Quest", "Quest");
        ShowSplash(showSplash && !IsComplete);
        if (IsComplete)
        {
            // Takes the place of the Preview state that ShowChallenge has just set.
            SetState(State.Complete);
            AudioManager.Instance.Play("Complete");
            Report("QuestComplete", ("startFrom", from.ToString()), ("StirDurationFactor", StirDurationFactor));
            return;
        }
        Report("QuestStartLevel", ("startFrom", from.ToString()), ("energy", Economics.Instance.Energy), ("levelName", currentLevelData.LevelName), ("StirDurationFactor", StirDurationFactor));
    }

    /// <summary>Shows the slime that is to be made.</summary>
    private void ShowChallenge()
    {
        SetState(State.Preview);
        panel.Snapshot.Hide();
        Slimer.SetFrameRate(isGUIMode: false);
        Slimer.EnableSlimeGraphics();
        PreviewAnswer();
        panel.Preview.LevelName = currentLevelData.LevelName;
        // The recipe is given away only when all answers have been earned; otherwise the panel
        // gets null.
        panel.Preview.ShowRecipe(IsSolved ? recipeData : null);
        panel.NoEnergy.Node.Active = false;
        panel.Preview.ShowEnergy(Economics.Instance.GetQuestEnergyCost());
    }

    private void Report(string name, params ReadOnlySpan<(string Key, object Value)> details)
    {
        var data = new Dictionary<string, object> { ["levelIndex"] = currentLevelIndex.ToString() };
        // The indexer lets a repeated key replace the earlier value, where Add would throw.
        foreach (var (key, value) in details) data[key] = value;
        AppManager.AnalyticsEvent(name, data);
    }
}
