using Wubbix.Pet;

namespace Wubbix.Progress;

/// <summary>How care for the pet turns into coins and levels.</summary>
public sealed partial class UserData
{
    private const string LEVEL_KEY = "user.level.index", PROGRESS_KEY = "user.level.progress";
    private const string DEFAULT_FILL_POWER = "0.35, 0.35,0.35,0.35,0.35,0.3,0.3,0.3,0.25,0.25,0.25,0.2,0.2";
    private const string DEFAULT_FILL_COINS = "50,50,50,50,100,100,100,200,200";

    /// <summary>Coins for each gauge while the player gets to know the pet.</summary>
    private const int LEARNING_COINS = 50;

    /// <summary>A gauge that has risen by less hasn't risen.</summary>
    private const float LEAST_CHANGE = .00001f;

    /// <summary>So little is missing to the next milestone that it counts as reached.</summary>
    private const float NEARLY_FULL = .98f;

    /// <summary>The index of the milestone that the player stands on.</summary>
    public static int CurrentLevel
    {
        get => Math.Max(0, Stored.GetInt(LEVEL_KEY));
        set => Store(LEVEL_KEY, value > 0 ? value : Math.Min(0, MPService.LastMilestoneIndex));
    }

    /// <summary>The part of the way to the next milestone, 0..1.</summary>
    public static float ProgressInLevel
    {
        get => Math.Clamp(Stored.GetFloat(PROGRESS_KEY), 0, 1);
        set
        {
            Stored.SetFloat(PROGRESS_KEY, value > NEARLY_FULL ? 1 : Math.Max(0, value));
            SetDirty();
        }
    }

    public static int GetMaxLevel() => MPService.GetMaxLevel();

    /// <summary>One of the pet's needs is satisfied: pays coins and brings the next milestone nearer.</summary>
    /// <param name="button">The need's button, where the coins come from.</param>
    /// <param name="change">How far the gauge has risen since it last paid. One full gauge counts at most, or the road would jump after a long game.</param>
    /// <returns>True when there were coins.</returns>
    public static bool OnStatusFill(BottomMenuButton button, float change)
    {
        if (!(change > LEAST_CHANGE)) return false; // also what is no number
        var (coins, progress) = CurrentLevel > 0 || OnBoardingDone ? PayoutFor(Math.Min(change, 1)) : (LEARNING_COINS, 0);
        if (coins > 0) PayOut(button, coins);
        if (progress > 0) MPService.Instance.AddProgress(progress);
        return coins > 0;
    }

    /// <summary>The player stands on the next milestone. Whoever has something to do then listens to <see cref="LevelReachedSignal"/>.</summary>
    public static void GoToNextMilestone()
    {
        CurrentLevel++;
        ProgressInLevel = 0;
        SignalBus.Instance.Fire(new LevelReachedSignal(CurrentLevel));
        AppManager.AnalyticsEvent("LevelUp", new() { ["level"] = CurrentLevel }, sendCountEvent: true);
    }

    /// <summary>The next level of a game without milestones, which begins with a meal.</summary>
    public static void PromoteLevel()
    {
        GoToNextMilestone();
        var levels = CreateData.Instance.PetLevels;
        if (!AppManager.Ready || CurrentLevel >= levels.Count) return;
        if (levels[CurrentLevel].Elements.OfType<CreateElementFood>().FirstOrDefault() is not { } food) return;
        Instance.AddElementToInventory(food);
        DraggableFood.Instance?.Set(food);
    }

    private static (int Coins, float Progress) PayoutFor(float change)
    {
        SpeechBubblesController.ShowIfNeeded();
        float power = GameUtils.GetClamped(FirebaseHelper.GetFloats("StatusFillPowerPerLevel", DEFAULT_FILL_POWER), CurrentLevel);
        int rate = GameUtils.GetClamped(FirebaseHelper.GetInts("StatusFillCoinsPerLevel", DEFAULT_FILL_COINS), CurrentLevel);
        int coins = (int)MathF.Floor(MathF.Round(rate * change) / 10) * 10;
        return (coins, Math.Max(0, power * change));
    }

    private static void PayOut(BottomMenuButton button, int coins)
    {
        Coins += coins;
        CoinsPanel.Instance?.PlusCoinsFly(button.GetBonusPos(), coins);
        button.ShowFillEffect();
        AdvanceOnboarding();
        AppManager.AnalyticsEvent("CreateDone", sendCountEvent: true);
    }
}
