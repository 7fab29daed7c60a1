/*
 * Shows the stages of a guessing round, which the game calls in this order: Open offers two
 * colors, ShowStirring follows the chosen one, and ShowAnswer ends with the right or the wrong
 * drawer. The nodes are built once and filled anew each round, so Open has to undo what the last
 * round left behind. Choices, the cross and the done buttons lead back into GuessingGame.
 */
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>Two colors to choose from, how far the player has stirred, and what it was.</summary>
internal sealed class GuessPanel
{
    private const float DrawerHeight = 398, CardWidth = 247, CardHeight = 246;

    private static readonly PaperStyle Card = PaperStyle.ColorCard;
    private static readonly TextStyle Letters = new(26) { Weight = 155 };

    private readonly Drawer choice, correct, wrong;
    private readonly Image guessed = new("colours/swatch"), answer = new("colours/bottle");
    private readonly Label answerName = new(Letters with { Align = Engine.TextAlign.Left }), reward = new(Letters with { Size = 32 });
    /// <summary>
    /// Index 0 is the left card and 1 the right one; Open fills them from the options in the same
    /// order.
    /// </summary>
    private readonly (Node Card, Button Button, Image Splash, Label Name)[] cards = [BuildCard(-1), BuildCard(1)];

    public GuessPanel(GuessingGame game)
    {
        choice = new("GuessColorStartPanel", "Which color is hiding?", DrawerHeight, 430, new Node("GuessColors", Rect.Top(0)) { cards[0].Card, cards[1].Card });
        correct = new("GuessCorrectPanel", "You got it!", DrawerHeight, 350,
            new Node("Reward", Rect.Top(400, 70).PivotAt(.5f, .5f).Shift(0, -142))
            {
                new Row(8) { Align = new(.5f, .5f) }, new Node("Gem", Rect.Centre(66, 66)) { new Image("marks/credit") }, new Node("Sum", Rect.Centre(10, 60)) { reward, new FitText(reward) },
            },
            PaperButton.Primary("DoneButton", Rect.Top(280, 90).PivotAt(.5f, .5f).Shift(0, -268), "Hooray!", game.OnGuessDone));
        // Has no title yet, because ShowAnswer puts the name of the color into it.
        wrong = new("GuessWrongPanel", "", DrawerHeight, 400,
            new Node("Answer", Rect.Top(400, 100).PivotAt(.5f, .5f).Shift(0, -142))
            {
                new Row(16) { Align = new(.5f, .5f) }, new Node("Bottle", Rect.Centre(96, 96)) { answer }, new Node("Name", Rect.Centre(10, 60)) { answerName, new FitText(answerName) },
            },
            PaperButton.Primary("DoneButton", Rect.Top(280, 90).PivotAt(.5f, .5f).Shift(0, -268), "Next time!", game.OnGuessDone));
        GuessedColor = new("GuessedColor", Rect.OnBoard(300, 1018, 246, 74).FromBelow())
        {
            new Paper(PaperStyle.Pill), new Node("Color", Rect.Left(54, 54).Shift(14, 0)) { guessed },
            new Node("Text", Rect.Fill(74, 0, 20, 0)) { new Label("Your guess", new TextStyle(19) { Weight = 145 }) },
        };
        // Its yes ends the round at once through OnGuessCancel. The cross below goes through
        // GuessCancelRequest, which opens this question only after a guess has been made.
        CancelPanel = StopQuestion.Build("CancelPanel", game.OnGuessCancel, "Give up?", "The color stays a secret");
        GuessButtons = PaperButton.Round("GuessButtons", Rect.At(new(1, 1), 64, 64).PivotAt(.5f, .5f).Shift(-52, -66), PaperStyle.RoundQuiet, "signs/close", game.GuessCancelRequest);
        GuessButtons.Add(new AndroidBackHandler());
        Node = new Node("GuessPanel", Rect.Fill())
        {
            new ResizeBySafeAreaBottom { ResizeBottom = true },
            GuessedColor, Stir.Node, choice.Node, correct.Node, wrong.Node, GuessButtons, new Node("Dialogs", Rect.Fill()) { CancelPanel },
        }.Hidden();
    }

