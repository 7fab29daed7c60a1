/*
 * Checks that words given to `Doorbell.Ring` reach the `Doorbell` listening on the same folder,
 * and that ringing returns false while nobody listens there.
 */
namespace Engine.Tests;

public sealed class DoorbellTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("door").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task TheGameThatRunsHearsWhatAnotherWasStartedWith()
    {
        Assert.False(Doorbell.Ring(folder, "Nobody is at home", patience: .1f));
        // The channel lets the test await the words, whenever the callback is run.
        var heard = System.Threading.Channels.Channel.CreateUnbounded<string>();
        using var door = new Doorbell(folder, words => heard.Writer.TryWrite(words));
        // More than a pipe holds at once.
        string longLink = new('x', 1 << 20);
        foreach (string words in (string[])["first", longLink])
        {
            Assert.True(Doorbell.Ring(folder, words, patience: 5));
            // Reading before the next ring ties each answer to its own words.
            Assert.Equal(words, await heard.Reader.ReadAsync(TestContext.Current.CancellationToken));
        }
    }
}
