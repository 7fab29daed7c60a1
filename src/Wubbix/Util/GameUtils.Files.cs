namespace Wubbix.Util;

/// <summary>Small files, read at the moment the game needs them.</summary>
public static partial class GameUtils
{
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
}
