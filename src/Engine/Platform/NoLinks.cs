/*
 * Opens nothing and answers false, so callers can tell.
 */
namespace Engine;

public sealed class NoLinks : ILinks
{
    public bool Open(string address) => false;
    public bool OpenFolder(string path) => false;
}
