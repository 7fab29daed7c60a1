/*
 * Shows the reward popup of the voice game and passes control back to it. Build makes the hidden
 * panel; Show, called with a sum already added to the player's coins, plays the confetti and sets
 * the number; the button's OnClaim starts Claim, which sends a coin flying, hides the panel and
 * calls BeginAgain on the game.
 */
namespace Wubbix.Minigames;

/// <summary>A present for all that the player has said. It is paid already; taking it only sends the coin on its way.</summary>
internal sealed class ClaimRewardPopup(AudioDetection game) : Panel
{
    private const float Top = 560, Height = 372;

    private readonly ScoreElement coinLine = new();
    private readonly Particles confetti = new("celebration");
    private readonly Node coinIcon = new("CoinIcon", Rect.Centre(150, 150)) { new Rays(), new Image("marks/coins") };
    private Node claimButton = null!;
    private bool isClaimed;

    public Node Build()
    {
        var look = new PopupLook("Well said!", Top, Height) { PetMood = "joy", IsFestive = true, ComesByItself = true };
        claimButton = PaperButton.Primary("ClaimButton", look.At(300, Height, 270, 82), "Take it!", OnClaim);
        var node = PopupFrame.Build("ClaimRewardPopup", look, this,
            new("Reward", look.At(300, 152, 150, 150)) { coinIcon }, new("Coins", look.At(300, 262, 300, 60)) { coinLine.Build(Rect.Fill(), new(36) { Weight = 150 }) }, claimButton);
        node.Add(new Node("Confetti", Rect.OnBoard(300, 760, 0, 0)) { confetti });
        node.Add(new CoinsInFront());
        return node.Hidden();
    }

    public void Show(int coins)
    {
        // The same popup can be shown again in a later round, so the last claim has to be
        // forgotten.
        isClaimed = false;
        base.Show();
        confetti.Play();
        coinLine.Set(coins, skipAnim: false);
    }

    public void OnClaim()
    {
        // Claim lasts .7 seconds; a second tap in that time would begin the game twice.
        if (isClaimed) return;
        isClaimed = true;
        Run(Claim());
    }

    private IEnumerator<Wait> Claim()
    {
        CoinsPanel.Instance?.OneCoinFly(coinIcon);
        yield return Wait.Seconds(.7f);
        Hide();
        game.BeginAgain();
    }
}
