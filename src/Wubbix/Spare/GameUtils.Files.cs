/*
 * Answers questions about the device and copies streams, and ResetApp wipes the player's data.
 */
namespace Wubbix.Util;

public static partial class GameUtils
{
    /// <summary>
    /// In bytes: 4.5 * 1024 * 1024 * 1024.
    /// </summary>
    private const long LowMemory = 4_831_838_208;

    /// <summary>
    /// Copies from the input's present position and leaves both streams open.
    /// </summary>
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
        // Each path is deleted on its own, so one failure doesn't keep the rest from going.
        foreach (string path in Directory.GetDirectories(folder)) Delete(path, () => Directory.Delete(path, recursive: true));
        foreach (string path in Directory.GetFiles(folder).Where(path => !IsInUse(path))) Delete(path, () => File.Delete(path));
    }

    /// <summary>
    /// The log and the preferences files stay. The prefix also covers files whose names only begin
    /// with that of the preferences.
    /// </summary>
    private static bool IsInUse(string path) =>
        Path.GetFileName(path) is var name && (name == Host.LogFile || name.StartsWith(Host.PreferencesFile, StringComparison.Ordinal));

    /// <summary>
    /// Input/output and access errors are logged and swallowed; others reach the caller.
    /// </summary>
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
