namespace Engine;

/// <summary>Lets the player choose a file of their own. The answer comes back on the main thread.</summary>
public interface IFileDialogs
{
    Task<FileChoice> Open(FileType type);

    Task<FileChoice> Save(FileType type, string suggestedName);
}
