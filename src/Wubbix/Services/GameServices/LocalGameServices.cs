/*
 * Plays the game services on this machine by keeping a count per achievement in a JSON file.
 * Unlocking and incrementing both read the whole file, change one entry and write it back, with no
 * copy held in between. The asynchronous calls first await Trouble.Suffer, so an exception from
 * there leaves profile and file unchanged.
 */
using System.Text.Json;

namespace Wubbix.Services;

/// <summary>A profile on this machine. What the player achieves stands in a file, as the number of steps made.</summary>
public sealed class LocalGameServices(string dataFolder) : LocalService, IGameServices
{
    public const string FileName = "achievements.json";

    private readonly string file = Path.Combine(dataFolder, FileName);

    private bool isTalkative;

    public bool IsAuthenticated { get; private set; }
    public string DisplayName => "Local player";

    public void Activate(bool isTalkative) => this.isTalkative = isTalkative;

    public async Task<SignInStatus> SignInAsync(bool isSilent)
    {
        await Trouble.Suffer("The game services");
        IsAuthenticated = true;
        return SignInStatus.Success;
    }

    public async Task<bool> UnlockAsync(string achievement)
    {
        await Trouble.Suffer("The game services");
        var made = Read();
        // An achievement that already has a count keeps it, and the file isn't written again.
        if (made.TryAdd(achievement, 1)) Write(made, achievement);
        return true;
    }

    public async Task<bool> IncrementAsync(string achievement, int steps)
    {
        await Trouble.Suffer("The game services");
        // No await may come between Read and Write, or calls that overlap could lose each other's
        // steps.
        var made = Read();
        // A missing entry counts as 0: steps of 3 and then 2 make 5.
        made[achievement] = made.GetValueOrDefault(achievement) + steps;
        Write(made, achievement);
        return true;
    }

    private SortedDictionary<string, int> Read()
    {
        try
        {
            return File.Exists(file) ? JsonSerializer.Deserialize<SortedDictionary<string, int>>(File.ReadAllText(file)) ?? [] : [];
        }
        catch (JsonException)
        {
            // All that the player has earned is told again at every start.
            return [];
        }
    }

    private void Write(SortedDictionary<string, int> made, string news)
    {
        SafeFile.Write(file, JsonSerializer.SerializeToUtf8Bytes(made));
        if (isTalkative) Log.Message($"Game services: {news} {made[news]}");
    }
}
