using Wubbix.Collections;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>Leads the pet through its rooms, dresses it, and does what has to be done for it in every frame.</summary>
public sealed partial class WubbixManager : Component, IUpdated, ILateUpdated
{
    /// <summary>The member names are matched against remote lists.</summary>
    public enum State
    {
        Play = 0,
        Eat = 1,
        Wash = 2,
        Sleep = 3,
        Dress = 4,
        Game = 5,
        Rhythm = 6,
        StickersShow = 7,
        VoiceRepeat = 8,
        NonInterruptibleAnim = 9,
    }

    /// <summary>Seconds after the start until the pet may say what it needs.</summary>
    private const float FirstSpeech = 3;

    /// <summary>Seconds that the sticker book needs to cover the pet.</summary>
    private const float BookOpening = 1;

    private const float StickerStep = .08f;

    private readonly List<IFingerHolder> fingerHolders = [];
    private Animator cameraMoves = null!;
    private State state, prevState;
    private float timer, stickersAutoIncreaseTimer;

    /// <summary>None until the pet's scene is there.</summary>
    public static WubbixManager? Instance => Stage.Current.Scenes.Get<WubbixManager>();

    // ---- rooms

    /// <summary>The room that the pet is in.</summary>
    public State GetAppState() => state;

    public bool InPlayMode() => state == State.Play;

    public void RestorePrevState() => SetAppState(prevState);

    /// <summary>The only way from room to room. Going to the room where the pet is shows all of it anew.</summary>
    /// <param name="screenName">How analytics call the room; empty for its own name.</param>
    public void SetAppState(State state, string screenName = "")
    {
        var from = this.state;
        // Games and albums are no place to come back to: they have been closed by then.
        if (IsRoom(from)) prevState = from;
        this.state = state;
        timer = 0;
        TakeCoverAway();
        if (CurrentSlime.Length > 0 && from == State.Dress != (state == State.Dress)) AppManager.Try(() => LoadSavedSlime());
        AppManager.Try(ShowRoom);
        RefreshRoom();
        AppManager.RegisterScreen(screenName.Length > 0 ? screenName : state.ToString());
        SignalBus.Instance.Fire(new GameStateChangedSignal(from, state));
    }

    /// <summary>Brings the scene to the player's step of getting to know the pet.</summary>
    public void SetOnboardingState()
    {
        BottomMenu.Instance?.SetOnboardingState();
        DirtManager.Instance?.ReadStatus();
        RefreshTop();
    }

    /// <summary>Something that the player carries over the pet, or drops into the blender, holds this finger.</summary>
    public bool IsTouchingFinger(Finger finger)
    {
        foreach (var holder in fingerHolders)
            if (holder.IsTouchingFinger(finger)) return true;
        return BlenderEngine.Instance is { IsActive: true };
    }

    // ---- life

    protected override void OnCreate()
    {
        PrepareSavedSlime();
        nextOpenAppTime = Clock.UtcNow;
        cameraMoves = Camera.Main!.Get<Animator>()!;
        WashRoom.Instance?.Init();
        AndroidBackListener.Add(OnBack);
    }

    protected override void OnStart()
    {
        foreach (var root in Node.Scene!.Roots) fingerHolders.AddRange(root.GetAllBelow<IFingerHolder>());
        if (Slimer.Instance is { } slimer) slimer.IsHeldElsewhere = IsTouchingFinger;
        SetAppState(State.Play);
        RefreshSleep();
        SleepRoomMenu.Instance?.SetIdleSleepingBed(PetStatus.Sleeping);
        GameUtils.DelayedActionInvoke(this, SpeechBubblesController.ShowIfNeeded, FirstSpeech);
    }

    protected override void OnDestroy() => AndroidBackListener.Remove(OnBack);

    public void Update()
    {
        timer += Clock.Delta;
        BringStickerNearer();
        if (IsTimeForSnail()) FlyManager.Instance!.Appear();
        // Nobody sees the pet any more.
        if (state == State.StickersShow && timer > BookOpening) DisableSlimeGraphics();
    }

    public void LateUpdate() => PetStatus.Refresh();

    private void BringStickerNearer()
    {
        float interval = StickersCreateData.StickersProgressInterval;
        if (!StickersCreateData.IsStickersActivated || interval < 0) return;
        stickersAutoIncreaseTimer += Clock.Delta;
        if (stickersAutoIncreaseTimer <= interval) return;
        stickersAutoIncreaseTimer = 0;
        StickerProgressData.IncreaseProgress(StickerStep);
    }

    /// <summary>Snails come for what the pet leaves on the floor, when nobody is busy.</summary>
    private bool IsTimeForSnail() =>
        state is State.Play or State.Wash or State.Sleep && DirtManager.Instance is { HasPoop: true } && !PetStatus.Sleeping
        && UserData.OnBoardingDone && AppManager.Ready && !IsCovered
        && FloatingOffersPanel.Instance is not { IsBonusShown: true } && IsSlimeGraphicsEnabled
        && Stage.Random.NextSingle() > FirebaseHelper.GetFloat("FlyProb", .9975f);
}
