namespace Engine;

/// <summary>The files that ship with the game, by path from the assets folder with forward slashes.</summary>
public sealed class AssetFolder(string root)
{
    public static AssetFolder Beside(string program) => new(Path.Combine(program, "assets"));

    public bool Has(string path) => File.Exists(At(path));
    public Stream Open(string path) => File.OpenRead(At(path));
    public string ReadText(string path) => File.ReadAllText(At(path));
    public byte[] ReadBytes(string path) => File.ReadAllBytes(At(path));

    /// <summary>All files below a folder, as paths that the other operations take.</summary>
    public IEnumerable<string> List(string folder)
    {
        string place = At(folder);
        if (!Directory.Exists(place)) return [];
        return Directory.EnumerateFiles(place, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal);
    }

    private string At(string path) => Path.Combine(root, path.Replace('\\', '/'));
}
