using Wubbix.Pet;
using static Wubbix.Pet.GameAreaItem;

namespace Wubbix.Minigames;

/// <summary>Knows which minigames the player has reached on the milestone road.</summary>
public sealed class MinigamesService : IDisposable
{
    private readonly Dictionary<GameAreaAction, bool> minigameAvailableState = MinigameTable.InMenu.ToDictionary(static game => game.Tile!.Action, static _ => true);

    public MinigamesService() => SignalBus.Instance.AddListener<FeatureUnlockedSignal>(OnFeatureUnlocked);

    public static MinigamesService Instance => Stage.Current.One<MinigamesService>();

    /// <summary>Reads from the road what the player has reached.</summary>
    public void Initialize()
    {
        if (!MPService.MilestoneProgressionEnabled) return;
        foreach (var game in minigameAvailableState.Keys)
            minigameAvailableState[game] = PimboFeatureService.Instance.IsFeatureAvailable(PimboFeatureType.Minigame, game.ToString());
    }

    /// <summary>Whether a game is in the menu; none for what isn't a minigame, after running the fallback.</summary>
    public bool? IsMinigameAvailable(GameAreaAction game, Action fallback)
    {
        if (minigameAvailableState.TryGetValue(game, out bool isAvailable)) return isAvailable;
        fallback();
        return null;
    }

    public void SetMinigameAvailable(GameAreaAction game, bool isAvailable) => minigameAvailableState[game] = isAvailable;

    /// <summary>As if the player had pressed the game's tile.</summary>
    /// <param name="name">As the milestone list calls it.</param>
    public void OpenMinigame(string name)
    {
        if (TileOf(name) is { } tile) GamesMenu.Instance?.GetGameButton(tile.Action)?.OnPress();
    }

    public void Dispose()
    {
        SignalBus.Instance.RemoveListener<FeatureUnlockedSignal>(OnFeatureUnlocked);
        minigameAvailableState.Clear();
    }

    private void OnFeatureUnlocked(FeatureUnlockedSignal signal)
    {
        if (signal.Feature.Type == PimboFeatureType.Minigame && TileOf(signal.Feature.Name) is { } tile) SetMinigameAvailable(tile.Action, true);
    }

    /// <summary>The milestone list comes from outside, and may know games that this version doesn't.</summary>
    private static MinigameTile? TileOf(string name)
    {
        var tile = MinigameTable.Find(name)?.Tile;
        if (tile is null) Log.Warning($"The milestone list names a game {name}, which the menu doesn't have.");
        return tile;
    }
}
