namespace Wubbix.Ui;

/// <summary>Pictures of a stop on a progress bar.</summary>
/// <param name="Rest">Before the player gets there.</param>
/// <param name="Full">Afterwards.</param>
public readonly record struct MarkerLook(string Rest, string Full)
{
    public static readonly MarkerLook Star = new("marks/star-empty", "marks/star"), Heart = new("minigames/marker-dot", "minigames/marker-dot-full"), Coins = new("marks/coins", "marks/coins");
}
