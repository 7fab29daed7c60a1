/*
 * Shows one option with its tag, and moves when it is chosen. The step fills the card through Show
 * and SetCorrectTag, or through UpdateItem on the results, and gets each press back with the card
 * itself. PlayAnimation fires a clip and keeps an action; LateUpdate then sizes the glow in each
 * frame and calls that action when the clip is over.
 */
namespace Wubbix.Pet;

/// <summary>One of the four cards of a step.</summary>
public sealed class EmotionItem : Component, ILateUpdated
{
    public const float Width = 214, Height = 252;

    private const string Idle = "Idle", Chosen = "CardChosen";

    /// <summary>
    /// One for each card, taken by index, so Build needs an index from 0 to 3.
    /// </summary>
    private static readonly PaperStyle[] Papers =
    [
        PaperStyle.Tile(Palette.CoinTint, new(0xFFFFF0C4)), PaperStyle.Tile(Palette.FoodTint, new(0xFFFFE2DA)),
        PaperStyle.Tile(Palette.ColorTint, new(0xFFF4E6F3)), PaperStyle.Tile(new(0xFFD6F2E6), new(0xFFE8F9F1)),
    ];

    private static readonly PaperStyle TagPaper = PaperStyle.Flat(Palette.Plum);

    /// <summary>
    /// A chosen card dips to .94 and swells to 1.04 while AnimationT brings up the glow. Idle takes
    /// both back, which the step fires on the card chosen before.
    /// </summary>
    private static readonly Choreography Moves = new Choreography().Hold()
        .On(Chosen, new Clip()
            .Scale(.1f, .94f, EaseFunc.QuadraticEaseOut).Scale(.3f, 1.04f, EaseFunc.BackEaseOut)
            .Number<EmotionItem>(nameof(AnimationT), 0, 0).Number<EmotionItem>(nameof(AnimationT), .45f, 1, EaseFunc.BackEaseOut))
        .On(Idle, new Clip().Scale(.2f, 1).Number<EmotionItem>(nameof(AnimationT), .2f, 0), "Rest");

    private readonly Animator animator = new(Moves);
    private readonly Button button;
    /// <summary>
    /// Two pictures in one place: the head or the element below, and the feeling drawn over the
    /// head.
    /// </summary>
    private readonly Image itemImage = new(), feeling = new() { Style = PictureStyle.Plain };
    private readonly Label priceText = new(new TextStyle(16) { Weight = 145, Color = Palette.Paper, SmallestSize = 9 });
    private readonly Node selectedGlow = new("SelectedGlow", Rect.Fill(-26)) { new Image("particles/glow") { Style = PictureStyle.Plain, Tint = Palette.Marigold, Stretches = true } };
    private readonly Node newItem, coins, film, tryTag, tagImageBack;
    /// <summary>
    /// Adapts the glow to the shape of the screen. LateUpdate multiplies it by AnimationT, so the
    /// clips can run from 0 to 1 on any screen.
    /// </summary>
    private float referenceScale = 1;
    private bool isAnimating;
    private Action? whenAnimated;

    private EmotionItem(Action<EmotionItem> press)
    {
        button = new(() => press(this)) { GivesWay = false, FeelsEveryTap = true };
        tagImageBack = new("TagImageBack", Rect.Fill()) { new Paper(TagPaper) };
        coins = new("Coins", Rect.Fill()) { new Node("Coin", Rect.Left(40, 40).Shift(-5, 0)) { new Image("marks/coin") }, new Node("PriceText", Rect.Fill(40, 0, 12, 0)) { priceText } };
        film = new("RV", Rect.Centre(50, 50)) { new Image("marks/play-video") };
        tryTag = new("TryTag", Rect.Fill()) { new Label("Try", new TextStyle(15) { Weight = 145, Color = Palette.Paper }) };
        newItem = new("NewItem", Rect.Bottom(112, 34).Shift(0, 2)) { tagImageBack, coins, film, tryTag };
    }

