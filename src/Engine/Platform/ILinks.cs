namespace Engine;

public interface ILinks
{
    /// <summary>Shows a web page or begins a mail outside the game; false when that can't be done.</summary>
    bool Open(string address);

    /// <summary>Shows a folder of this device outside the game; false when that can't be done.</summary>
    bool OpenFolder(string path);
}
