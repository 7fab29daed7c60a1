namespace Wubbix.Util;

/// <summary>Small files, read at the moment the game needs them.</summary>
public static partial class GameUtils
{
    private const long LowMemory = 4_831_838_208;

    /// <summary>Never fails: the answer says whether the file could be read.</summary>
    /// <param name="name">A path, or a link that begins with "file://".</param>
    public static FileRequest ReadFromFile(string name)
    {
        try
        {
            bool isLink = name.StartsWith("file:", StringComparison.OrdinalIgnoreCase);
            return new FileRequest(File.ReadAllBytes(isLink ? FileUrlToPath("file:" + name["file:".Length..]) : name));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            return new FileRequest([], e.Message);
        }
    }

    /// <summary>The files in a folder itself, one kind after the other.</summary>
    /// <param name="extensions">Without dots; an empty one stands for every file.</param>
    /// <param name="sortMode">By name: 1 upward, 0 downward; others leave the order open.</param>
    public static List<string> GetFileList(string folder, string[] extensions, int sortMode)
    {
        if (!Directory.Exists(folder)) return [];
        var files = extensions.SelectMany(extension => Directory.GetFiles(folder, extension.Length == 0 ? "*" : "*." + extension));
        return sortMode switch
        {
            0 => [.. files.OrderByDescending(Path.GetFileNameWithoutExtension, StringComparer.CurrentCulture)],
            1 => [.. files.OrderBy(Path.GetFileNameWithoutExtension, StringComparer.CurrentCulture)],
            _ => [.. files],
        };
    }

    public static void CopyTo(Stream input, Stream output) => input.CopyTo(output, 16384);

    public static bool IsLowMemoryDevice() => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes < LowMemory;

    public static bool IsIOS() => false;
    public static bool IsAmazonAppstore() => false;

    /// <summary>Forgets everything: all preferences, and all files and folders of the player's data.</summary>
    public static void ResetApp()
    {
        string folder = Stage.Current.DataFolder;
        Log.Warning("Deleting everything from: " + folder);
        Stage.Current.Preferences.DeleteAll();
        Stage.Current.Preferences.Flush();
        foreach (string path in Directory.GetDirectories(folder)) Delete(path, () => Directory.Delete(path, recursive: true));
        foreach (string path in Directory.GetFiles(folder).Where(path => !IsInUse(path))) Delete(path, () => File.Delete(path));
    }

    private static bool IsInUse(string path) =>
        Path.GetFileName(path) is var name && (name == Host.LogFile || name.StartsWith(Host.PreferencesFile, StringComparison.Ordinal));

    private static void Delete(string path, Action delete)
    {
        try
        {
            delete();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Unable to delete path: {path}, error: {e.Message}");
        }
    }
}
