using Engine;
using Wubbix.Pet;

namespace Wubbix.Minigames;

/// <summary>Knows which minigames the player has reached.</summary>
public sealed partial class MinigamesService
{
    public static MinigamesService Instance => Stage.Current.One<MinigamesService>();

    public void Initialize() { }

    /// <summary>Whether a game is in the menu; none when nothing is known, after running the fallback.</summary>
    public bool? IsMinigameAvailable(GameAreaItem.GameAreaAction game, Action fallback)
    {
        fallback();
        return null;
    }

    public void SetMinigameAvailable(GameAreaItem.GameAreaAction game, bool isAvailable) { }

    /// <param name="name">As the milestone list calls it.</param>
    public void OpenMinigame(string name) { }
}
