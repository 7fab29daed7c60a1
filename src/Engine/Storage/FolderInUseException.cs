namespace Engine;

/// <summary>Another game keeps its progress there.</summary>
public sealed class FolderInUseException(string folder, Exception inner)
    : IOException($"The game is open already.\nAnother one needs a folder of its own (--data); {folder} is in use.", inner)
{
    public string Folder => folder;
}
