/*
 * Shows the result of a round whose coins are settled the moment it opens. Show fixes coins and
 * isNewBest and starts ShowResult, which tells the points, doubles the reward for a new best and
 * only then brings in the buttons. The player leaves through OnClaim, which quits the game, or
 * through OnGetMoreHits, which continues it after a video. isClaimed and IsAsking keep one way
 * closed while the other is being taken.
 */
namespace Wubbix.Minigames;

/// <summary>The hits are used up: pays the coins, and offers to play on.</summary>
public sealed class MolePopupGameEnd : MolePopup
{
    private readonly Label scoreNumber = ResultParts.Number();
    private readonly ScoreElement coinLine = new();
    private readonly Particles confetti = new("celebration");
    private readonly Node coinIcon = new("CoinIcon", Rect.Left(112, 112).Shift(22, 2)) { new Image("marks/coins") };
    private readonly Node newHighScoreBonus, continueButton, getMoreButton;
    private int coins;
    private bool isClaimed, isNewBest;

    public MolePopupGameEnd()
    {
        continueButton = PaperButton.Primary("ContinueButton", At(300, 434, 290, 86), "", OnClaim);
        getMoreButton = PaperButton.SecondaryVideo("GetMoreButton", At(300, 546, 250, 70), MoreHits, OnGetMoreHits);
        newHighScoreBonus = new("NewHighScoreBonus", At(456, 172, 150, 56))
        {
            new Paper(PaperStyle.ButtonPrimary), new Node("Text", Rect.Fill(0, 0, 0, 6)) { new Label("New best x2", new TextStyle(15) { Weight = 150, Color = Palette.Paper }) },
        };
        newHighScoreBonus.Angle = -8;
    }

    public Node Build()
    {
        var node = Build("PopupEnd", "All hits used", "mole-hit", "mole-golden-hit",
            ResultParts.Points(At(300, 100, 400, 90), scoreNumber),
            ResultParts.Reward(At(300, 226, 380, 108), coinIcon, coinLine, 34),
            RefillLine(330), continueButton, getMoreButton, newHighScoreBonus);
        node.Add(new Node("Confetti", Rect.OnBoard(300, 760, 0, 0)) { confetti });
        node.Add(new CoinsInFront());
        return node;
    }

    /// <summary>Pays at once what the game still owes; what is shown afterwards only tells of it.</summary>
    public override void Show()
    {
        isClaimed = false;
        // Worked out before Settle, because it asks what is still unpaid. A high score with
        // nothing unpaid brings no bonus.
        isNewBest = Manager.IsNewHighScore() && CoinLedger.Instance.Unpaid > 0;
        coins = CoinLedger.Instance.Settle(isNewBest ? 2 : 1);
        // Holds back the bonus until Double tells of it: with coins at 30, Untold is 30 while the
        // line shows 30, then 0 when the line goes to 60.
        CoinsPanel.Instance?.Untold = isNewBest ? coins : 0;
        continueButton.GetBelow<Label>()!.Text = coins > 0 ? "Take all!" : "Go on";
        base.Show();
        Run(ShowResult());
    }

    public override void Hide()
    {
        // Asked before the base hides the node; a Hide on a popup that isn't showing leaves the
        // coins panel alone.
        if (Node.Active) CoinsPanel.Instance?.Hide();
        base.Hide();
    }

    public void OnClaim()
    {
        if (isClaimed || IsAsking) return;
        isClaimed = true;
        Run(Claim());
    }

    public void OnGetMoreHits()
    {
        if (!isClaimed) AskForHits(Manager.ContinueCurrentGame);
    }

    private IEnumerator<Wait> ShowResult()
    {
        // Hidden afresh at each showing, or they would still stand there from the last round while
        // the result is being told.
        newHighScoreBonus.Active = continueButton.Active = getMoreButton.Active = false;
        CoinsPanel.Instance?.Show();
        Manager.Game.React(coins > 0 ? "joy" : "sad", 3);
        scoreNumber.Show(Manager.GetGamePoints());
        coinLine.Set(coins, skipAnim: true);
        yield return Wait.Seconds(.6f);
        if (coins > 0) confetti.Play();
        // Holds the buttons back until the doubling has been told, which takes 1.4 + .55 = 1.95
        // seconds more.
        if (isNewBest) yield return Wait.For(Double());
        coinLine.Stop();
        ShowButton(continueButton);
        if (!MoleHammer.Instance.HideMoreHitsButton) ShowButton(getMoreButton);
    }

    private IEnumerator<Wait> Double()
    {
        yield return Wait.Seconds(1.4f);
        CoinsPanel.Instance?.Untold = 0;
        // Changes only the number on display; Settle was given the factor 2 in Show.
        coins *= 2;
        ShowButton(newHighScoreBonus);
        coinLine.Set(coins, skipAnim: false);
        coinLine.Play();
        AudioManager.Instance.Play("MagicPrize", .12f);
        CoinsPanel.Instance?.OneCoinFly(coinIcon);
        yield return Wait.Seconds(.55f);
    }

    private IEnumerator<Wait> Claim()
    {
        // Waits .7 seconds for the flying coin before quitting; with no coins it quits at once.
        if (coins > 0)
        {
            CoinsPanel.Instance?.OneCoinFly(coinIcon);
            yield return Wait.Seconds(.7f);
        }
        Manager.UserQuit();
        Hide();
    }

    private static void ShowButton(Node button)
    {
        button.Active = true;
        button.Play(Motions.SlapOn);
    }
}
