namespace Wubbix.Minigames;

/// <summary>How a game looks in the games menu.</summary>
/// <param name="Name">Of the tile's node. Remote lists of games mean every tile whose name contains their entry.</param>
/// <param name="Picture">In assets/art; what sticks out of the tile's window is called the same, with "-front".</param>
public sealed record MinigameTile(string Name, string Picture, string Title);