    /// <summary>The option that it shows.</summary>
    public int ItemIndex { get; private init; }

    /// <summary>It is paid for by watching a film.</summary>
    public bool IsRV { get; set; }

    /// <summary>
    /// Only writes the number; it is seen once SetCorrectTag has been given "coins".
    /// </summary>
    public int Price { set => priceText.Show(value); }

    /// <summary>Size of the glow; the clips move it.</summary>
    public float AnimationT { get; set; }

    /// <summary>
    /// The index picks the paper and is also the option's place in the step's list, so cards must
    /// be built in the order 0, 1, 2, 3.
    /// </summary>
    public static Node Build(int index, Action<EmotionItem> press)
    {
        var item = new EmotionItem(press) { ItemIndex = index };
        return new("Item" + index, Rect.Centre(Width, Height))
        {
            item, item.animator, item.button, new ButtonSound("ElemSelect"), item.selectedGlow,
            new Node("Card", Rect.Fill()) { new Paper(Papers[index]) },
            new Node("ItemImage", Rect.Centre(172, 172).Shift(0, 6)) { item.itemImage, item.feeling },
            item.newItem,
        };
    }

    /// <summary>The pet itself, in that mood.</summary>
    public void Show(AnimationEmotion emotion) => (itemImage.Name, itemImage.Dye, feeling.Name) = ("feelings/head", JellyTones.Now.Top, emotion.Icon);

    public void Show(CreateElement element)
    {
        itemImage.Show(element);
        // Clears the feeling, or one set earlier would lie over the element's picture.
        feeling.Name = null;
    }

    /// <summary>Takes over what another card shows.</summary>
    public void UpdateItem(EmotionItem other)
    {
        (itemImage.Name, itemImage.Dye, feeling.Name) = (other.itemImage.Name, other.itemImage.Dye, other.feeling.Name);
        // The results are no offer, so the price or film of the copied card is left behind.
        SetCorrectTag("");
    }

    /// <param name="tag">"rv", "coins", "try", or nothing</param>
    public void SetCorrectTag(string tag)
    {
        // Case doesn't matter, and a word that isn't known hides the tag altogether, just as an
        // empty one does.
        tag = tag.ToLowerInvariant();
        (film.Active, coins.Active, tryTag.Active) = (tag == "rv", tag == "coins", tag == "try");
        newItem.Active = film.Active || coins.Active || tryTag.Active;
        // A price needs paper to be read on, too.
        tagImageBack.Active = tryTag.Active || coins.Active;
    }

    public void EnableButton(bool on) => button.Interactable = on;

    /// <param name="onEnd">Comes once, when the card has stopped moving.</param>
    public void PlayAnimation(string trigger, Action? onEnd = null)
    {
        // A second call replaces an action that is still waiting, and the first one is then never
        // called. Pressing another card thus drops what was planned for the old one.
        animator.Fire(trigger);
        (whenAnimated, isAnimating) = (onEnd, true);
    }

    public void LateUpdate()
    {
        if (!isAnimating) return;
        // The clip moves only the number, so the glow has to be scaled by hand here.
        selectedGlow.Scale = referenceScale * AnimationT;
        if (!animator.Base.IsOver) return;
        isAnimating = false;
        // The fields are cleared before the call, so the action may start another animation on
        // this card without it being wiped out afterwards.
        var end = whenAnimated;
        whenAnimated = null;
        end?.Invoke();
    }

    /// <summary>
    /// A card that was hidden in the middle of a clip starts at rest when it is shown again, and
    /// its waiting action doesn't come.
    /// </summary>
    protected override void OnEnable()
    {
        referenceScale = Curves.Interpolate(GameUtils.ScreenRatio, "DailyEmotionsParticlesCurve", 1);
        (AnimationT, selectedGlow.Scale, isAnimating) = (0, 0, false);
    }
}
