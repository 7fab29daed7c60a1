namespace Wubbix.Minigames;

/// <summary>Offers to go on with a lost game.</summary>
public sealed partial class GameContinuePopup : Panel
{
    /// <summary>How many minigames the player has begun.</summary>
    public static int GetGameSessionCount() => Stage.Current.Preferences.GetInt("GameSessionCount");
}
