using Wubbix.Minigames;

namespace Wubbix;

/// <summary>What the game was started with.</summary>
/// <param name="DataFolder">None for the player's usual one.</param>
/// <param name="Minigame">Opened as soon as the pet is there, for whoever builds or tunes it.</param>
/// <param name="Gift">The link of a gift that a friend has sent.</param>
public sealed record Options(string? DataFolder, Minigame? Minigame, string? Gift)
{
    /// <returns>None when the words make no sense.</returns>
    public static Options? Parse(string[] words)
    {
        var options = new Options(null, null, null);
        var rest = new Queue<string>(words);
        while (rest.TryDequeue(out string? word))
        {
            if (word.Contains("://", StringComparison.Ordinal)) options = options with { Gift = word };
            else if (!rest.TryDequeue(out string? value) || value.Length == 0) return null;
            else if (word == "--data") options = options with { DataFolder = value };
            else if (word == "--game" && MinigameTable.Find(value) is { } game) options = options with { Minigame = game };
            else return null;
        }
        return options;
    }
}
