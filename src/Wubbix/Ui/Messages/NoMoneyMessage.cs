namespace Wubbix.Ui;

/// <summary>Tells the player what a thing costs too much, right where it was tapped.</summary>
public sealed class NoMoneyMessage : Tooltip
{
    public static Node Build() => Build("NoMoneyMessage", new NoMoneyMessage());

    public void Init()
    {
        Bubble.Write("Not enough coins", "marks/coin-sad");
        Hide();
    }
}
