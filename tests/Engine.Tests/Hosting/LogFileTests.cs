/*
 * Checks that `LogFile` goes on writing to a full log while the `.old` name is taken, and moves
 * the log there once it is free.
 */
namespace Engine.Tests;

public sealed class LogFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("log").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_full_log_goes_on_while_the_old_one_cant_be_replaced()
    {
        string path = Path.Combine(folder, "log.txt");
        // Stands for a file that another program holds open.
        string held = Directory.CreateDirectory(path + ".old").FullName;
        using var log = new LogFile(path);
        // This alone makes the log full, so each later write meets a log that is due to be moved.
        log.Write(new string('a', 1_000_000));
        log.Write("second");
        Assert.EndsWith($"second{Environment.NewLine}", File.ReadAllText(path));

        Directory.Delete(held);
        log.Write("third");
        log.Write("fourth");
        // The log moves only after "third" is in it, so "fourth" is the first line of a new file.
        Assert.EndsWith($"third{Environment.NewLine}", File.ReadAllText(held));
        Assert.Equal($"fourth{Environment.NewLine}", File.ReadAllText(path));
    }
}
