/*
 * Lets a test see and use the screen through the X server, with direct calls to libX11 and
 * libXtst. The constructor opens one connection that all methods share and Dispose closes.
 * FindWindow searches the window tree for a title and gives the handle that PlaceOf and PressClose
 * need; pointer positions and Look use coordinates of the whole screen. Methods that send input
 * end with XSync, so the server has handled it when they return.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Wubbix.Tests.App;

/// <summary>The screen as a person at the desk has it: sees windows, moves the pointer, presses a window's close button.</summary>
internal sealed partial class Desktop : IDisposable
{
    /// <summary>
    /// These four numbers are set by X itself and must stay as they are.
    /// </summary>
    private const int ClientMessage = 33;
    private const int LeftButton = 1;
    private const int ZPixmap = 2;
    private const int IsViewable = 2;

    /// <summary>
    /// With no name given, Xlib takes the display from the DISPLAY environment variable.
    /// </summary>
    private readonly nint display = XOpenDisplay(null);

    public unsafe Desktop()
    {
        Assert.True(display != 0, "The test's screen can't be reached.");
        // A window may close while it is looked at; by default that would end the test program.
        XSetErrorHandler(&IgnoreError);
    }

    public void Dispose() => XCloseDisplay(display);

    /// <summary>None until a window of that title is on the screen.</summary>
    public nint? FindWindow(string title) => FindBelow(XDefaultRootWindow(display), title);

    public (int X, int Y, int Width, int Height) PlaceOf(nint window)
    {
        XGetWindowAttributes(display, window, out var attributes);
        // A window's own position is relative to its parent, which may be a window manager's
        // frame, so its corner is translated to the root window.
        XTranslateCoordinates(display, window, XDefaultRootWindow(display), 0, 0, out int x, out int y, out _);
        return (x, y, attributes.Width, attributes.Height);
    }

    public void MovePointer(int x, int y)
    {
        // Screen -1 means the one the pointer is on, and a delay of 0 sends the motion at once.
        XTestFakeMotionEvent(display, -1, x, y, 0);
        // Xlib buffers requests; this sends them and waits for the server. False keeps events that
        // are already queued.
        XSync(display, false);
    }

    public void HoldButton(bool isDown)
    {
        XTestFakeButtonEvent(display, LeftButton, isDown, 0);
        XSync(display, false);
    }

    /// <summary>What a click on the close button of a window's frame sends.</summary>
    public void PressClose(nint window)
    {
        // Asks the program to close its window, as the protocol for window managers does, so the
        // program's own closing code runs. Format 32 says that the data are 32-bit items, of which
        // the first names the request.
        var message = new Message
        {
            Type = ClientMessage,
            Window = window,
            Kind = XInternAtom(display, "WM_PROTOCOLS", false),
            Format = 32,
            Data = XInternAtom(display, "WM_DELETE_WINDOW", false),
        };
        // With an empty event mask the message goes to the client that created the window.
        XSendEvent(display, window, false, 0, ref message);
        XSync(display, false);
    }

    /// <summary>The pixels of a square of the screen, 4 bytes each.</summary>
    public byte[] Look(int centreX, int centreY, int size)
    {
        // The square has to lie wholly on the screen, or X refuses the request. For centre 100 and
        // size 20 it covers 90 to 109.
        var image = XGetImage(display, XDefaultRootWindow(display), centreX - size / 2, centreY - size / 2, (uint)size, (uint)size, uint.MaxValue, ZPixmap);
        // Counts on 32 bits per pixel, at which rows have no padding: a size of 20 gives 1600
        // bytes.
        var pixels = new byte[size * size * 4];
        // Image points to Xlib's own structure, so the address of the pixels is read from its Data
        // field first. They must be copied before XDestroyImage, which frees them too.
        Marshal.Copy(Marshal.ReadIntPtr(image, Marshal.OffsetOf<ImageHead>(nameof(ImageHead.Data)).ToInt32()), pixels, 0, pixels.Length);
        XDestroyImage(image);
        return pixels;
    }

    private nint? FindBelow(nint window, string title)
    {
        // Zero means that the window has no name. Otherwise Xlib allocated the text, which is
        // copied and then freed.
        if (XFetchName(display, window, out nint name) != 0)
        {
            string? found = Marshal.PtrToStringUTF8(name);
            XFree(name);
            XGetWindowAttributes(display, window, out var attributes);
            // A window with the right title that isn't visible is passed over, and the search goes
            // on among its children.
            if (found == title && attributes.MapState == IsViewable)
                return window;
        }
        // Searches depth first. The list belongs to Xlib, so it is copied and freed before going
        // deeper.
        XQueryTree(display, window, out _, out _, out nint list, out uint count);
        var children = new nint[count];
        if (count > 0)
            Marshal.Copy(list, children, 0, (int)count);
        XFree(list);
        foreach (nint child in children)
            if (FindBelow(child, title) is { } found)
                return found;
        return null;
    }

    /// <summary>
    /// Xlib keeps one error handler for the whole process, so this silences X errors on other
    /// connections too. Only native code can call it, through its address.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int IgnoreError(nint display, nint error) => 0;

    /// <summary>
    /// The start of Xlib's XImage, as far as the field that is read. Order and types must match,
    /// since Data's offset is worked out from them.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct ImageHead
    {
        public int Width, Height, XOffset, Format;
        public nint Data;
    }

    /// <summary>
    /// Xlib fills in its whole structure, which is longer than the fields named here. The size
    /// leaves room for that; without it, the call would write past the end.
    /// </summary>
    [StructLayout(LayoutKind.Sequential, Size = 256)]
    private struct WindowAttributes
    {
        public int X, Y, Width, Height, BorderWidth, Depth;
        public nint Visual, Root;
        public int Class, BitGravity, WinGravity, BackingStore;
        public nint BackingPlanes, BackingPixel;
        public int SaveUnder;
        public nint Colormap;
        public int MapInstalled, MapState;
    }

    /// <summary>
    /// Padded to the 192 bytes of Xlib's XEvent on 64-bit systems, because XSendEvent takes a
    /// pointer to a whole event.
    /// </summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct Message
    {
        public int Type;
        public nint Serial;
        public int SendEvent;
        public nint Display, Window, Kind;
        public int Format;
        public nint Data;
    }

    private const string X11 = "libX11.so.6";

    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)] private static partial nint XOpenDisplay(string? name);
    [LibraryImport(X11)] private static unsafe partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);
    [LibraryImport(X11)] private static partial int XCloseDisplay(nint display);
    [LibraryImport(X11)] private static partial nint XDefaultRootWindow(nint display);
    [LibraryImport(X11)] private static partial int XFetchName(nint display, nint window, out nint name);
    [LibraryImport(X11)] private static partial int XFree(nint data);
    [LibraryImport(X11)] private static partial int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint children, out uint count);
    [LibraryImport(X11)] private static partial int XGetWindowAttributes(nint display, nint window, out WindowAttributes attributes);
    [LibraryImport(X11)] private static partial int XTranslateCoordinates(nint display, nint from, nint to, int x, int y, out int atX, out int atY, out nint child);
    /// <summary>
    /// X's Bool is a four-byte int, hence the marshalling. Atoms and windows are C longs, which
    /// nint matches on 64-bit Linux.
    /// </summary>
    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)] private static partial nint XInternAtom(nint display, string name, [MarshalAs(UnmanagedType.Bool)] bool onlyIfExists);
    [LibraryImport(X11)] private static partial int XSendEvent(nint display, nint window, [MarshalAs(UnmanagedType.Bool)] bool propagate, nint mask, ref Message message);
    [LibraryImport(X11)] private static partial int XSync(nint display, [MarshalAs(UnmanagedType.Bool)] bool discard);
    [LibraryImport(X11)] private static partial nint XGetImage(nint display, nint window, int x, int y, uint width, uint height, nuint planes, int format);
    [LibraryImport(X11)] private static partial int XDestroyImage(nint image);
    [LibraryImport("libXtst.so.6")] private static partial int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);
    [LibraryImport("libXtst.so.6")] private static partial int XTestFakeButtonEvent(nint display, uint button, [MarshalAs(UnmanagedType.Bool)] bool isDown, nuint delay);
}
