using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>A game that is started although one runs already rings here and leaves what it was to tell. Only the same user can.</summary>
public sealed class Doorbell : IDisposable
{
    private readonly CancellationTokenSource end = new();

    /// <param name="folder">The data folder of the game that runs.</param>
    /// <param name="heard">Called on any thread.</param>
    public Doorbell(string folder, Action<string> heard) => _ = Task.Run(() => Listen(NameOf(folder), heard, end.Token));

    /// <param name="patience">Seconds for which the game may still be starting.</param>
    /// <returns>Whether the game that uses the folder has heard.</returns>
    public static bool Ring(string folder, string words, float patience)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", NameOf(folder), PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(TimeSpan.FromSeconds(patience));
            pipe.Write(Encoding.UTF8.GetBytes(words));
            return true;
        }
        catch (Exception e) when (e is IOException or TimeoutException or UnauthorizedAccessException)
        {
            Log.Warning($"The game that runs doesn't answer: {e.Message}");
            return false;
        }
    }

    public void Dispose() => end.Cancel();

    private static async Task Listen(string name, Action<string> heard, CancellationToken end)
    {
        try
        {
            while (true)
            {
                await using var pipe = new NamedPipeServerStream(name, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await pipe.WaitForConnectionAsync(end);
                using var words = new StreamReader(pipe, Encoding.UTF8);
                heard(await words.ReadToEndAsync(end));
            }
        }
        catch (OperationCanceledException)
        {
            // The game is closed.
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Links can only be pasted into the game while it runs: {e.Message}");
        }
    }

    private static string NameOf(string folder) => "game-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))))[..16];
}
