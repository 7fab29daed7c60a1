/*
 * Packs samples as a plain 4-byte count followed by a Brotli stream of blocks, each holding the
 * low bytes of its differences and then the high bytes. Unpack mirrors Pack step by step through
 * the same Foretell, so both need the same number of channels.
 */
using System.IO.Compression;

namespace Engine;

/// <summary>Samples in a third of their space, without loss: each is foretold from the three before, and only the difference is written.</summary>
internal static class PackedSamples
{
    private const int Block = 1 << 15; // samples

    public static byte[] Pack(short[] samples, int channels)
    {
        using var target = new MemoryStream();
        target.Write(BitConverter.GetBytes(samples.Length));
        // Disposed before ToArray, because Brotli writes its last bytes only then; leaveOpen keeps
        // the target usable.
        using (var packed = new BrotliStream(target, CompressionLevel.Fastest, leaveOpen: true))
        {
            var bytes = new byte[2 * Block];
            for (int start = 0; start < samples.Length; start += Block)
            {
                int count = Math.Min(Block, samples.Length - start);
                for (int i = 0; i < count; i++)
                {
                    // The cast may wrap, and the one in Unpack wraps back: -30000 foretold as
                    // 40000 gives -70000, kept as -4464; -4464 + 40000 = 35536 becomes -30000
                    // again.
                    short difference = (short)(samples[start + i] - Foretell(samples, start + i, channels));
                    // With its sign at the end a small difference has an empty high byte, and all high bytes lie together.
                    int folded = (difference << 1) ^ (difference >> 15);
                    bytes[i] = (byte)folded;
                    bytes[count + i] = (byte)(folded >> 8);
                }
                packed.Write(bytes, 0, 2 * count);
            }
        }
        return target.ToArray();
    }

    public static short[] Unpack(byte[] content, int channels)
    {
        var samples = new short[BitConverter.ToInt32(content)];
        using var packed = new BrotliStream(new MemoryStream(content, sizeof(int), content.Length - sizeof(int)), CompressionMode.Decompress);
        var bytes = new byte[2 * Block];
        for (int start = 0; start < samples.Length; start += Block)
        {
            int count = Math.Min(Block, samples.Length - start);
            packed.ReadExactly(bytes, 0, 2 * count);
            for (int i = 0; i < count; i++)
            {
                int folded = bytes[i] | (bytes[count + i] << 8);
                // Undoes the folding: -3 was written as 5, and 5 gives 2 ^ -1 = -3; 3 was written
                // as 6.
                int difference = (folded >> 1) ^ -(folded & 1);
                samples[start + i] = (short)(difference + Foretell(samples, start + i, channels));
            }
        }
        return samples;
    }

    /// <summary>
    /// Continues a curve within one channel: 1, 4, 9 foretell 3 * (9 - 4) + 1 = 16. The first three
    /// frames are foretold as 0.
    /// </summary>
    private static int Foretell(short[] samples, int i, int channels) =>
        i < 3 * channels ? 0 : 3 * (samples[i - channels] - samples[i - 2 * channels]) + samples[i - 3 * channels];
}
