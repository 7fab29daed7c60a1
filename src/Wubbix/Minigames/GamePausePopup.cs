namespace Wubbix.Minigames;

/// <summary>What the player has earned so far in a paused minigame.</summary>
public sealed partial class GamePausePopup : Panel;
