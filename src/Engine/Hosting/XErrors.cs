using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>When the desktop refuses a request, as it does with a broken OpenGL driver, its library would end the whole program.</summary>
internal static unsafe partial class XErrors
{
    public static void Survive()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad(X11, out _))
            XSetErrorHandler(&Note);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Note(nint display, nint error)
    {
        Log.Warning("The desktop has refused a request; the game goes on without it.");
        return 0;
    }

    private const string X11 = "libX11.so.6";

    [LibraryImport(X11)]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);
}
