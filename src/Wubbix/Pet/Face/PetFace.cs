using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>The pet's face: turns what happens to the pet into acting, and lives its own small life meanwhile.</summary>
public sealed partial class PetFace : Component, IUpdated, ILateUpdated, IFaceActor
{
    private const string Now = "Now", Idle = "Idle";

    private readonly FaceAnimator animator;
    private readonly AnimatorLayer expressions, poke, blink, emotions, photo, voice;
    private readonly FaceView view;
    private readonly FaceSettings settings;
    private readonly PetEye leftEye, rightEye;
    private readonly PetMouth mouth;
    private readonly float photoFrameRate;

    private readonly FaceHop hop = new();
    private Slimer? slimer;
    private bool isMunching, isDraggingFood, isSleeping, isDrinkingStarted, isDrinkTrigger, isScreaming, inRhythm, inVoiceRepeat, inDailyEmotion;
    private bool satisfied = true;

    // Seconds; runs twice as fast while the pet neither drinks nor is happy.
    private float timerFromHappy;
    private float timeInDrink;

    /// <summary>None until the pet's scene is there.</summary>
    public static PetFace? Instance => Stage.Current.Scenes.Get<PetFace>();

    public bool IsSick { get; private set; }
    public bool IsInLove { get; private set; }
    public bool IsHappy { get; private set; }

    /// <summary>The mouth moves to the player's own voice.</summary>
    public bool IsVoiceRepeating { get; private set; }

    /// <summary>Hangs the face on the slime, once that has its look.</summary>
    public void Init()
    {
        slimer = Slimer.Instance!;
        slimer.FingerFelt += LookAt;
        foreach (var piece in Pieces(Node))
            slimer.AddExternalChild(new ChildSlime(piece, Slimer.VertexBelow(piece.Position), 1, allow3dRotation: false, piece.Position.Z, 0, noStretch: true), startDelta: true);
        Dye();
        Reset();
        if (UserData.OnboardingState == PetOnboardingState.TouchForMouth) expressions.Play("PetFaceEyesOnly");
        Appear(now: false);
    }

    public void Update()
    {
        UpdateBlink();
        if (IsVoiceRepeating)
        {
            UpdateVoice();
            return;
        }
        if (inDailyEmotion || inRhythm || IsBeginning || IsDrinking()) return;
        UpdateIdleAction();
        UpdatePoke();
        UpdateMunching();
        UpdateHappiness();
        UpdateDissatisfaction();
    }

    public void LateUpdate()
    {
        MoveEyes();
        AnswerTap();
        if (slimer is not null) hop.Push(slimer, animator.Shown, Node.Position);
    }

    /// <summary>Calms the face down and gives it time before it does something by itself.</summary>
    public void Reset()
    {
        SetBlinkState(BlinkState.Open);
        timerFromHappy = 0;
        isScreaming = false;
        ResetIdleAction();
    }

    /// <summary>The clips call it.</summary>
    public void PlaySound(string name) => AudioManager.Instance.Play(name);

    public void SetAnimatorPaused(bool paused) => animator.Speed = paused ? 0 : 1;

    /// <summary>The slime is about to be hidden, and the face with it.</summary>
    public void AnimatorOnDisable() => animator.Refresh();

    protected override void OnEnable()
    {
        pokesToScream = FirebaseHelper.GetFloat("PokesToScream", 7);
        Stage.Fingers.Down += OnFingerDown;
        Stage.Fingers.Up += OnFingerUp;
        ModalPanel.OnDisableAction += OnPopupClose;
    }

    protected override void OnDisable()
    {
        Stage.Fingers.Down -= OnFingerDown;
        Stage.Fingers.Up -= OnFingerUp;
        ModalPanel.OnDisableAction -= OnPopupClose;
    }

    protected override void OnDestroy()
    {
        if (slimer is not null) slimer.FingerFelt -= LookAt;
    }

    private static void StopVoice() => AudioManager.Instance.StopGroup("PetVoice", onlyIfUnique: false);

    private static IEnumerable<Node> Pieces(Node node) =>
        node.Tag == FaceView.RiderTag ? [node] : node.Children.SelectMany(Pieces);

    private float Draw(float from, float to) => from + (to - from) * Stage.Random.NextSingle();
}
