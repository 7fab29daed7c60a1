using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>A screen large enough for the whole window and drawn in software, so that figures compare between machines.</summary>
internal sealed partial class VirtualScreen : IDisposable
{
    private readonly Process server;

    public VirtualScreen()
    {
        server = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1280x1500x24 -nolisten tcp")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        string display = ":" + server.StandardOutput.ReadLine();
        Environment.SetEnvironmentVariable("DISPLAY", display);
        // Native libraries in this process read their own copy of the environment.
        SetNative("DISPLAY", display, 1);
    }

    public void Dispose()
    {
        server.Kill();
        server.Dispose();
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetNative(string name, string value, int overwrite);
}
