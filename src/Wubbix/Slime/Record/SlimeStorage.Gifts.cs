/*
 * Packs a slime file into URI-safe Base64 and unpacks it again. Sending compresses the stored file
 * as it is. Receiving inflates the text up to a limit, reads it with the same migrations and
 * checks as a file, and applies it, with a snapshot of the live slime to fall back on.
 */
using System.IO.Compression;

namespace Wubbix.Slime;

/// <summary>A slime as a text that fits into a link.</summary>
public static partial class SlimeStorage
{
    // Far more than any slime needs.
    private const int LargestGift = 8 << 20;

    public static string GetBase64CompressedSlimeData(string name)
    {
        byte[] file = ReadFile(SolveSlimeFilename(name), name);
        using var packed = new MemoryStream();
        // The deflater must be closed before ToArray, since it writes its last block only then.
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal)) deflate.Write(file);
        return GameUtils.Base64UriSafeEncode(packed.ToArray());
    }

    /// <summary>Puts a friend's slime onto the live one, whole or not at all.</summary>
    public static void CreateSlimeFromBase64Compressed(string payload, Slimer slimer)
    {
        // Refusals up to here leave the live slime untouched.
        var record = CreateSlimeDataFromBytes(Inflate(GameUtils.Base64UriSafeDecode(payload)), name: "");
        if (string.IsNullOrEmpty(record.SlimeMat1?.Name)) throw new InvalidDataException("The slime has no body.");
        // Taken before the first change, as Apply may fail halfway.
        var before = new SlimeData(slimer);
        MissingSlimeElementException.IsEnabled = true;
        try
        {
            record.Apply(slimer, overrides: default, keepDecos: false);
        }
        catch
        {
            // The finally block would run only after the snapshot is applied, so the switch has to
            // be turned off here for the way back.
            MissingSlimeElementException.IsEnabled = false;
            before.Apply(slimer, overrides: default, keepDecos: false);
            throw;
        }
        finally
        {
            MissingSlimeElementException.IsEnabled = false;
        }
    }

    private static byte[] Inflate(byte[] packed)
    {
        using var deflate = new DeflateStream(new MemoryStream(packed), CompressionMode.Decompress);
        using var file = new MemoryStream();
        byte[] part = new byte[1 << 16];
        for (int length; (length = deflate.Read(part)) > 0;)
        {
            file.Write(part, 0, length);
            // Checked after each part of at most 64 KB, so a small text that inflates enormously
            // is stopped just past 8 MB.
            if (file.Length > LargestGift) throw new InvalidDataException("The gift is too large.");
        }
        return file.ToArray();
    }
}
