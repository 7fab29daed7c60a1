using System.Text;

namespace Wubbix.Util;

/// <summary>A file that was read, or why it couldn't be.</summary>
public sealed record FileRequest(byte[] Data, string? Error = null)
{
    public bool IsSuccess => Error is null;
    public string Text => Encoding.UTF8.GetString(Data);
}
