/*
 * Follows coins from CoinLedger.Earn to the player's account. Each entry of Ways is one way to
 * leave a game, written as calls and presses on an OpenGame, and the tests run an entry by its
 * name. Earned coins are pending until they are settled, and open.Gain shows what has been paid.
 * Extra presses and restarts are there to provoke a second payment.
 */
using Wubbix.Minigames;
using Wubbix.Pet;
using Wubbix.Services;

namespace Wubbix.Tests.Minigames;

/// <summary>Whatever way out of a game the player takes, each coin is paid exactly once.</summary>
public class CoinLedgerTests
{
    private const int Won = 25;

    /// <summary>
    /// The keys finish the sentence that the names of the tests begin, and serve as test data
    /// through AllWays.
    /// </summary>
    private static readonly Dictionary<string, Action<OpenGame>> Ways = new()
    {
        ["takes the coins home, impatiently"] = static open =>
        {
            open.Manager.OnCancel();
            open.Game.StepSeconds(1);
            // Further presses while the popup closes, on either button, must neither pay again nor
            // bring the game back.
            open.Press("GamePausePopup", "QuitButton", times: 3);
            open.Press("GamePausePopup", "PlayOnButton");
        },
        ["asks to leave, and plays on to the end"] = static open =>
        {
            // During play OnCancel leads to GamePausePopup; after a loss, as further below, it
            // leads to GameQuitPopup.
            open.Manager.OnCancel();
            open.Game.StepSeconds(1);
            open.Press("GamePausePopup", "PlayOnButton");
            open.Manager.RoundEnded(false);
            open.Game.StepSeconds(6);
        },
        ["loses, takes all, and goes home"] = static open =>
        {
            Lose(open);
            open.Press("GameOverPopup", "QuitButton", times: 2);
        },
        ["loses, and asks to leave the question"] = static open =>
        {
            Lose(open);
            open.Manager.OnCancel();
            open.Game.StepSeconds(1);
            open.Press("GameQuitPopup", "QuitButton");
        },
        ["loses, and plays again"] = static open =>
        {
            Lose(open);
            open.Press("GameOverPopup", "RetryButton");
        },
        ["is taken away before the result"] = static open => FlowManager.CloseAll(false),
        ["loses twice in one round"] = static open =>
        {
            // One round reports its end three times, the last time as won, and still pays once.
            open.Manager.RoundEnded(false);
            open.Manager.RoundEnded(false);
            open.Manager.RoundEnded(true);
        },
        ["kills the game"] = static open => open.KillAndStart(),
        ["kills the game when the result is there"] = static open =>
        {
            open.Manager.RoundEnded(false);
            open.KillAndStart();
        },
    };

    public static TheoryData<string> AllWays => [.. Ways.Keys];

    [Theory, MemberData(nameof(AllWays))]
    public void Each_coin_is_paid_once_when_the_player(string way)
    {
        using var open = new OpenGame(MinigameTable.Zazere);
        CoinLedger.Instance.Earn(10);
        CoinLedger.Instance.Earn(Won - 10);
        Ways[way](open);
        open.Game.StepSeconds(4);
        Assert.Equal((Won, 0), (open.Gain, UserData.PendingGameCoins));
        // Closing all and starting again gives coins that were paid but not crossed off a chance
        // to be paid twice.
        FlowManager.CloseAll(false);
        open.KillAndStart();
        Assert.Equal(Won, open.Gain);
        Assert.Empty(open.Game.Errors);
    }

    [Theory]
    [InlineData(0, false, Won)]
    [InlineData(40, false, 2 * Won)]
    [InlineData(400, false, Won)]
    [InlineData(400, true, 2 * Won)]
    [InlineData(40, true, 4 * Won)]
    public void A_beaten_record_doubles_the_coins_and_so_does_a_game_without_ads(int record, bool noAds, int gain)
    {
        // The candle placed at 0 seconds scores 100 points, which beats a record of 40 but not one
        // of 400. A record of 0 brings no doubling, although it is passed. Both doublings
        // multiply: 25 coins become 100 with a record of 40 and no ads.
        using var open = new OpenGame(MinigameTable.Zazere);
        UserData.SetHighScore("Zazere", record);
        if (noAds) Stage.Current.Preferences.SetInt("IAP-" + IAPManager.PRODUCT_NO_ADS, 1);
        // Starts the game anew after the record and the purchase have been set, so that it counts
        // with them.
        open.Manager.OnRetry();
        ((ZazereGameManager)open.Manager).PlacedNeedle(0);
        CoinLedger.Instance.Earn(Won);
        open.Manager.RoundEnded(false);
        // The coins are paid as soon as the round ends. The seconds after that are for the counter
        // on the screen to catch up.
        Assert.Equal(gain, open.Gain);
        open.Game.StepSeconds(9);
        Assert.Equal((gain, UserData.Coins), (open.Gain, CoinsPanel.Instance!.CoinsText.CurVal));
    }

    [Theory]
    [InlineData("takes the coins home, impatiently")]
    [InlineData("loses, takes all, and goes home")]
    [InlineData("is taken away before the result")]
    public void A_bored_pet_has_had_its_game_when_the_player(string way)
    {
        using var open = new OpenGame(MinigameTable.Zazere);
        PetStatus.Happiness = .1f;
        CoinLedger.Instance.Earn(Won);
        Ways[way](open);
        open.Game.StepSeconds(4);
        // One finished game raises happiness by .5, here from .1 to .6, whichever way it ended.
        Assert.Equal(.6f, PetStatus.Happiness, .01f);
    }

    [Fact]
    public void What_is_won_after_a_payout_is_all_that_is_owed()
    {
        using var open = new OpenGame(MinigameTable.Zazere);
        var ledger = CoinLedger.Instance;
        ledger.Earn(20);
        Assert.Equal(20, ledger.Settle());
        ledger.Earn(5);
        // Earned goes on counting past a payout, 20 + 5, while Unpaid and the stored pending coins
        // hold just the new 5.
        Assert.Equal((25, 5, 5), (ledger.Earned, ledger.Unpaid, UserData.PendingGameCoins));
        ledger.Earn(-15);
        // A loss can outweigh what is owed: 5 - 15 settles as -10, which leaves 10 of the 20 paid
        // before.
        Assert.Equal((-10, 10), (ledger.Settle(), open.Gain));
    }

    /// <summary>
    /// Loses the round, waits for the result and claims it twice in a row. It ends with
    /// GameOverPopup open, where the callers go on.
    /// </summary>
    private static void Lose(OpenGame open)
    {
        open.Manager.RoundEnded(false);
        open.Game.StepSeconds(5);
        open.Press("GameSuccessPopup", "ClaimButton", times: 2);
        open.Game.StepSeconds(2);
    }
}
