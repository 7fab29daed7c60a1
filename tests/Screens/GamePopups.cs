/*
 * Opens the cake game in its third round and puts one of the shared panels over it. Play gives the
 * coins and returns the game; End goes on from there to the result. Settings that a panel reads
 * are stored before it is shown.
 */
using Wubbix.Minigames;
using Wubbix.Services;

namespace Screens;

/// <summary>What all minigames share, over the cake game.</summary>
[Exhibits]
static class GamePopups
{
    public static void Pause(Stand stand)
    {
        Play(stand, coins: 0);
        CommonUIManager.GamePausePanel!.Show(inDressup: false);
        stand.Wait(2);
    }

    public static void Leaving(Stand stand)
    {
        Play(stand, coins: 45).OnCancel();
        stand.Wait(1);
    }

    public static void LeavingRich(Stand stand)
    {
        // Five digits instead of two test the room for the number.
        Play(stand, coins: 12500).OnCancel();
        stand.Wait(1);
    }

    public static void GoingHome(Stand stand)
    {
        Play(stand, coins: 0);
        CommonUIManager.GameQuitPopup!.Show();
        stand.Wait(1);
    }

    public static void OneMoreTry(Stand stand)
    {
        Play(stand, coins: 0);
        // Written after the game has opened, so nothing the opening stores there can replace it.
        stand.Stage.Preferences.SetInt("GameSessionCount", 2);
        CommonUIManager.GameContinuePopup!.Show("Zazere", Nothing, Nothing);
        stand.Wait(2.5f);
    }

    public static void Result(Stand stand) => End(stand, coins: 120, record: 40);
    public static void ResultWithBonuses(Stand stand)
    {
        // Marks the ad-free purchase as owned before the game starts; the long wait lets the
        // bonuses play out.
        stand.Stage.Preferences.SetInt("IAP-" + IAPManager.PRODUCT_NO_ADS, 1);
        End(stand, coins: 120, record: 40);
        stand.Wait(8);
    }

    public static void ResultWithoutCoins(Stand stand) => End(stand, coins: 0, record: 0);

    public static void Again(Stand stand)
    {
        Play(stand, coins: 0).ShowGameOver();
        stand.Wait(1);
    }

    private static void End(Stand stand, int coins, int record)
    {
        // The old record is stored before the round, so the result is compared with it. Seven
        // needles are then placed, and the round ends as lost.
        UserData.SetHighScore("Zazere", record);
        var game = (ZazereGameManager)Play(stand, coins);
        for (int i = 0; i < 7; i++) game.PlacedNeedle(0);
        game.RoundEnded(false);
        stand.Wait(.1f);
    }

    private static GameManagerBase Play(Stand stand, int coins)
    {
        var game = Minigames.Open(stand, MinigameTable.Zazere, round: 3);
        stand.Wait(1);
        // Coins are earned after the game has had a second to start, so they count towards this
        // round.
        CoinLedger.Instance.Earn(coins);
        return game;
    }

    /// <summary>
    /// Stands in for both answers, so the popup can be shown without anything following.
    /// </summary>
    private static void Nothing() { }
}
