using System.Numerics;

namespace Wubbix.Ui;

/// <summary>"+50" beside what earned it; at last its coin flies to the counter.</summary>
public sealed class PlusCoins : Component
{
    private static readonly Choreography Moves = new Choreography().Start("Earn", new Clip()
        .Opacity(0, 1).Scale(0, .3f).Scale(.16f, 1.15f, EaseFunc.CubicEaseOut).Scale(.28f, 1)
        .Y(.28f, 0).Y(.8f, 46, EaseFunc.SineEaseOut)
        .Call(nameof(CoinRemove), .62f)
        .Opacity(.62f, 1).Opacity(.8f, 0)
        .Of("CoinIcon").Hide(.62f)
        .ThenHide());

    /// <summary>Room that the label and its way up take, from the screen's edges.</summary>
    private static readonly Vector2 FromLowerLeft = new(72, 30), FromUpperRight = new(92, 84);

    private readonly Label coinsText = new(new TextStyle(26) { Weight = 155, Color = Palette.Paper, Outline = Palette.Ink, Align = TextAlign.Left });
    private readonly CoinsPanel counter;
    private readonly Node coinIcon = new("CoinIcon", Rect.Centre(48, 48).Shift(-38, 0)) { new Image("marks/coin") };

    private PlusCoins(CoinsPanel counter) => this.counter = counter;

    public static PlusCoins Build(CoinsPanel counter)
    {
        var label = new PlusCoins(counter);
        _ = new Node("PlusCoins", new Rect { AnchorMin = default, AnchorMax = default, SizeDelta = new(140, 50) })
        {
            label, new Animator(Moves), label.coinIcon,
            new Node("CoinsText", Rect.Centre(100, 40).Shift(42, 0)) { label.coinsText },
        };
        return label;
    }

    /// <param name="pos">Anywhere in the world; the label stays on the screen.</param>
    public void Show(int coins, Vector3 pos)
    {
        Node.Active = true;
        Node.Position = pos;
        Node.LocalPosition = Node.LocalPosition with { Z = 0 };
        Node.Rect!.Position = Vector2.Clamp(Node.Rect.Position, FromLowerLeft, Node.Parent!.Rect!.Size - FromUpperRight);
        coinsText.Text = $"+{coins}";
    }

    public void Hide() => Node.Active = false;

    /// <summary>The label's coin sets off for the counter.</summary>
    public void CoinRemove() => counter.OneCoinFly(coinIcon);
}
