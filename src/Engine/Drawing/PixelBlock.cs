using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Pixels in memory of their own, which the system has back as soon as they go. In the memory that everything shares they would
/// leave gaps between smaller things, and the game would seem never to let go of them.
/// </summary>
internal sealed unsafe partial class PixelBlock
{
    private const int ReadAndWrite = 3, PrivateAndEmpty = 0x22;

    private readonly nuint size;
    private readonly void* start;

    private PixelBlock(nuint size)
    {
        this.size = size;
        start = OperatingSystem.IsLinux() ? Map(null, size, ReadAndWrite, PrivateAndEmpty, -1, 0) : NativeMemory.AllocZeroed(size);
        if ((nint)start == -1) throw new InsufficientMemoryException($"There is no memory for {size} bytes of pixels.");
    }

    /// <summary>The pixels live as long as the image.</summary>
    public static SKImage Draw(SKImageInfo info, Action<SKCanvas> draw)
    {
        var block = new PixelBlock((nuint)info.BytesSize64);
        try
        {
            using var pixels = new SKPixmap(info, (nint)block.start);
            using (var surface = SKSurface.Create(pixels)) draw(surface.Canvas);
            return SKImage.FromPixels(pixels, (_, _) => block.Free());
        }
        catch
        {
            block.Free();
            throw;
        }
    }

    private void Free()
    {
        if (OperatingSystem.IsLinux()) _ = Unmap(start, size);
        else NativeMemory.Free(start);
    }

    [LibraryImport("libc", EntryPoint = "mmap")]
    private static partial void* Map(void* wanted, nuint size, int access, int kind, int file, nint offset);

    [LibraryImport("libc", EntryPoint = "munmap")]
    private static partial int Unmap(void* start, nuint size);
}
