/*
 * Offers a player who leaves in mid-round the choice between going on and taking the winnings.
 * GameManagerBase.OnCancel opens it when a round is running and there are prizes. Show reads the
 * amounts afresh. Play on only hides the popup, while OnConfirm runs PayAndLeave, which settles
 * the ledger, lets a coin fly and then calls UserQuit. The isLeaving flag, set by the first
 * confirmation and cleared by the next Show, keeps the two ways from crossing.
 */
namespace Wubbix.Minigames;

/// <summary>Shows what would be taken home from a game that isn't over, and pays it to those who leave.</summary>
public sealed class GamePausePopup : Panel
{
    private const float Top = 530, Height = 356;

    /// <summary>Seconds in which the player sees the coins arrive.</summary>
    private const float Payout = 1;

    private readonly Label coinsText = new("0", Number), crownsText = new("0", Number);
    /// <summary>
    /// Active from the start of a payout until Hide, which reads it to know whether this popup
    /// brought up the coins panel.
    /// </summary>
    private readonly Node balance = new Node("Balance", Rect.Fill()) { new CoinsInFront() }.Hidden();
    private Node coinIcon = null!;
    private bool isLeaving;

    private static TextStyle Number => TextStyle.Number with { Size = 32, SmallestSize = 16, Weight = 150 };

    public static Node Build()
    {
        var popup = new GamePausePopup();
        var look = new PopupLook("Leaving?", Top, Height) { RibbonWidth = 370, PetMood = "begging" };
        var coins = Prize("Coins", look.At(190, 194, 196, 168), PaperStyle.CoinCard, "marks/coins", popup.coinsText);
        popup.coinIcon = coins.Find("Icon")!;
        var playOn = PaperButton.Primary("PlayOnButton", look.At(300, Height, 290, 86), "Play on", popup.PlayOn);
        playOn.Add(new AndroidBackHandler());
        var node = PopupFrame.Build("GamePausePopup", look, popup,
            new("Text", look.At(300, 76, 440, 40)) { new Label("You keep what you won", new TextStyle(17) { Weight = 130 }) },
            coins, Prize("Crowns", look.At(410, 194, 196, 168), PaperStyle.FoodCard, "marks/crown", popup.crownsText),
            playOn, PaperButton.Secondary("QuitButton", look.At(300, Height + 108, 220, 68), "Take and go", popup.OnConfirm));
        node.Add(popup.balance);
        node.Add(new HoldsGame());
        return node;
    }

    public override void Show()
    {
        isLeaving = false;
        base.Show();
        // Only the unpaid part: GetGameCoins would also count what this game has paid already.
        coinsText.Show(CoinLedger.Instance.Unpaid);
        crownsText.Show(AppManager.CurrentGame!.GetGameCrowns());
    }

    public override void Hide()
    {
        // Has to be read before the next line clears it. Without a payout the coins panel is left
        // alone.
        if (balance.Active) CoinsPanel.Instance?.Hide();
        balance.Active = false;
        base.Hide();
    }

    public void OnConfirm()
    {
        if (isLeaving) return;
        isLeaving = true;
        Run(PayAndLeave());
    }

    private void PlayOn()
    {
        // Once the payout has begun, the player can't go back to the game.
        if (!isLeaving) Hide();
    }

    private IEnumerator<Wait> PayAndLeave()
    {
        balance.Active = true;
        CoinsPanel.Instance?.Show();
        // Settle pays and returns an amount. If only crowns were won it has nothing to pay and no
        // coin flies, but the wait and the leaving stay the same.
        if (CoinLedger.Instance.Settle() > 0) CoinsPanel.Instance?.OneCoinFly(coinIcon);
        yield return Wait.Seconds(Payout);
        AppManager.CurrentGame?.UserQuit();
    }

    private static Node Prize(string name, Rect place, PaperStyle paper, string picture, Label number) => new(name, place)
    {
        new Paper(paper),
        new Node("Icon", Rect.Centre(92, 92).Shift(-40, 24)) { new Image(picture) },
        new Node("Number", Rect.Centre(82, 40).Shift(48, 24)) { number },
        new Node("Name", Rect.Bottom(48)) { new Label(name, new TextStyle(16) { Weight = 140 }) },
    };
}
