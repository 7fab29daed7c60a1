using Wubbix.Pet;
using static Wubbix.Pet.GameAreaItem;

namespace Wubbix.Minigames;

/// <summary>Knows which minigames the player has reached on the milestone road.</summary>
public sealed class MinigamesService : IDisposable
{
    private readonly Dictionary<GameAreaAction, bool> minigameAvailableState =
        Enum.GetValues<GameAreaAction>().Where(static game => game <= GameAreaAction.Muncher).ToDictionary(static game => game, static _ => true);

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
    public void OpenMinigame(string name) => TileOf(name)?.OnPress();

    public void Dispose()
    {
        SignalBus.Instance.RemoveListener<FeatureUnlockedSignal>(OnFeatureUnlocked);
        minigameAvailableState.Clear();
    }

    private static GameAreaItem? TileOf(string name) => TryRead(name, out var game) ? GamesMenu.Instance?.GetGameButton(game) : null;

    private void OnFeatureUnlocked(FeatureUnlockedSignal signal)
    {
        if (signal.Feature.Type == PimboFeatureType.Minigame && TryRead(signal.Feature.Name, out var game)) SetMinigameAvailable(game, true);
    }

    /// <summary>The milestone list comes from outside, and may know games that this version doesn't.</summary>
    private static bool TryRead(string name, out GameAreaAction game)
    {
        if (Enum.TryParse(name, ignoreCase: true, out game) && Enum.IsDefined(game)) return true;
        Log.Warning($"The milestone list names a game {name}, which the menu doesn't have.");
        return false;
    }
}
