using System.Numerics;
using Wubbix.Collections;

namespace Wubbix.Pet;

/// <summary>The food on the plate. A finger feeds it to the pet, throws it off or drops it into the blender.</summary>
public sealed partial class DraggableFood : Component, IUpdated
{
    private const float RETURN_DURATION = .4f, THROW_DURATION = .25f, SWALLOW_DURATION = .5f;

    /// <summary>A food in the blender's jar is this much smaller than on the plate.</summary>
    public const float SizeInBlender = .6f;

    private const int LookPriority = 200;

    private readonly Animator animator = new(Moves);
    private readonly FoodLeftovers leftovers;
    private readonly Grip grip;

    private State state;
    private float timer;
    private Vector3 posFrom, posTo;

    /// <summary>None until its scene is there.</summary>
    public static DraggableFood? Instance => Stage.Current.Scenes.Get<DraggableFood>();

    /// <summary>None before the first one is served.</summary>
    public CreateElementFood? FoodItem { get; private set; }

    /// <summary>False for a pet that is full: decided when the food is picked up.</summary>
    public bool CanEat { get; private set; } = true;

    /// <summary>On the plate, wherever that is.</summary>
    private Vector3 RestingPlace => Node.Parent!.Position;

    /// <summary>Puts another food in place of the one that is there.</summary>
    public void Set(CreateElementFood food)
    {
        FoodItem = food;
        sticker.Picture = food.ButtonImage;
        UpdatePivot();
    }

    /// <summary>A food hops onto the plate.</summary>
    public void Appear(CreateElementFood food)
    {
        Node.Active = true;
        Node.LocalPosition = default;
        animator.Fire("Appear");
        Set(food);
        SetState(State.WAIT);
    }

    public void Hide()
    {
        Node.Active = false;
        SetState(State.OFF);
    }

    /// <summary>Shows a beginner where the food goes.</summary>
    public void ShowFinger()
    {
        if (state != State.WAIT) return;
        if (UserData.OnboardingState == PetOnboardingState.FirstFeed) Lead(PetMouth.Instance?.SwallowTarget);
        else if (BlenderEngine.Instance is { IsActive: true } && UserData.BlenderCount == 0) Lead(BlenderEngine.Instance!.GetDragTarget());
    }

    public void Update()
    {
        timer += Clock.Delta;
        switch (state)
        {
            case State.DRAG: Drag(); break;
            case State.SWALLOW: Swallow(); break;
            case State.THROW: Throw(); break;
            case State.RETURN: Return(); break;
            case State.GO_TO_BLENDER: GoToBlender(); break;
            default: return;
        }
        UpdatePivot();
    }

    /// <summary>The room has gone while the food was in the air.</summary>
    protected override void OnDisable()
    {
        if (state == State.DRAG) PetFace.Instance?.DragFood(false);
        state = State.OFF;
    }

    private void SetState(State next)
    {
        state = next;
        timer = 0;
        posFrom = Node.Position;
        animator.Set("Drag", next == State.DRAG);
        Picture.Scale = 1;
        if (next is State.SWALLOW or State.THROW or State.RETURN or State.GO_TO_BLENDER) PetFace.Instance?.DragFood(false);
        switch (next)
        {
            case State.WAIT:
                Picture.Angle = 0;
                ShowFinger();
                break;
            case State.SWALLOW:
                Feed();
                break;
            case State.THROW:
                AudioManager.Instance.Play("Swish");
                break;
            case State.GO_TO_BLENDER:
                AudioManager.Instance.Play("Whip");
                break;
        }
    }

    // ---- what it does in each state

    private void Drag()
    {
        grip.Follow();
        if (PetFace.Instance is not { } face) return;
        face.LookAt(Node.Position, LookPriority);
        if (CanEat && !face.IsSick && BlenderEngine.Instance is { IsActive: false }) face.LongFor(Node.Position);
    }

    private void Swallow()
    {
        Node.Position = Easings.Apply(posFrom, posTo, timer, SWALLOW_DURATION, EaseFunc.QuinticEaseOut);
        grip.Lean();
        PetFace.Instance?.LookAt(Node.Position, LookPriority);
        if (timer >= SWALLOW_DURATION) EatRoomMenu.Instance!.TryShowFood(0);
    }

    private void Throw()
    {
        Node.Position = Easings.Apply(posFrom, posTo, timer, THROW_DURATION, EaseFunc.SineEaseOut);
        if (timer < THROW_DURATION) return;
        leftovers.Fall(FoodItem!, Picture);
        Appear(FoodItem!);
    }

    private void Return()
    {
        Node.Position = Easings.Apply(posFrom, RestingPlace, timer, RETURN_DURATION, EaseFunc.SineEaseOut);
        grip.Lean();
        if (timer < RETURN_DURATION) return;
        AudioManager.Instance.Play("StickerSlap");
        SetState(State.WAIT);
    }

    private void GoToBlender()
    {
        Node.Position = Easings.Apply(posFrom, posTo, timer, SWALLOW_DURATION, EaseFunc.QuinticEaseOut);
        Picture.Scale = Easings.Apply(1, SizeInBlender, timer, SWALLOW_DURATION, EaseFunc.QuinticEaseOut);
        grip.Lean();
        if (timer < SWALLOW_DURATION) return;
        var blender = BlenderEngine.Instance!.BlenderContent;
        blender.Add(FoodItem!, Camera.Main!.ToScreen(posTo));
        if (blender.IsFull) Hide();
        else EatRoomMenu.Instance!.TryShowFood(0);
    }

    // ---- feeding

    private void Feed()
    {
        var food = FoodItem!;
        DailyMissionsManager.MissionProgress(MissionType.EatFood);
        AppManager.AnalyticsEvent("EatFood");
        Stage.One<LastMeal>().Time = Clock.RealTime;
        posTo = PetMouth.Instance!.GetSwallowPos();
        animator.Fire("Disappear");
        leftovers.Munch(food);
        PetFace.Instance!.MunchFood();
        PetFace.Instance.SetPostFoodAction(EffectOf(food));
        Satisfy(food);
        UserData.Instance.RemoveElementFromInventory(food);
    }

    /// <summary>The player's first food fills the pet, whatever it is.</summary>
    private static void Satisfy(CreateElementFood food)
    {
        if (UserData.OnboardingState <= PetOnboardingState.FirstFeed)
        {
            PetStatus.AddFullness(1);
            return;
        }
        var factors = FirebaseHelper.GetFloats("FoodWorthFactorPerLevel", "2.5,2.5,2,2,1.5,1.5,1");
        PetStatus.AddFullness(GameUtils.GetClamped(factors, UserData.CurrentLevel) * food.Worth);
        SpeechBubblesController.ShowIfNeeded();
    }

    /// <summary>Whoever has fed the pet for a while hears it burp now and then.</summary>
    private CreateElementFood.FoodEffect EffectOf(CreateElementFood food)
    {
        const int FirstBurpLevel = 2;
        if (food.Effect != CreateElementFood.FoodEffect.Normal || UserData.CurrentLevel < FirstBurpLevel) return food.Effect;
        return Stage.Random.NextSingle() switch
        {
            > .93f => CreateElementFood.FoodEffect.BurpBig,
            > .8f => CreateElementFood.FoodEffect.BurpSmall,
            _ => CreateElementFood.FoodEffect.Normal,
        };
    }

    private void Lead(Node? goal)
    {
        if (goal is not null) FingerPanel.Instance?.ShowPath([Node, goal], 1.2f, 1.8f);
    }

    /// <summary>When the pet ate last in this run, in real seconds.</summary>
    private sealed class LastMeal
    {
        public double Time = -999;
    }
}
