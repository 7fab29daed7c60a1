using Wubbix.Pet;

namespace Wubbix.Minigames;

/// <summary>One row of the <see cref="MinigameTable"/>: all that the rest of the house knows of a game.</summary>
public sealed class Minigame
{
    private readonly Action? begin;

    /// <summary>A game that the games menu shows.</summary>
    public Minigame(string sceneName, Action<Scene> build, MinigameTile tile) : this(tile.Action.ToString(), sceneName, build) => Tile = tile;

    /// <summary>A game that has a way of its own.</summary>
    public Minigame(string id, string sceneName, Action<Scene> build) => (Id, SceneName, Build) = (id, sceneName, build);

    /// <summary>What is played in the pet's own room.</summary>
    public Minigame(string id, Action begin) => (Id, this.begin) = (id, begin);

    /// <summary>Begins the names of its stored values and analytics events, and is what the milestone list calls it: never changes.</summary>
    public string Id { get; }

    public string SceneName { get; } = "";

    /// <summary>Puts the game into its scene; none for what has no scene.</summary>
    public Action<Scene>? Build { get; }

    public MinigameTile? Tile { get; }

    /// <summary>The one way into a game, from wherever it is asked for. The pet stays in view until the game is there.</summary>
    public void Open()
    {
        if (IsAnyOpen) return;
        if (begin is not null) begin();
        else FlowManager.Open<GameManagerBase>(SceneName, Show);
    }

    /// <summary>Of two fingers on two tiles, the first one chooses.</summary>
    private static bool IsAnyOpen => AppManager.CurrentGame is { Node.Active: true } || MinigameTable.All.Any(static game => AppManager.IsLoading(game.SceneName));

    private void Show(GameManagerBase game)
    {
        GamesMenu.Instance?.GiveWay();
        WubbixManager.Instance?.SetAppState(WubbixManager.State.Game, Id);
        game.StartGameFlow();
    }
}
