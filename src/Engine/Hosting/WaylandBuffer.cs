using System.IO.MemoryMappedFiles;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;
using SkiaSharp;

namespace Engine;

/// <summary>A picture in memory that a Wayland desktop reads, too.</summary>
internal sealed unsafe partial class WaylandBuffer : IDisposable
{
    private const uint CreatePool = 0, CreateBuffer = 0, DestroyPool = 1, DestroyBuffer = 0;

    /// <summary>Blue, green, red, and a byte that counts for nothing.</summary>
    private const nint Opaque = 1;

    private readonly SKImageInfo info;
    private readonly SafeFileHandle file;
    private readonly MemoryMappedFile memory;
    private readonly MemoryMappedViewAccessor view;

    /// <summary>The function that hears when the desktop has read the picture, and whether it still has to.</summary>
    private readonly nint[] answer = GC.AllocateArray<nint>(2, pinned: true);

    /// <param name="screen">What shows pixels that lie in memory.</param>
    public WaylandBuffer(nint screen, SKImageInfo info)
    {
        this.info = info;
        file = new SafeFileHandle(memfd_create("window", 0), ownsHandle: true);
        memory = MemoryMappedFile.CreateFromFile(file, null, info.BytesSize, MemoryMappedFileAccess.ReadWrite, HandleInheritability.None, leaveOpen: true);
        view = memory.CreateViewAccessor();
        nint pool = Wayland.Make("shm_pool", screen, CreatePool, 0, file.DangerousGetHandle(), info.BytesSize);
        Handle = Wayland.Make("buffer", pool, CreateBuffer, 0, 0, info.Width, info.Height, info.RowBytes, Opaque);
        Wayland.Ask(pool, DestroyPool);
        Wayland.Forget(pool);
        answer[0] = (nint)(delegate* unmanaged[Cdecl]<nint*, nint, void>)&Release;
        var place = (nint*)Unsafe.AsPointer(ref answer[0]);
        Wayland.Listen(Handle, place, place);
    }

    public nint Handle { get; }

    /// <summary>The desktop still reads it.</summary>
    public bool IsShown { get => answer[1] != 0; set => answer[1] = value ? 1 : 0; }

    public void Fill(SKSurface drawn) => drawn.ReadPixels(info, view.SafeMemoryMappedViewHandle.DangerousGetHandle(), info.RowBytes, 0, 0);

    public void Dispose()
    {
        Wayland.Ask(Handle, DestroyBuffer);
        Wayland.Forget(Handle);
        view.Dispose();
        memory.Dispose();
        file.Dispose();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Release(nint* answer, nint buffer) => answer[1] = 0;

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int memfd_create(string name, uint flags);
}
