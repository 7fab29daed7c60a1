/*
 * Keeps the cards, the drawn options and the choice of one step, and serves the questions and the
 * results alike. Build makes the hidden node, InitStep clears the choice and draws options, and
 * Appear puts them on the cards and shows a question. InitStep therefore has to run before Appear.
 * The results step does without Appear: its InitStep copies the chosen cards, and Play moves them.
 */
namespace Wubbix.Pet;

/// <summary>One question to the player, with four cards to answer it; or the four answers together.</summary>
public sealed partial class DailyEmotionStep : Component
{
    public enum EmotionsStepType
    {
        EmotionAnim = 0,
        Color = 1,
        Deco = 2,
        Accessory = 3,
        Results = 4,
    }

    public const int DesiredElementCount = 4;
    public const float DelayAfterChooseItem = 1.5f;

    private static readonly Choreography Moves = new Choreography().Start("NoCTA")
        .On("NoCTA")
        .On("Idle", new Clip().Of("Cards").Scale(0, 1).Scale(.16f, 1.03f).Scale(.4f, 1).Lasting(4).Loop());

    private static readonly PaperStyle GoldenFrame = new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 36), new Cut(Palette.Marigold, Palette.DeepMarigold) { Edge = 6, Thickness = 7 }.Floating(7)));

    private readonly DailyEmotionsManager manager;
    private readonly Animator animator = new(Moves);
    private readonly Label subTitle = new(TextStyle.Ribbon with { SmallestSize = 18 });
    private readonly Node itemOutline = new("ItemOutline", Rect.Centre(EmotionItem.Width + 26, EmotionItem.Height + 30)) { new Paper(GoldenFrame) };
    private readonly Node cards = new("Cards", Rect.Fill());
    private readonly EmotionItem[] currentStepItems;

    private DailyEmotionStep(DailyEmotionsManager manager, EmotionsStepType type)
    {
        (this.manager, StepType) = (manager, type);
        for (int i = 0; i < DesiredElementCount; i++) cards.Add(EmotionItem.Build(i, OnItemPressed));
        // Read before the outline joins the same parent, since the outline carries no EmotionItem
        // and would leave a null in the array.
        currentStepItems = [.. cards.Children.Select(card => card.Get<EmotionItem>()!)];
        cards.Add(itemOutline.Hidden());
    }

    public EmotionsStepType StepType { get; }
    public required string StepTitle { get; init; }
    public bool IsLastStep { get; set; }

    public EmotionItem? ChosenItem { get; private set; }
    public int ChosenItemIndex => ChosenItem?.ItemIndex ?? -1;

    /// <summary>
    /// Null on the element steps even after a choice, because their animation list is empty;
    /// OnItemPressed uses this to tell the two kinds apart. The answer holds only until InitStep
    /// draws again.
    /// </summary>
    public AnimationEmotion? ChosenAnimation => ChosenItem is null ? null : possibleAnimations.ElementAtOrDefault(ChosenItemIndex);
    public CreateElement? ChosenElement => ChosenItem is null ? null : possibleElements.ElementAtOrDefault(ChosenItemIndex);

    /// <param name="ribbonAt">On the board, counted down from its top.</param>
    public static DailyEmotionStep Build(DailyEmotionsManager manager, EmotionsStepType type, string title, float ribbonAt)
    {
        var step = new DailyEmotionStep(manager, type) { StepTitle = title };
        _ = new Node(type + "Step", Rect.Fill())
        {
            step, step.animator, step.cards,
            new Node("Ribbon", Rect.OnBoard(300, ribbonAt, 396, 78)) { new Paper(PaperStyle.Ribbon), new Node("SubTitle", Rect.Fill(12, 0, 12, 8)) { step.subTitle } },
        }.Hidden();
        // Two columns at -120 and 120, two rows at -26 and -308. Card 3 stands at (120, -308), and
        // on the results step, 170 higher, at (120, -138).
        for (int i = 0; i < DesiredElementCount; i++)
            step.currentStepItems[i].Node.Rect!.Position = new((i % 2 - .5f) * 240, (i < 2 ? -26 : -308) + (type == EmotionsStepType.Results ? 170 : 0));
        return step;
    }

    public void InitStep()
    {
        subTitle.Text = StepTitle;
        // Every opening of the panel reuses the same steps, so the choice of the time before has
        // to go.
        ChosenItem = null;
        animator.Fire("Idle");
        itemOutline.Active = false;
        PickElements();
        EnableButtons(true);
    }

    public void Appear()
    {
        Node.Active = true;
        // Tags are set here and not in InitStep, so that coins spent on an earlier step already
        // count when this one judges what is too dear.
        SetItems();
        animator.Fire("Idle");
        for (int i = 0; i < currentStepItems.Length; i++) currentStepItems[i].Node.Play(Motions.SlapOnAfter(i * .07f));
    }

    private void EnableButtons(bool on)
    {
        foreach (var item in currentStepItems) item.EnableButton(on);
    }
}
