/*
 * Pays out a finished game and then plays the result as a sequence. Show settles the ledger with
 * all bonuses, arranges the layout and starts ShowResult, which cheers, doubles the shown coins
 * once per bonus and at last brings the button. The button leads through OnClaim and Claim to the
 * game's ShowGameOver. The payment is complete before the first picture: the sequence only changes
 * the shown amount in coins and the counter's Untold, and the two must stay in step.
 */
using Wubbix.Services;

namespace Wubbix.Minigames;

/// <summary>The result of a game: pays its coins with every bonus at once, then shows where they come from.</summary>
public sealed class GameSuccessPopup : Panel
{
    private const float Top = 486, Height = 512;

    /// <summary>Without coins there are no stars, and the rest moves up by this much.</summary>
    private const float StarsHeight = 132;

    /// <summary>So often a bonus knocks before the coins double.</summary>
    private const int Beats = 3;

    private static readonly PopupLook Look = new("Well done!", Top, Height) { RibbonWidth = 370, PetMood = "joy", IsFestive = true, ComesByItself = true };

    private readonly Label scoreNumber = ResultParts.Number(), highScoreX2Text = new("x2", BonusTimes);
    private readonly ScoreStar[] stars = [new() { Sound = "StarProgress1" }, new() { Sound = "StarProgress2" }, new() { Sound = "StarProgress3" }];
    private readonly ScoreElement coinLine = new();
    private readonly Particles confetti = new("celebration");
    private readonly Node starsHolder = new("Stars", Rect.OnBoard(300, Top + 122, 400, 150));
    private readonly Node coinIcon = new("CoinIcon", Rect.Centre(118, 118).Shift(-132, 2)) { new Image("marks/coins") };
    private readonly Node premiumBonus, newHighScoreBonus, claimButton, continueButton, score, reward, buttons;
    private Node panel = null!;
    private GameManagerBase game = null!;
    /// <summary>
    /// Starts as the amount before bonuses. Each Double raises it, so it is the full prize only
    /// once ShowResult has ended.
    /// </summary>
    private int coins;
    private bool isClaimed, isWithoutAds, isNewBest;

    private GameSuccessPopup()
    {
        claimButton = PaperButton.Primary("ClaimButton", Rect.Centre(290, 86), "Take all!", OnClaim);
        continueButton = PaperButton.Primary("ContinueButton", Rect.Centre(290, 86), "Go on", OnClaim);
        buttons = new("ButtonsHolder", Look.At(300, Height, 290, 86)) { claimButton, continueButton };
        premiumBonus = Bonus("PremiumBonusHolder", Look.At(452, 422, 148, 64), -5, PaperStyle.Button(Palette.Plum, Palette.DeepPlum), "No ads", new("x2", BonusTimes));
        newHighScoreBonus = Bonus("NewHighScoreBonus", Look.At(462, 294, 148, 64), 8, PaperStyle.ButtonPrimary, "New best", highScoreX2Text);
        score = ResultParts.Points(Look.At(300, 236, 400, 90), scoreNumber);
        reward = ResultParts.Reward(Look.At(300, 362, 412, 116), coinIcon, coinLine, 24);
        // The array order is the order in which Cheer pops the stars: left, middle, right. Index 1
        // is therefore the large one in the middle.
        starsHolder.Add(stars[0].Build(Rect.Centre(104, 104).Shift(-124, 0), 12));
        starsHolder.Add(stars[2].Build(Rect.Centre(104, 104).Shift(124, 0), -12));
        starsHolder.Add(stars[1].Build(Rect.Centre(136, 136).Shift(0, 8), 0));
    }

    private static TextStyle BonusTimes => new(22) { Weight = 155, Color = Palette.Paper };

    public static Node Build()
    {
        var popup = new GameSuccessPopup();
        var node = PopupFrame.Build("GameSuccessPopup", Look, popup, popup.starsHolder, popup.score, popup.reward, popup.premiumBonus, popup.newHighScoreBonus, popup.buttons);
        popup.panel = node.Find("Panel")!;
        node.Insert(node.Find("Sheet")!.Index, new Node("Confetti", Rect.OnBoard(300, 900, 0, 0)) { popup.confetti });
        node.Add(new CoinsInFront());
        return node;
    }

    public override void Show()
    {
        // Kept in a field because the result and the claim run over many frames and must stay with
        // the same game.
        game = AppManager.CurrentGame!;
        isClaimed = false;
        // Comes before Arrange, which needs to know whether there are coins.
        Pay();
        Arrange(coins > 0);
        base.Show();
        Run(ShowResult());
    }

    public override void Hide()
    {
        if (Node.Active) CoinsPanel.Instance?.Hide();
        base.Hide();
    }

    public void OnClaim()
    {
        // A second press would start Claim again and call ShowGameOver twice.
        if (isClaimed) return;
        isClaimed = true;
        Run(Claim());
    }

    private void Pay()
    {
        // With nothing to pay both bonuses are off, so ShowResult shows no badge and the
        // multiplier stays 1.
        bool hasWon = CoinLedger.Instance.Unpaid > 0;
        (isWithoutAds, isNewBest) = (hasWon && IAPManager.NoAds, hasWon && game.IsNewHighScore());
        int times = (isWithoutAds ? 2 : 1) * (isNewBest ? 2 : 1);
        coins = CoinLedger.Instance.Settle(times);
        // The counter holds back the whole prize until Tell releases it in parts. With 30 coins
        // and both bonuses, times is 4 and Untold 120: Cheer releases 30, the first Double 30 and
        // the second 60, which leaves 0.
        CoinsPanel.Instance?.Untold = coins * times;
    }

