namespace Wubbix.Minigames;

/// <summary>Tells that a minigame is lost.</summary>
public sealed partial class GameOverPopup : Panel;
