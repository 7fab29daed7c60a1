using Engine;

namespace Wubbix.Minigames;

/// <summary>Knows which minigames the player has reached.</summary>
public sealed partial class MinigamesService
{
    public static MinigamesService Instance => Stage.Current.One<MinigamesService>();

    public void Initialize() { }

    /// <param name="name">As the milestone list calls it.</param>
    public void OpenMinigame(string name) { }
}
