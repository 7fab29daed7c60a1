namespace Wubbix.Minigames;

/// <summary>The switches for music and sounds beside a paused minigame.</summary>
public sealed partial class GamePausePanel : Panel;
