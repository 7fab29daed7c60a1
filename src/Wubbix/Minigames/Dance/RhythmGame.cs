namespace Wubbix.Minigames;

/// <summary>The pet dances to the player's swipes.</summary>
public sealed partial class RhythmGame : Component
{
    /// <summary>None as long as the pet can't dance.</summary>
    public static RhythmGame? Instance => Stage.Current.Scenes.Get<RhythmGame>();

    public void Init() { }
    public void StartGame() { }
}
