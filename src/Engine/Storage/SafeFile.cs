namespace Engine;

/// <summary>Writes files whole or not at all: until the new one is complete, the old one stays.</summary>
public static class SafeFile
{
    /// <summary>Makes the folder when it is missing.</summary>
    public static void Write(string path, Action<Stream> write)
    {
        string unfinished = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        try
        {
            using (var file = File.Create(unfinished))
                write(file);
            File.Move(unfinished, path, overwrite: true);
        }
        catch
        {
            File.Delete(unfinished);
            throw;
        }
    }

    public static void Write(string path, byte[] content) => Write(path, file => file.Write(content));

    /// <summary>The path itself, or the next of "name-2.png", "name-3.png"... where no file is yet.</summary>
    public static string FreePath(string path)
    {
        string free = path;
        for (int number = 2; File.Exists(free); number++)
            free = Path.ChangeExtension(path, null) + $"-{number}{Path.GetExtension(path)}";
        return free;
    }
}
