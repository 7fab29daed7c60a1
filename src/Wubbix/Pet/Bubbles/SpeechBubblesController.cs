namespace Wubbix.Pet;

/// <summary>Lets the pet say what it needs most, once it has needed that for a while.</summary>
public sealed class SpeechBubblesController : Component, IUpdated
{
    // Seconds.
    private const float Patience = 5, SmallTalk = 5;

    private static readonly SpeechBubbleType[] PRIORITY_QUEUE =
        [SpeechBubbleType.Sick, SpeechBubbleType.Dirty, SpeechBubbleType.Tired, SpeechBubbleType.Hungry, SpeechBubbleType.Bored];

    private readonly Dictionary<SpeechBubbleType, SpeechBubbleData> speechBubbleData = new[]
    {
        SpeechBubbleVarient.Data(SpeechBubbleType.Sick, "icons/sore-heart", 90),
        SpeechBubbleVarient.Data(SpeechBubbleType.Dirty, "rooms/mud-2", 84, PictureStyle.Plain),
        SpeechBubbleVarient.Data(SpeechBubbleType.Hungry, "icons/cutlery", 84),
        SpeechBubbleVarient.Data(SpeechBubbleType.Tired, "icons/moon", 84),
        SpeechBubbleVarient.Data(SpeechBubbleType.Bored, "icons/games", 90),
    }.ToDictionary(static data => data.Type);

    private SpeechBubble speechBubble = null!;
    private Routine? delayBeforeShow;

    /// <summary>What was said last was only small talk.</summary>
    private bool lastBubbleShowed;

    private bool initialized;

    /// <summary>None until the pet's scene is there.</summary>
    public static SpeechBubblesController? Instance => Stage.Current.Scenes.Get<SpeechBubblesController>();

    public static bool IsBubbleCickable => FirebaseHelper.GetInt("SpeechBubbleIsClickable", 1) == 1;
    public static bool TrySHowAdOnClick => FirebaseHelper.GetInt("SpeechBubbleTryShowAd", 0) == 1;

    /// <summary>A need counts when less than this is left of it.</summary>
    private static float Lack => FirebaseHelper.GetFloat("SpeechBubbleLack", .01f);

    /// <summary>0: the pet is silent. 2: now and then it also says something when it needs nothing.</summary>
    private static int Mode => FirebaseHelper.GetInt("SpeechBubbleMode", 0);

    public static Node Build()
    {
        var controller = new SpeechBubblesController();
        var animator = new Animator(SpeechBubble.Moves);
        var bubble = SpeechBubble.Build(animator);
        controller.speechBubble = bubble.Get<SpeechBubble>()!;
        return new("SpeechBubbles", Rect.Fill()) { controller, animator, bubble };
    }

    /// <summary>Decides anew what the pet says.</summary>
    public static void ShowIfNeeded() => Instance?.Refresh();

    public void SpeechBubbleVisability(bool show)
    {
        if (show) Refresh();
        else speechBubble.Hide();
    }

    /// <summary>Something has happened that matters more than what the pet is saying or about to say.</summary>
    public void Interrupt()
    {
        delayBeforeShow?.Stop();
        speechBubble.Hide();
        Refresh();
    }

    public void Update()
    {
        if (initialized || !AppManager.Ready) return;
        initialized = true;
        Refresh();
    }

    protected override void OnEnable() => Util.GameUtils.DelayedFrameActionInvoke(this, Refresh, 2);

    protected override void OnDisable()
    {
        delayBeforeShow = null;
        speechBubble.ClearBubble();
    }

    private void Refresh()
    {
        if (IsLive && MaySpeak()) RefreshBubble();
        else speechBubble.Hide();
    }

    /// <summary>Until the player has opened the road, the hand that points at it covers the bubble's place.</summary>
    private static bool MaySpeak() =>
        AppManager.Ready && Mode != 0 && UserData.OnBoardingDone && UserData.CurrentLevel >= FirebaseHelper.GetInt("SpeechBubbleMinLevel", 3) - 1
        && UserData.CustomizePressCount > 0 && UserData.UserOpenedMP > 0 && IsPetFree();

    /// <summary>The player sees the pet, and it isn't busy.</summary>
    private static bool IsPetFree() =>
        WubbixManager.Instance?.GetAppState() is WubbixManager.State.Play or WubbixManager.State.Eat or WubbixManager.State.Wash or WubbixManager.State.Sleep
        && FoodStore.Instance is not { IsActive: true } && BlenderEngine.Instance is not { IsActive: true } && !PetStatus.Sleeping
        && GamesMenu.Instance is not { IsActive: true } && !MilestoneProgressionController.IsDuringLevelUpAnimation && PetFace.Instance is not { IsInLove: true };

    private static bool Holds(SpeechBubbleType need) =>
        need == SpeechBubbleType.Sick ? PetFace.Instance is { IsSick: true } : PetStatus.CurrentPetStatus(Lack).Contains(need.ToString(), StringComparison.Ordinal);

    private void RefreshBubble()
    {
        if (delayBeforeShow is { IsRunning: true }) return;
        foreach (var need in PRIORITY_QUEUE)
        {
            if (!Holds(need)) continue;
            if (!speechBubble.IsVisible || speechBubble.CurrentBubbleData?.Type != need) delayBeforeShow = Run(ShowLater(need));
            return;
        }
        if (Mode == 2 && !lastBubbleShowed) delayBeforeShow = Run(ShowLater(SpeechBubbleType.Bored));
        else speechBubble.Hide();
    }

    private IEnumerator<Wait> ShowLater(SpeechBubbleType need)
    {
        speechBubble.Hide();
        yield return Wait.Seconds(Patience);
        if (!IsPetFree()) yield break;
        if (Holds(need))
        {
            lastBubbleShowed = false;
            Say(need);
        }
        else if (Mode == 2 && FingerPanel.Instance is not { IsBusy: true })
        {
            lastBubbleShowed = true;
            Say(SpeechBubbleType.Bored);
            yield return Wait.Seconds(SmallTalk);
            // Meanwhile a need may have begun.
            delayBeforeShow = null;
            Refresh();
        }
    }

    private void Say(SpeechBubbleType type) => speechBubble.SetAndShow(speechBubbleData[type]);
}
