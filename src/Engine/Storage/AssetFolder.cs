namespace Engine;

/// <summary>The files that ship with the game, by path from the assets folder with forward slashes.</summary>
public sealed class AssetFolder(string root)
{
    public static AssetFolder Beside(string program) => new(Path.Combine(program, "assets"));

    public bool Has(string path) => File.Exists(PathTo(path));
    public Stream Open(string path) => File.OpenRead(PathTo(path));
    public string ReadText(string path) => File.ReadAllText(PathTo(path));
    public byte[] ReadBytes(string path) => File.ReadAllBytes(PathTo(path));

    /// <summary>All files below a folder, as paths that the other operations take.</summary>
    public IEnumerable<string> List(string folder)
    {
        string place = PathTo(folder);
        if (!Directory.Exists(place)) return [];
        return Directory.EnumerateFiles(place, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal);
    }

    /// <summary>Where a file lies on the disk, whether it is there or not.</summary>
    public string PathTo(string path) => Path.Combine(root, path.Replace('\\', '/'));
}
