namespace Engine;

/// <summary>Where everything the player owns is kept. One game at a time: two would overwrite each other's progress.</summary>
public sealed class DataFolder : IDisposable
{
    private readonly FileStream inUse;

    private DataFolder(string path)
    {
        Path = path;
        string mark = System.IO.Path.Combine(path, "in-use");
        try
        {
            inUse = new FileStream(mark, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, bufferSize: 1, FileOptions.DeleteOnClose);
        }
        catch (IOException e)
        {
            throw new IOException($"{path} is in use. Is the game open already? Another one needs a folder of its own (--data).", e);
        }
    }

    public string Path { get; }

    /// <summary>The chosen folder, or the game's own one in the user's application data; made when it is missing.</summary>
    /// <exception cref="IOException">The folder can't be made, or another game uses it.</exception>
    /// <exception cref="UnauthorizedAccessException">The folder may not be made.</exception>
    public static DataFolder Open(string gameName, string? chosen = null) =>
        new(Directory.CreateDirectory(chosen ?? Default(gameName)).FullName);

    public void Dispose() => inUse.Dispose();

    private static string Default(string gameName)
    {
        string applicationData = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        // An account without a home has no application data.
        return System.IO.Path.Combine(applicationData.Length > 0 ? applicationData : System.IO.Path.GetTempPath(), gameName);
    }
}
