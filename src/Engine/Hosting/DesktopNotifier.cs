using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>Hands notes to the desktop with its own command, which stays until the note is clicked or gone. Without that command there are none.</summary>
internal sealed class DesktopNotifier(string appName, Action comeBack) : INotifier
{
    private const string Command = "notify-send", Click = "default";

    private readonly Lock gate = new();
    private readonly List<Process> shown = [];

    public async void Show(string title, string text, string picture, Action clicked)
    {
        string[] note = ["--app-name", appName, "--icon", picture, "--", title, text];
        try
        {
            // Older commands refuse notes that can be clicked.
            string? answer = await Run(["--action", Click + "=OK", .. note]).ConfigureAwait(false)
                ?? await Run(note).ConfigureAwait(false);
            if (answer != Click)
                return;
            clicked();
            comeBack();
        }
        catch (Exception e) when (e is Win32Exception or IOException or InvalidOperationException)
        {
            Log.Warning($"The desktop shows no notes: {e.Message}");
        }
    }

    public void Clear()
    {
        lock (gate)
        {
            foreach (var process in shown)
                if (!process.HasExited)
                    process.Kill();
            shown.Clear();
        }
    }

    /// <returns>What was clicked; none when the command has refused.</returns>
    private async Task<string?> Run(string[] arguments)
    {
        using var process = Start(arguments);
        string answer = await process.StandardOutput.ReadToEndAsync().ConfigureAwait(false);
        await process.WaitForExitAsync().ConfigureAwait(false);
        lock (gate)
        {
            bool isCleared = !shown.Remove(process);
            return isCleared || process.ExitCode == 0 ? answer.Trim() : null;
        }
    }

    private Process Start(string[] arguments)
    {
        lock (gate)
        {
            var process = Process.Start(new ProcessStartInfo(Command, arguments) { RedirectStandardOutput = true })!;
            shown.Add(process);
            return process;
        }
    }
}
