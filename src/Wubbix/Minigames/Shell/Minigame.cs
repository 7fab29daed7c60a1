using Wubbix.Pet;

namespace Wubbix.Minigames;

/// <summary>One row of the <see cref="MinigameTable"/>: all that the menu, the scene list and the launcher know of a game.</summary>
/// <param name="Id">Begins the names of its stored values and analytics events, and is what the milestone list calls it: never changes.</param>
/// <param name="SceneName">Empty for what is played in the pet's own room.</param>
public sealed record Minigame(string Id, string SceneName = "")
{
    /// <summary>Puts the game into its scene. None as long as there is no such game.</summary>
    public Action<Scene>? Build { get; init; }

    /// <summary>The tile in the games menu; none for games that have a way of their own.</summary>
    public MinigameTile? Tile { get; init; }

    /// <summary>For games that begin in another way than by their scene.</summary>
    public Action? Begin { get; init; }

    /// <summary>The one way into a game, from wherever it is asked for. The pet stays in view until the game is there.</summary>
    public void Open()
    {
        if (Begin is not null) Begin();
        else if (!Stage.Current.Scenes.IsRegistered(SceneName)) Log.Warning($"There is no game {Id} yet.");
        else if (!AppManager.IsLoading(SceneName)) FlowManager.Open<GameManagerBase>(SceneName, Show);
    }

    private void Show(GameManagerBase game)
    {
        // A second press finds it open.
        if (game.Node.Active) return;
        WubbixManager.Instance?.SetAppState(WubbixManager.State.Game, Id);
        game.StartGameFlow();
    }
}
