/*
 * Builds the screen that comes before a quest recipe is played: a title ribbon at the top, and
 * under it the pet, a recipe if there is one, and the go button. The constructor assembles the
 * whole tree hidden and hands out two animators, so that the title can leave upwards while the
 * lower part leaves downwards. Pet, recipe and button hang under one animated node and move as
 * one. Name, recipe and energy cost are set from outside, in any order, as none depends on
 * another.
 */
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>The target slime fills the screen, to be poked and remembered. The pet can't wait to begin.</summary>
internal sealed class QuestPreviewPanel
{
    public const string OUT_OF_FRAME = "OutOfFrame", APPEAR = "Appear", DISAPPEAR = "Disappear";

    // The pet stands on tiptoe to look over a recipe.
    private const float PetDown = 912, Tiptoe = 184;

    private static readonly Choreography TitleMoves = new Choreography()
        .Start("Here", new Clip().Y(0, 0))
        .On(DISAPPEAR, new Clip().Y(.25f, 420, EaseFunc.QuadraticEaseIn));

    /// <summary>
    /// APPEAR jumps to -620 itself before it rises, so the panel comes from below the frame whether
    /// or not OUT_OF_FRAME was played first.
    /// </summary>
    private static readonly Choreography PlayMoves = new Choreography()
        .On(OUT_OF_FRAME, new Clip().Y(0, -620))
        .On(APPEAR, new Clip().Y(0, -620).Y(.4f, 0, Ease.Appear))
        .On(DISAPPEAR, new Clip().Y(.25f, -620, EaseFunc.QuadraticEaseIn));

    private readonly Label levelName = new(TextStyle.Ribbon with { Size = 27, SmallestSize = 18 });
    private readonly Label energyCost = new(TextStyle.Button with { Size = 20 });
    private readonly Node energy;
    private readonly Cook pet = new("Pet", Rect.OnBoard(300, PetDown, 480, 470).FromBelow(), .84f, hasMouth: true, isTall: true) { Work = new(0, -.9f) };
    private readonly RecipePanel recipe = RecipePanel.Build();

    public QuestPreviewPanel(Action go)
    {
        var goText = new Label("Go!", TextStyle.Button with { Size = 32 });
        energy = new Node("EnergyCost", Rect.Centre(96, 60)) { new Node("Drink", Rect.Left(46, 46)) { new Image("tools/energy-drink") }, new Node("EnergyCostText", Rect.Fill(44, 0, 0, 0)) { energyCost } };
        var button = new Node("GoButton", Rect.OnBoard(300, 1202, 280, 92).FromBelow())
        {
            new Paper(PaperStyle.ButtonPrimary), new Button(go), new ButtonSound(),
            new Node("Content", Rect.Fill(0, 0, 0, 11)) { new Row(12) { Align = new(.5f, .5f) }, new Node("GoText", Rect.Centre(10, 60)) { goText, new FitText(goText) }, energy },
        };
        PlayButton = new(PlayMoves);
        Title = new(TitleMoves);
        Node = new Node("ChallengePreviewPanel", Rect.Fill())
        {
            new Node("PlayButtonPanel", Rect.Fill()) { PlayButton, pet.Node, recipe.Node, button },
            new Node("PreviewTitle", Rect.Fill())
            {
                Title,
                new Node("Ribbon", Rect.OnBoard(300, 168, 360, 78)) { new Paper(PaperStyle.Ribbon), new Node("LevelPreviewName", Rect.Fill(30, 0, 30, 9)) { levelName } },
                new Node("Question", Rect.OnBoard(300, 246, 400, 30)) { new Label("Can you make it?", TextStyle.OnJelly with { Size = 18, Weight = 135 }) },
            },
        }.Hidden();
    }

    public Node Node { get; }

    /// <summary>What the player presses, and the pet with it.</summary>
    public Animator PlayButton { get; }
    public Animator Title { get; }

    public string LevelName { set => levelName.Text = value; }

    /// <param name="data">None as long as the player has to find out.</param>
    public void ShowRecipe(SlimeRecipeData? data)
    {
        // RecipePanel.Show leaves everything as it was when the data is null or invalid. Without
        // hiding it first, the recipe of an earlier level would stay on the screen.
        recipe.Node.Active = false;
        recipe.Show(data);
        // Active now tells whether there was a recipe to show. With one the pet goes to 912 - 184
        // = 728, without one back to 912, so it doesn't stay on tiptoe after a level that had a
        // recipe.
        pet.Node.Rect!.Position = Rect.OnBoard(300, PetDown - (recipe.Node.Active ? Tiptoe : 0), 480, 470).FromBelow().Position;
    }

    /// <param name="cost">0 and less isn't mentioned.</param>
    public void ShowEnergy(int cost)
    {
        // Takes the drink and the number out together, which leaves just the word in the button's
        // row.
        energy.Active = cost > 0;
        energyCost.Text = Economics.FormatCredit(cost);
    }
}
