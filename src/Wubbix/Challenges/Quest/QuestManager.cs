using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>
/// The recipe quest: the player sees a slime and makes it again, ingredient by ingredient. It is cooked in the live slime, so the pet
/// lends its body for as long as the quest lasts.
/// </summary>
public sealed partial class QuestManager : Component, IUpdated
{
    /// <summary>The names are sent to analytics as they stand.</summary>
    public enum State
    {
        Inactive = 0,
        Preview = 1,
        ProtoSelect = 2,
        ProtoStir = 3,
        ColorSelect = 4,
        ColorStir = 5,
        ChildrenSelect = 6,
        ChildrenStir = 7,
        Summary = 8,
        Complete = 9,
        Reward = 10,
        NoEnergy = 11,
    }

    public const string RIGHT = "right", WRONG = "wrong", NOT_APPLICABLE = "na";

    /// <summary>The index from which on films buy help.</summary>
    public const int FIRST_LEVEL_WITH_HELP = 4;

    private const string CURRENT_LEVEL_KEY = "QuestCurrentLevel", PLAYED_KEY = "QuestPlayed";
    private const int NOT_BEGUN = -999;

    private readonly QuestPanel panel;
    private int currentLevelIndex, lastLevelIndex;
    private ChallengeData currentLevelData = new(), userAnswers = new(), results = new();
    private SKImage? levelSlimeIcon, userSlimeIcon;
    private QuestStartSource lastQuestStartSource;
    private State state;
    private float timer, levelTimer;
    private bool previewPlayed;

    public QuestManager() => panel = new(this);

    /// <summary>None before the main scene is there.</summary>
    public static QuestManager? Instance => Stage.Current.Scenes.Get<QuestManager>();

    /// <summary>Counted from 0; far below while no quest is played.</summary>
    public static int CurrentLevelIndex => Instance is { IsActive: true } quest ? quest.currentLevelIndex : NOT_BEGUN;

    /// <summary>Everything that lies over the slime; it belongs on the game's canvas.</summary>
    public Node MainPanel => panel.Node;

    public State CurrentState => state;
    public bool IsActive => state != State.Inactive;
    public bool IsTutorial => currentLevelIndex == 0;

    /// <summary>Only the last slime is left, which is never cooked.</summary>
    public bool IsComplete => currentLevelIndex >= Levels.Count - 1;
    public int LevelsRemaining => Levels.Count - 1 - currentLevelIndex;
    public bool QuestPlayed => Stage.Preferences.Has(PLAYED_KEY) || GetCurrentDisplayLevel() > 1;

    private static List<ChallengeData> Levels => QuestData.Instance.Levels;

    private Slimer Slimer => field ??= Get<Slimer>()!;
    private Kitchen Kitchen => field ??= Stage.Scenes.Get<Kitchen>()!;

    /// <summary>Counted from 1, as menus show it.</summary>
    public static int GetCurrentDisplayLevel() => Math.Min(Levels.Count - 1, Stage.Current.Preferences.GetInt(CURRENT_LEVEL_KEY) + 1);

    /// <summary>The player has no next recipe.</summary>
    public static bool IsAllCooked => Stage.Current.Preferences.GetInt(CURRENT_LEVEL_KEY) >= Levels.Count - 1;

    /// <summary>A level as it is played now.</summary>
    public static ChallengeData GetLevelData(int index) => new(Levels[index]);

    protected override void OnCreate()
    {
        currentLevelIndex = lastLevelIndex = Stage.Preferences.GetInt(CURRENT_LEVEL_KEY);
        stirring = new(Slimer, panel.Stir, () => IsActive);
        panel.Tip.Closed += OnTipClosed;
        Stage.Fingers.Up += OnFingerUp;
    }

    protected override void OnStart()
    {
        QuestData.Instance.VerifyLevels();
        panel.Corners.IsMusicOn = IsMusicOn;
    }

    /// <summary>A window that is closed in the middle leaves nothing behind.</summary>
    protected override void OnDisable() => state = State.Inactive;

    protected override void OnDestroy()
    {
        Stage.Fingers.Up -= OnFingerUp;
        levelSlimeIcon?.Dispose();
        userSlimeIcon?.Dispose();
    }

    public void Update()
    {
        if (!IsActive) return;
        timer += Clock.Delta;
        levelTimer += Clock.Delta;
        moveCamera?.Update();
        if (state is State.Preview or State.Complete)
        {
            UpdateSplash();
            previewPlayed |= Slimer.IsFingerActive;
        }
        if (state == State.NoEnergy) UpdateNoEnergy();
        FadeMusicSwitch();
    }
}