    private IEnumerator<Wait> ShowResult()
    {
        // The popup is used again, so badges and buttons from the last result have to go first.
        premiumBonus.Active = newHighScoreBonus.Active = buttons.Active = false;
        CoinsPanel.Instance?.Show();
        scoreNumber.Show(game.GetGamePoints());
        coinLine.Set(coins, skipAnim: true);
        if (coins > 0) yield return Wait.For(Cheer());
        else yield return Wait.Seconds(.6f);

        highScoreX2Text.Text = "x2";
        if (isWithoutAds)
        {
            yield return Wait.For(Double(premiumBonus, 1));
            // Double only doubles each time, but after the no-ads bonus the new best brings the
            // total to four times the start, as in 30, 60, 120. The badge names that total.
            highScoreX2Text.Text = "x4";
        }
        if (isNewBest) yield return Wait.For(Double(newHighScoreBonus, 1.9f));

        coinLine.Stop();
        ShowButtons();
    }

    private IEnumerator<Wait> Cheer()
    {
        yield return Wait.Seconds(.4f);
        confetti.Play();
        foreach (var star in stars)
        {
            star.Pop();
            yield return Wait.Seconds(.12f);
        }
        yield return Wait.Seconds(.25f);
        // Released before the coins fly, because the counter takes the amount in with the next
        // arrival. The three coins are one amount, not three.
        Tell(coins);
        for (int i = 0; i < 3; i++)
        {
            CoinsPanel.Instance?.OneCoinFly(coinIcon);
            yield return Wait.Seconds(.12f);
        }
    }

    /// <summary>Shows why there is all of it once more.</summary>
    /// <param name="seconds">In which the player reads what the bonus is for.</param>
    private IEnumerator<Wait> Double(Node bonus, float seconds)
    {
        // The counter shows what was won before first.
        yield return Wait.Seconds(1);
        bonus.Active = true;
        bonus.Play(Motions.SlapOn);
        for (int i = 0; i < Beats; i++)
        {
            // The beats share the reading time evenly: about .33 seconds each for the no-ads bonus
            // and .63 for a new best.
            yield return Wait.Seconds(seconds / Beats);
            bonus.Play(Motions.Hop);
        }
        // Must come before the doubling, since a bonus adds as much as was there: at 30 coins it
        // releases 30 more and the line goes to 60.
        Tell(coins);
        coins *= 2;
        coinLine.Set(coins, skipAnim: false);
        coinLine.Play();
        AudioManager.Instance.Play("MagicPrize", .12f);
        CoinsPanel.Instance?.OneCoinFly(coinIcon);
        yield return Wait.Seconds(.55f);
    }

    /// <summary>The counter counts them with the next coin that arrives.</summary>
    private static void Tell(int coins) => CoinsPanel.Instance?.Untold -= coins;

    private void ShowButtons()
    {
        // Exactly one of the two buttons shows; both call OnClaim.
        claimButton.Active = coins >= 1;
        continueButton.Active = coins < 1;
        buttons.Active = true;
        buttons.Play(Motions.SlapOn);
    }

    private IEnumerator<Wait> Claim()
    {
        if (coins >= 1 && game.GetGameCrowns() > 0)
        {
            CoinsPanel.Instance?.OneCoinFly(coinIcon);
            yield return Wait.Seconds(.7f);
        }
        // The result goes away before ShowGameOver brings up the next popup.
        Hide();
        game.ShowGameOver();
    }

    /// <summary>
    /// Computes each place from the full layout and not from the present one, so repeated calls
    /// don't add up. Without coins the panel shrinks from 512 to 380 and its centre moves from 256
    /// to 190, which keeps the top edge where it was. The badges needn't move, as they appear only
    /// with coins.
    /// </summary>
    private void Arrange(bool hasWon)
    {
        float up = hasWon ? 0 : StarsHeight;
        starsHolder.Active = hasWon;
        panel.Rect!.SizeDelta = new(Look.Width, Height - up);
        Move(panel, Height / 2, up / 2);
        Move(score, 236, up);
        Move(reward, 362, up);
        Move(buttons, Height, up);
        var frame = Get<PopupFrame>()!;
        (frame.Title, frame.PetMood) = hasWon ? ("Well done!", "joy") : ("Nice try!", "content");
    }

    private static void Move(Node piece, float down, float up) => piece.Rect!.Position = Look.At(300, down - up, 0, 0).Position;

    private static Node Bonus(string name, Rect place, float tilt, PaperStyle paper, string word, Label times)
    {
        var badge = new Node("Badge", Rect.Fill())
        {
            new Paper(paper),
            new Node("Word", Rect.Centre(130, 18).Shift(0, 15)) { new Label(word, new TextStyle(12.5f) { Weight = 140, Color = Palette.Paper }) },
            new Node("HighScoreX2Text", Rect.Centre(130, 28).Shift(0, -9)) { times },
        };
        // The tilt sits on the inner node, while Double plays its motions on the outer one, which
        // keeps the two apart.
        badge.Angle = -tilt;
        return new(name, place) { badge };
    }
}
