namespace Engine;

/// <summary>A log file for all threads that can't fill the disk: when it is full it becomes the ".old" one and a new one begins.</summary>
public sealed class LogFile(string path) : IDisposable
{
    private const long FullAtBytes = 1_000_000;

    private readonly Lock gate = new();
    private StreamWriter? writer = Open(path);

    public void Write(string line)
    {
        lock (gate)
        {
            try
            {
                writer?.WriteLine(line);
                if (writer?.BaseStream.Length >= FullAtBytes)
                    StartAnew();
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // Neither a full disk nor somebody who reads the old log may stop the game; the terminal still has the line.
            }
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            Close();
        }
    }

    private void StartAnew()
    {
        Close();
        try
        {
            File.Move(path, path + ".old", overwrite: true);
        }
        finally
        {
            // Where the old one can't be replaced yet, this one goes on.
            writer = Open(path);
        }
    }

    private void Close()
    {
        try
        {
            writer?.Dispose();
        }
        catch (IOException)
        {
            // What a full disk didn't take before is tried once more, and lost.
        }
        writer = null;
    }

    private static StreamWriter? Open(string path)
    {
        try
        {
            var stream = new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
            return new StreamWriter(stream) { AutoFlush = true };
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"No log file: {e.Message}");
            return null;
        }
    }
}
