/*
 * Shows the result of a dance and lets the player go on or leave. Build has to come first, as it
 * fills the button fields that Show and Count rely on; RhythmGame then calls Show with the stars
 * and coins it has reckoned. Count pops the stars one by one before the buttons come back. Both
 * buttons lead to the game's OnNextClicked, from where SendCoin is called and the panel is hidden.
 */
namespace Wubbix.Minigames;

/// <summary>The end of a dance: stars, and coins for them.</summary>
internal sealed class DanceDonePanel(RhythmGame game) : Panel
{
    private const float Top = 560, Height = 352;

    private readonly Label coinCountText = new("0", new TextStyle(34) { Weight = 150 });
    private readonly Node coinImage = new("CoinImage", Rect.Left(84, 84).Shift(8, 0)) { new Image("marks/coin") };
    /// <summary>
    /// In the order in which Count pops them: Build sets 0 to the left, 1 in the middle and 2 to
    /// the right.
    /// </summary>
    private readonly ScoreStar[] stars = [new() { Sound = "StarProgress1" }, new() { Sound = "StarProgress2" }, new() { Sound = "StarProgress3" }];
    private Node buttons = null!, home = null!;
    private Label buttonText = null!;

    public Node Build()
    {
        var look = new PopupLook("What a dance!", Top, Height) { PetMood = "joy", ComesByItself = true };
        var next = PaperButton.Primary("PlayAgainHolder", Rect.Centre(340, 82), "Dance again!", () => game.OnNextClicked(quit: false));
        buttonText = next.Find("Text")!.Get<Label>()!;
        buttons = new("Buttons", look.At(300, Height, 340, 82)) { next };
        home = PaperButton.Round("LeaveButton", look.At(548, 10, 60, 60), PaperStyle.RoundQuiet, "signs/home", () => game.OnNextClicked(quit: true));
        home.Add(new AndroidBackHandler());
        var node = PopupFrame.Build("LevelDonePanel", look, this,
            new("Stars", look.At(300, 114, 420, 140))
            {
                BuildStar(stars[0], Rect.Centre(112, 112).Shift(-142, -8), 10), BuildStar(stars[2], Rect.Centre(112, 112).Shift(142, -8), -10), BuildStar(stars[1], Rect.Centre(132, 132).Shift(0, 8), 0),
            },
            new("Coins", look.At(300, 238, 220, 84)) { new Paper(PaperStyle.Tile(Palette.CoinTint, new(0xFFFFEFC4), 40, middle: 0)), coinImage, new Node("CoinCountText", Rect.Fill(84, 0, 12, 0)) { coinCountText } },
            buttons, home);
        node.Add(new CoinsInFront());
        return node.Hidden();
    }

    /// <summary>
    /// starCount has to lie within 0 to 3, as Count indexes stars with it.
    /// </summary>
    public void Show(int starCount, int coins)
    {
        base.Show();
        coinCountText.Show(coins);
        buttonText.Text = RhythmGame.RhythmFinishMode == 2 ? "Dance again!" : "Take it!";
        Run(Count(starCount));
    }

    public void SendCoin() => CoinsPanel.Instance?.OneCoinFly(coinImage);

    private static Node BuildStar(ScoreStar star, Rect place, float tilt)
    {
        // Takes the same tilt as the earned star, so that the two lie squarely on each other.
        var rest = new Node("Rest", Rect.Fill()) { new Image("marks/star-empty") };
        rest.Angle = tilt;
        return new("Star", place) { rest, star.Build(Rect.Fill(), tilt) };
    }

    private IEnumerator<Wait> Count(int starCount)
    {
        // Away until the last star has popped: with three stars that takes .5 + 3 * .3 = 1.4
        // seconds.
        buttons.Active = home.Active = false;
        yield return Wait.Seconds(.5f);
        for (int i = 0; i < starCount; i++)
        {
            stars[i].Pop();
            yield return Wait.Seconds(.3f);
        }
        buttons.Active = home.Active = true;
        buttons.Play(Motions.SlapOn);
        home.Play(Motions.SlapOn);
    }
}
