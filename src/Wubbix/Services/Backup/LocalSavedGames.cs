/*
 * Stores each saved game as one file named after it. Every operation first awaits Trouble.Suffer
 * and then, where there is disk work, does it through Task.Run, so that the caller isn't held up;
 * failures reach the caller as exceptions.
 */
namespace Wubbix.Services;

/// <summary>Saved games on this machine, in a folder beside the game's own: who deletes that one still finds the copy here.</summary>
public sealed class LocalSavedGames(string dataFolder) : LocalService, ISavedGames
{
    /// <summary>
    /// Without trimming, "/data/game/" would give a folder inside the game's own; trimmed, it
    /// becomes "/data/game-saved-games" beside it.
    /// </summary>
    private readonly string folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(dataFolder)) + "-saved-games";

    public async Task<SignInStatus> SignInAsync()
    {
        await Trouble.Suffer("The saved games");
        return SignInStatus.Success;
    }

    public async Task<byte[]?> ReadAsync(string name)
    {
        await Trouble.Suffer("The saved games");
        return await Task.Run(() => File.Exists(PathOf(name)) ? File.ReadAllBytes(PathOf(name)) : null);
    }

    public async Task WriteAsync(string name, byte[] content)
    {
        await Trouble.Suffer("The saved games");
        await Task.Run(() => SafeFile.Write(PathOf(name), content));
    }

    public async Task DeleteAsync(string name)
    {
        await Trouble.Suffer("The saved games");
        await Task.Run(() => File.Delete(PathOf(name)));
    }

    private string PathOf(string name) => Path.Combine(folder, name);
}
