namespace Engine;

/// <summary>Where everything the player owns is kept. One game at a time: two would overwrite each other's progress.</summary>
public sealed class DataFolder : IDisposable
{
    private readonly FileStream? inUse;

    private DataFolder(string path)
    {
        Path = path;
        inUse = Mark(System.IO.Path.Combine(path, "in-use"));
    }

    /// <summary>The same however the folder was written, so that whoever looks for its game finds it.</summary>
    public string Path { get; }

    /// <summary>The chosen folder, or the game's own one in the user's application data; made when it is missing.</summary>
    /// <exception cref="IOException">The folder can't be made, or another game uses it.</exception>
    public static DataFolder Open(string gameName, string? chosen = null)
    {
        string folder = chosen ?? Default(gameName);
        try
        {
            return new(System.IO.Path.TrimEndingDirectorySeparator(Directory.CreateDirectory(folder).FullName));
        }
        catch (Exception e) when (e is UnauthorizedAccessException or IOException and not FolderInUseException)
        {
            throw new IOException($"{folder} can't be made.\nMake room for it, or choose another folder (--data).", e);
        }
    }

    public void Dispose() => inUse?.Dispose();

    private FileStream? Mark(string file)
    {
        try
        {
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, bufferSize: 1, FileOptions.DeleteOnClose);
        }
        catch (IOException e) when (IsHeldByAnother(e))
        {
            throw new FolderInUseException(Path, e);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // What can't be written can't be overwritten by two games either.
            Log.Warning($"{Path} can't be written to: {e.Message}");
            return null;
        }
    }

    /// <summary>Windows says so by a sharing violation, other systems by a lock that would have to be waited for.</summary>
    private static bool IsHeldByAnother(IOException e)
    {
        const int sharingViolation = unchecked((int)0x80070020), wouldBlockOnLinux = 11, wouldBlockOnMac = 35;
        return e.HResult is sharingViolation or wouldBlockOnLinux or wouldBlockOnMac;
    }

    private static string Default(string gameName)
    {
        string applicationData = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        // An account without a home has no application data.
        return System.IO.Path.Combine(applicationData.Length > 0 ? applicationData : System.IO.Path.GetTempPath(), gameName);
    }
}
