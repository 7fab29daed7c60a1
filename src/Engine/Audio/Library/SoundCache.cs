using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// Keeps rendered samples in a folder, so that they are made only once. A file begins with a hash of what the sound was
/// made from and one of what follows; when either doesn't fit, the sound is made again and the file replaced.
/// </summary>
internal sealed class SoundCache(string folder)
{
    private const int Hash = SHA256.HashSizeInBytes;
    private volatile bool isBroken;

    /// <param name="origin">everything that the samples depend on</param>
    public short[] Load(string name, string origin, int channels, Func<short[]> make)
    {
        if (isBroken) return make();
        if (Read(name, origin) is { } kept) return PackedSamples.Unpack(kept, channels);
        short[] samples = make();
        Write(name, origin, PackedSamples.Pack(samples, channels));
        return samples;
    }

    public bool Has(string name, string origin)
    {
        try
        {
            using FileStream file = File.OpenRead(PathOf(name));
            Span<byte> hash = stackalloc byte[Hash];
            return file.ReadAtLeast(hash, Hash, throwOnEndOfStream: false) == Hash && hash.SequenceEqual(HashOf(origin));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private byte[]? Read(string name, string origin)
    {
        if (!Has(name, origin)) return null;
        try
        {
            using FileStream file = File.OpenRead(PathOf(name));
            file.Position = Hash;
            Span<byte> hash = stackalloc byte[Hash];
            file.ReadExactly(hash);
            var content = new byte[file.Length - file.Position];
            file.ReadExactly(content);
            return hash.SequenceEqual(SHA256.HashData(content)) ? content : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private void Write(string name, string origin, byte[] content)
    {
        try
        {
            SafeFile.Write(PathOf(name), file =>
            {
                file.Write(HashOf(origin));
                file.Write(SHA256.HashData(content));
                file.Write(content);
            });
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!isBroken) Log.Exception(e, $"Sounds can't be kept in {folder}, so every start makes them anew; check the folder and the space on the disk.");
            isBroken = true;
        }
    }

    private string PathOf(string name) => Path.Combine(folder, name + ".pcm");

    private static byte[] HashOf(string origin) => SHA256.HashData(Encoding.UTF8.GetBytes(origin));
}
