/*
 * Shows the coin counter and coins flying to it. PutUp sets the stored total and shows the panel;
 * Earn then raises the total and starts a flight, queued a moment later so that the old number is
 * seen first.
 */
namespace Screens;

/// <summary>The coin counter and what flies there.</summary>
[Exhibits]
static class Coins
{
    public static void Counter(Stand stand) => PutUp(stand, 1250);

    public static void CoinFlies(Stand stand)
    {
        var counter = PutUp(stand, 1250);
        var from = new Node("From", Rect.OnBoard(450, 700, 80, 80)) { new Image("food/cookie") };
        stand.Canvas.Add(from);
        stand.Later(.1f, () => Earn(counter, 50, () => counter.OneCoinFly(from)));
        stand.Later(.3f, () => counter.OneCoinFly(from));
    }

    public static void Earned(Stand stand)
    {
        var counter = PutUp(stand, 1250);
        stand.Later(.1f, () => Earn(counter, 50, () => counter.PlusCoinsFly(stand.Canvas.Rect!.InWorld(.7f, .3f), 50)));
    }

    private static void Earn(CoinsPanel counter, int coins, Action fly)
    {
        // The total rises before the flight starts: 1250 and 50 make 1300 by the time fly runs.
        UserData.Coins += coins;
        fly();
    }

    private static CoinsPanel PutUp(Stand stand, int coins)
    {
        // Set before the panel is built, so that it starts from this total.
        UserData.Coins = coins;
        var counter = CoinsPanel.Build(CoinsPanel.InTopBar());
        stand.Canvas.Add(counter.Node);
        counter.Show();
        return counter;
    }
}
