using SDL;

namespace Engine;

internal sealed class SdlLinks : ILinks
{
    /// <summary>Addresses may come from a server; nothing but a page or a mail is ever opened.</summary>
    private static readonly string[] Allowed = [Uri.UriSchemeHttps, Uri.UriSchemeHttp, Uri.UriSchemeMailto];

    public bool Open(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && Allowed.Contains(uri.Scheme)
        && SDL3.SDL_OpenURL(uri.AbsoluteUri);

    public bool OpenFolder(string path) => Directory.Exists(path) && SDL3.SDL_OpenURL(new Uri(Path.GetFullPath(path)).AbsoluteUri);
}
