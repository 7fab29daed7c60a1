namespace Wubbix.Services;

/// <summary>Keeps copies of games where they outlive the game itself. What it can't do it answers with an exception.</summary>
public interface ISavedGames
{
    Task<SignInStatus> SignInAsync();

    /// <summary>Of copies that differ, because several devices have written them, the one that has been played longest.</summary>
    /// <returns>None when there is no such copy.</returns>
    Task<byte[]?> ReadAsync(string name);

    Task WriteAsync(string name, byte[] content);

    Task DeleteAsync(string name);
}
