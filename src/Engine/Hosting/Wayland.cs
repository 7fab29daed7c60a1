using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A Wayland desktop's own library, as far as a window without OpenGL needs it. Objects are asked by the numbers of their requests.</summary>
internal static unsafe partial class Wayland
{
    private const string Library = "libwayland-client.so.0";
    private const uint GetRegistry = 1, Bind = 0;

    /// <summary>What shows pixels that lie in memory.</summary>
    public static nint FindMemory(nint display)
    {
        nint registry = Make("registry", display, GetRegistry, 0);
        var answers = stackalloc void*[2];
        answers[0] = (delegate* unmanaged[Cdecl]<nint*, nint, uint, nint, uint, void>)&Offer;
        answers[1] = (delegate* unmanaged[Cdecl]<nint*, nint, uint, void>)&Withdraw;
        nint number = 0;
        Listen(registry, answers, &number);
        wl_display_roundtrip(display);
        fixed (byte* name = "wl_shm"u8)
        {
            nint memory = Make("shm", registry, Bind, number, (nint)name, 1, 0);
            Forget(registry);
            return memory;
        }
    }

    public static void Ask(nint who, uint request, params ReadOnlySpan<nint> values)
    {
        fixed (nint* first = values) wl_proxy_marshal_array(who, request, first);
    }

    /// <param name="kind">Of the new object that the request makes. It stands as 0 among the values.</param>
    public static nint Make(string kind, nint who, uint request, params ReadOnlySpan<nint> values)
    {
        nint description = NativeLibrary.GetExport(NativeLibrary.Load(Library), $"wl_{kind}_interface");
        fixed (nint* first = values) return wl_proxy_marshal_array_constructor_versioned(who, request, first, description, version: 1);
    }

    /// <param name="answers">A function for each event of the object, which gets the data first. Both have to stay where they are.</param>
    [LibraryImport(Library, EntryPoint = "wl_proxy_add_listener")]
    public static partial int Listen(nint who, void* answers, void* data);

    [LibraryImport(Library, EntryPoint = "wl_proxy_destroy")]
    public static partial void Forget(nint who);

    [LibraryImport(Library, EntryPoint = "wl_display_flush")]
    public static partial int Send(nint display);

    [LibraryImport(Library)]
    private static partial int wl_display_roundtrip(nint display);

    [LibraryImport(Library)]
    private static partial void wl_proxy_marshal_array(nint who, uint request, nint* values);

    [LibraryImport(Library)]
    private static partial nint wl_proxy_marshal_array_constructor_versioned(nint who, uint request, nint* values, nint kind, uint version);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Offer(nint* memory, nint registry, uint number, nint name, uint version)
    {
        if (Marshal.PtrToStringUTF8(name) == "wl_shm") *memory = (nint)number;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Withdraw(nint* memory, nint registry, uint number)
    {
    }
}
