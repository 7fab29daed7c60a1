using System.Numerics;

namespace Wubbix.Progress;

/// <summary>A card with a title above and a name below. It crouches before it flies off in a curve.</summary>
public sealed class NewItemCardEnhanced : NewItemCard
{
    private const string PRESSED = "Pressed", CLAIMED = "Claimed", LOOK = "NewItemCard";

    private static readonly TextStyle OnAnything = new(22) { Weight = 145, Color = Palette.Paper, Outline = Palette.Ink, SmallestSize = 13 };

    private static readonly Choreography Moves = new Choreography()
        .On(PRESSED, new Clip().Of(LOOK).Scale(.12f, .9f).Scale(.24f, 1.08f, EaseFunc.QuadraticEaseOut).Scale(.36f, 1).Call(nameof(StartFly), .14f)).Then("Idle")
        .On(CLAIMED, new Clip().Of(LOOK).Scale(.1f, 1.1f, EaseFunc.QuadraticEaseOut).Scale(.45f, .4f).Call(nameof(StartFly), .1f));

    private readonly Animator enhancedAnimator = new(Moves);
    private readonly Label cardsTitle = new(OnAnything), cardsName = new(OnAnything);
    private readonly Node title;

    private NewItemCardEnhanced() : base(hasName: false) => title = new("CardsTitle", Rect.Top(44).Shift(0, 56)) { cardsTitle };

    public override bool IsItemCardEnhanced => true;

    /// <summary>On its way, or about to leave.</summary>
    public bool IsDuringFly { get; private set; }

    public static NewItemCardEnhanced Build(Rect rect)
    {
        var card = new NewItemCardEnhanced();
        _ = new Node("NewItemCardEnhanced", rect)
        {
            card, card.enhancedAnimator, card.BuildLook(Rect.Fill()), card.title,
            new Node("CardsName", Rect.Bottom(40).Shift(0, -52)) { card.cardsName },
        };
        return card;
    }

    public void SetCardTitle(string text)
    {
        cardsTitle.Text = text;
        title.Active = true;
    }

    public void SetCardtitleState(bool isShown) => title.Active = isShown;

    /// <summary>Hides only the letters; the title keeps its place.</summary>
    public void SetTitleTextActive(bool isShown) => cardsTitle.Enabled = isShown;

    /// <summary>Takes the name of what another card shows; none for an empty line.</summary>
    public void SetCardName(NewItemCardEnhanced? other) => cardsName.Text = other?.Element is { } element ? NameOf(element) : "";

    public void FlyWithCurve(Vector3 from, Vector3 to, float duration) => Crouch(from, to, duration, PRESSED);

    /// <summary>For a card that has been taken.</summary>
    public void ScaleDownAndFly(Vector3 from, Vector3 to, float duration) => Crouch(from, to, duration, CLAIMED);

    /// <summary>Has it move in one of the ways that its animator knows.</summary>
    public void SetFlyState(string trigger) => enhancedAnimator.Fire(trigger);

    /// <summary>The animator lets it go.</summary>
    public void StartFly()
    {
        title.Active = false;
        Depart();
    }

    protected override Vector3 PlaceAt(float time) => new(
        Easings.Apply(PosFrom.X, PosTo.X, time, FlyDuration, EaseFunc.SineEaseOut),
        Easings.Apply(PosFrom.Y, PosTo.Y, time, FlyDuration, EaseFunc.QuadraticEaseInOut),
        Easings.Apply(PosFrom.Z, PosTo.Z, time, FlyDuration, EaseFunc.Linear));

    protected override void OnArrived() => IsDuringFly = false;

    private void Crouch(Vector3 from, Vector3 to, float duration, string trigger)
    {
        Aim(from, to, duration);
        IsDuringFly = true;
        SetFlyState(trigger);
    }
}
