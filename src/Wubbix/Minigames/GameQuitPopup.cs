namespace Wubbix.Minigames;

/// <summary>Asks whether the player really wants to leave a minigame.</summary>
public sealed partial class GameQuitPopup : Panel;
