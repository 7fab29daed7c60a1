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
        try
        {
            if (await WaitForAnswer(Start(title, text, picture)).ConfigureAwait(false) != Click)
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

    private async Task<string> WaitForAnswer(Process process)
    {
        try
        {
            string answer = await process.StandardOutput.ReadToEndAsync().ConfigureAwait(false);
            return answer.Trim();
        }
        finally
        {
            lock (gate)
            {
                shown.Remove(process);
                process.Dispose();
            }
        }
    }

    private Process Start(string title, string text, string picture)
    {
        var command = new ProcessStartInfo(Command) { RedirectStandardOutput = true };
        foreach (string argument in (string[])["--app-name", appName, "--icon", picture, "--action", Click + "=OK", "--", title, text])
            command.ArgumentList.Add(argument);
        lock (gate)
        {
            var process = Process.Start(command)!;
            shown.Add(process);
            return process;
        }
    }
}
