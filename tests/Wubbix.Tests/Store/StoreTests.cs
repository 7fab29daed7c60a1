/*
 * Runs the purchase of the ad removal against a test store inside a started game, and checks who
 * owns what afterwards. The constructor starts a game on a temporary folder, and a test that needs
 * a restart disposes the game and calls Start again on the same folder, so purchases must survive
 * through what is stored there. Buy opens the purchase, a tap on a button of the test panel
 * answers it, and a stepped second lets the answer arrive.
 */
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Store;

public sealed class StoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("store").FullName;
    private StartedGame game;

    public StoreTests() => game = Start();

    private static IAPManager Seller => IAPManager.Instance!;
    private static TestStore Shop => (TestStore)OutsideServices.Current.Store;

    public void Dispose()
    {
        // The game goes first, so that it is shut down before its folder is deleted.
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Whoever_buys_has_no_ads_any_more_after_a_restart_too()
    {
        Buy();
        game.Tap(TestPurchasePanel.Instance!.Node.Find("BuyButton")!);
        game.StepSeconds(1);
        Assert.Equal((true, false, true), (IAPManager.NoAds, AppManager.IsBusy, CommonUIManager.NoAdsPurchasedPopup!.Active));
        // A second purchase by an owner must not leave the game busy. The stock read after the
        // restart is still 1, so neither this attempt nor the restart adds another.
        Buy();
        Assert.False(AppManager.IsBusy);
        game.Dispose();
        game = Start();
        Assert.Equal((true, 1), (IAPManager.NoAds, IAPManager.LoadProductStock(IAPManager.PRODUCT_NO_ADS)));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("CancelButton")]
    [InlineData("FailButton")]
    public void Whoever_doesn_t_buy_gets_nothing_and_can_go_on(string button)
    {
        Buy();
        game.Tap(TestPurchasePanel.Instance!.Node.Find(button)!);
        game.StepSeconds(1);
        Assert.Equal((false, false), (IAPManager.NoAds, AppManager.IsBusy));
    }

    [Fact]
    public void A_store_that_fails_holds_nobody_up()
    {
        Shop.Trouble = Trouble.Fails;
        Buy();
        Assert.Equal((false, false), (IAPManager.NoAds, AppManager.IsBusy));
    }

    [Fact]
    public void What_was_bought_just_before_the_game_was_killed_comes_at_the_next_start()
    {
        // Puts a paid but undelivered product into the store's list behind the running game's
        // back. The first restart must deliver it, and the second must not deliver it again, hence
        // a stock of 1.
        File.WriteAllText(Path.Combine(folder, "test-store.json"), $"[\"{IAPManager.PRODUCT_NO_ADS}\"]");
        game.Dispose();
        game = Start();
        Assert.True(IAPManager.NoAds);
        game.Dispose();
        game = Start();
        Assert.Equal(1, IAPManager.LoadProductStock(IAPManager.PRODUCT_NO_ADS));
    }

    [Fact]
    public void A_silent_store_holds_nobody_up_for_long()
    {
        Shop.Trouble = Trouble.NeverAnswers;
        Buy();
        Assert.True(AppManager.IsBusy);
        // With the second already stepped in Buy, the store has been silent for 22 seconds of game
        // time. By then the wait must have been given up.
        game.StepSeconds(21);
        Assert.Equal((false, true), (AppManager.IsBusy, CommonUIManager.DeferredPurchasePopup!.Active));
    }

    [Fact]
    public void What_the_store_allows_later_comes_at_the_next_start()
    {
        Buy();
        game.Tap(TestPurchasePanel.Instance!.Node.Find("LaterButton")!);
        game.StepSeconds(1);
        Assert.Equal((false, false, true), (IAPManager.NoAds, AppManager.IsBusy, CommonUIManager.DeferredPurchasePopup!.Active));
        game.Dispose();
        game = Start();
        Assert.True(IAPManager.NoAds);
    }

    private void Buy()
    {
        Seller.PurchaseProduct(IAPManager.PRODUCT_NO_ADS, "button");
        game.StepSeconds(1);
    }

    private StartedGame Start()
    {
        var started = StartedGame.WithOldFriend(folder);
        // Set after each start, so that a restarted game also counts as online, whatever the
        // machine's own network.
        OutsideServices.Current.ForcedReachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        return started;
    }
}
