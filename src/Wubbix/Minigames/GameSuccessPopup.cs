namespace Wubbix.Minigames;

/// <summary>Tells what the player has won in a minigame.</summary>
public sealed partial class GameSuccessPopup : Panel;
