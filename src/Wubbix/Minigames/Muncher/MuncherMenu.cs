namespace Wubbix.Minigames;

/// <summary>What falls from the awning, in the order in which it first does.</summary>
public sealed record MuncherMenu
{
    public string[] Foods { get; init; } = ["food/apple", "food/banana"];
    public string[] Bombs { get; init; } = ["minigames/muncher/bomb"];

    public bool IsPlayable => Foods.Length > 0 && Bombs.Length > 0;
}