    public Node Node { get; }
    public StirPanel Stir { get; } = new();
    public Node GuessButtons { get; }
    public Node GuessedColor { get; }
    public Node CancelPanel { get; }

    /// <summary>Where the reward comes from.</summary>
    public Node Reward => correct.Node;

    /// <summary>
    /// Needs at least one option for each card, so two; fewer would run past the end of the list.
    /// It doesn't know which one is right: pick gets the color, and the game compares.
    /// </summary>
    public void Open(IReadOnlyList<CreateElementColor> options, Action<CreateElementColor> pick)
    {
        for (int i = 0; i < cards.Length; i++)
        {
            // The tuple is a copy, but its parts are references, so what is set here reaches the
            // card on the screen.
            var (card, button, splash, name) = cards[i];
            var color = options[i];
            (splash.Dye, name.Text) = (color.ButtonColor, color.ButtonLabel);
            (button.Interactable, button.Clicked) = (true, () => pick(color));
            // The left card lands after .2 seconds, the right one after .26.
            card.Play(Motions.SlapOnAfter(.2f + .06f * i));
        }
        // ShowAnswer leaves its drawer open and nothing in this class closes it, so the last
        // answer would still stand beside the new question.
        foreach (var hidden in (Node[])[Stir.Node, correct.Node, wrong.Node, GuessedColor, CancelPanel]) hidden.Active = false;
        GuessButtons.Active = true;
        choice.Open();
    }

    public void ShowStirring(CreateElementColor guess)
    {
        // Comes first, so that a second tap while the drawer closes can't charge another guess and
        // start a second animation.
        foreach (var (_, button, _, _) in cards) button.Interactable = false;
        guessed.Dye = guess.ButtonColor;
        choice.Close();
        Stir.Open("TextGuess");
        // The bar still holds the end of the last round; from here on the animation sets it in
        // each frame.
        Stir.Slider.Reset(0);
        GuessedColor.Active = true;
        GuessedColor.Play(Motions.SlapOnAfter(.25f));
    }

    public void ShowAnswer(CreateElementColor color, bool isRight, int credits)
    {
        Stir.Close();
        // The question about giving up may be open when the stirring ends, and must not stay in
        // front of the answer.
        GuessedColor.Active = GuessButtons.Active = CancelPanel.Active = false;
        // The sum is written for a wrong guess too, but stands only in the drawer for a right one.
        // 1500 credits read "+1,500" in whatever language the device is set to.
        reward.Text = "+" + credits.ToString("N0", System.Globalization.CultureInfo.InvariantCulture);
        (answer.Dye, answerName.Text, wrong.Title) = (color.ButtonColor, color.ButtonLabel, $"It was {color.ButtonLabel}!");
        (isRight ? correct : wrong).Open();
    }

    /// <summary>
    /// The side is -1 or 1 and moves the card 138 from the middle. The centres are thus 276 apart,
    /// which leaves 29 between two cards 247 wide.
    /// </summary>
    private static (Node, Button, Image, Label) BuildCard(int side)
    {
        var (button, splash, name) = (new Button(), new Image("kitchen/splash"), new Label(new TextStyle(24) { Weight = 150, SmallestSize = 15 }));
        var card = new Node(side < 0 ? "GuessLeft" : "GuessRight", Rect.Top(CardWidth, CardHeight).PivotAt(.5f, .5f).Shift(side * 138, -218))
        {
            new Paper(Card), button, new ButtonSound(),
            new Node("Color", Rect.Centre(164, 164).Shift(0, 24)) { splash }, new Node("Text", Rect.Bottom(CardWidth - 24, 48)) { name },
        };
        return (card, button, splash, name);
    }
}
