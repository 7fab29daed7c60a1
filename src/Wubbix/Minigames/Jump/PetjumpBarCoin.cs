/*
 * Shows a coin and what it is worth, and lets it be caught once per appearance. Its bar drives it:
 * Wait hides it and sets the value, Appear makes it catchable, and then either Catch pays or Hide
 * lets it vanish. All of these go through Change, which ends the catchable time before it starts
 * the next animation.
 */
namespace Wubbix.Minigames;

/// <summary>A coin over a bar, for a pet that jumps through it.</summary>
public sealed class PetjumpBarCoin : Component
{
    private const string WAIT = "Wait", APPEAR = "Appear", DISAPPEAR = "Disappear", CATCH = "Catch";

    /// <summary>
    /// A caught coin's text rises by 46 and is gone after .6 seconds, when the clip itself calls
    /// Remove. APPEAR therefore sets the text's height back to 0.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start(WAIT, new Clip().Of("CoinIcon").Hide().Of("CoinsText").Hide()).On(WAIT)
        .On(APPEAR, new Clip().Of("CoinIcon").Show().Of("CoinsText").Show().Opacity(0, 0).Opacity(.3f, 1).Y(0, 0)
            .Of("CoinIcon").Scale(0, 0).Turn(0, -60).Scale(.22f, 1.15f, EaseFunc.QuadraticEaseOut).Turn(.22f, 0).Scale(.32f, 1))
        .On(DISAPPEAR, new Clip().Of("CoinIcon").Scale(.2f, 0).Of("CoinsText").Opacity(.15f, 0))
        .On(CATCH, new Clip().Of("CoinIcon").Hide().Of("CoinsText").Scale(.1f, 1.4f, EaseFunc.QuadraticEaseOut).Y(.6f, 46, EaseFunc.SineEaseOut).Opacity(.35f, 1).Opacity(.6f, 0).Call(nameof(Remove), .6f));

    private static readonly TextStyle Gain = new(20) { Weight = 140, Color = Palette.Paper, Outline = Palette.Ink, OutlineWidth = 95 };

    private readonly Label coinsText = new("", Gain);
    private readonly Animator animator = new(Moves);
    private readonly Node icon;
    private int val;

    private PetjumpBarCoin() => icon = new("CoinIcon", Rect.Centre(54, 54)) { new Image("marks/coin") };

    /// <summary>On its bar, and nobody has got it yet.</summary>
    public bool CanBeCaught { get; private set; }

    /// <summary>
    /// Half the icon's 54, and on the coin's own node, so the icon's scaling clips leave it alone.
    /// </summary>
    public CircleShape Shape { get; } = new(27);

    public static PetjumpBarCoin Build()
    {
        var coin = new PetjumpBarCoin();
        _ = new Node("BarCoin", Rect.Centre(0, 0)) { coin, coin.animator, coin.Shape, coin.icon, new Node("CoinsText", Rect.Centre(60, 30).Shift(46, 0)) { new Group(), coin.coinsText } };
        return coin;
    }

    /// <summary>Until its bar appears.</summary>
    public void Wait()
    {
        // Read anew for each wait and kept, so that Catch pays just what the text promises.
        val = FirebaseHelper.GetInt("PetjumpCoinVal", 5);
        coinsText.Text = "+" + val;
        Change(WAIT);
    }

    public void Appear()
    {
        Change(APPEAR);
        // Has to come after Change, which clears it.
        CanBeCaught = true;
    }

    public void Hide()
    {
        // A waiting coin is hidden already, and a caught one must finish its CATCH clip to reach
        // Remove.
        if (CanBeCaught) Change(DISAPPEAR);
    }

    /// <summary>Counts at once, and flies to the counter.</summary>
    public void Catch()
    {
        Change(CATCH);
        PetjumpGame.Manager.CatchBarCoins(val, icon);
    }

    public void Remove()
    {
        CanBeCaught = false;
        Node.Active = false;
    }

    private void Change(string trigger)
    {
        CanBeCaught = false;
        animator.UnfireAll();
        animator.Fire(trigger);
    }
}
