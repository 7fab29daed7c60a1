using Wubbix.Minigames;

namespace Wubbix;

/// <summary>What the game was started with.</summary>
/// <param name="DataFolder">None for the player's usual one.</param>
/// <param name="Minigame">Opened as soon as the pet is there, for whoever builds or tunes it.</param>
public sealed record Options(string? DataFolder, Minigame? Minigame)
{
    /// <returns>None when the words make no sense.</returns>
    public static Options? Parse(string[] words)
    {
        var options = new Options(null, null);
        for (int i = 0; i < words.Length; i += 2)
        {
            string value = i + 1 < words.Length ? words[i + 1] : "";
            if (words[i] == "--data" && value.Length > 0) options = options with { DataFolder = value };
            else if (words[i] == "--game" && MinigameTable.Find(value) is { } game) options = options with { Minigame = game };
            else return null;
        }
        return options;
    }
}
