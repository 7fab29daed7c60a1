/*
 * Checks the coin counter in the top bar: coins fly to it from a source node, and the number shown
 * follows the balance in UserData only when they arrive. The constructor sets a balance of 100
 * before the counter is shown, so each test starts from that number.
 */
using Engine.Tests;

namespace Wubbix.Tests.Ui;

public class CoinsPanelTests : InterfaceFixture
{
    private readonly CoinsPanel counter = CoinsPanel.Build(CoinsPanel.InTopBar());
    private readonly Node source = new("Source", Rect.Centre(50, 50));

    public CoinsPanelTests()
    {
        UserData.Coins = 100;
        Canvas.Add(counter.Node);
        Canvas.Add(source);
        counter.Show();
    }

    /// <summary>
    /// Only active nodes count, so a landed coin that stays as a hidden child is left out.
    /// </summary>
    private int FlyingCoins => counter.Node.Children.Count(node => node.Name == "FlyingCoin" && node.Active);

    [Fact]
    public void Each_coin_flies_on_its_own_and_the_counter_follows_the_balance()
    {
        Assert.Equal(100, counter.CoinsText.CurVal);
        UserData.Coins = 150;
        counter.OneCoinFly(source);
        counter.OneCoinFly(source);
        Assert.Equal(2, FlyingCoins);
        // The balance is already 150, but the counter must hold 100 while both coins are in the
        // air.
        Assert.Equal(100, counter.CoinsText.CurVal);
        Step(15);
        Assert.Equal((0, 150), (FlyingCoins, counter.CoinsText.CurVal));
    }

    [Fact]
    public void What_was_earned_stays_on_the_screen_and_sends_its_coin()
    {
        counter.PlusCoinsFly(new(1000, -1000, 0), 50);
        var label = counter.Node.Find("PlusCoins")!;
        // The point asked for lies far off the screen, so the label is moved back to where it can
        // be seen.
        Assert.Equal(new(508, 30), label.Rect!.Position);
        Step(10);
        Assert.Equal((false, 1), (label.Active, FlyingCoins));
        // Hiding must end the flight, or the coin would still be there when the counter is shown
        // again.
        counter.Hide();
        counter.Show();
        Assert.Equal(0, FlyingCoins);
    }
}
