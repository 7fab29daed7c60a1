/*
 * Tests how CommandManager works through its queue, one by one or all together, and what is left
 * after a failure. The nested Note command writes its text to a shared list when it runs, and can
 * throw instead or stay open until the test calls End. The list shows which commands ran and in
 * what order, while a counter on the manager's Finished event shows how many runs came to their
 * end.
 */
namespace Wubbix.Tests.App;

public sealed class CommandManagerTests : IDisposable
{
    private sealed class Note(List<string> notes, string text, Exception? failure = null) : Command
    {
        public bool FinishesAtOnce { get; init; } = true;

        public override void Execute()
        {
            if (failure is not null) throw failure;
            notes.Add(text);
            if (FinishesAtOnce) Finish();
        }

        /// <summary>
        /// Here the returned task marks the end, so Finish isn't called and FinishesAtOnce has no
        /// effect. A failure comes as a faulted task rather than a throw.
        /// </summary>
        public override Task ExecuteAsync()
        {
            if (failure is not null) return Task.FromException(failure);
            notes.Add(text);
            return Task.CompletedTask;
        }

        public void End() => Finish();
    }

    private readonly QuietHost host = new();
    private readonly CommandManager manager = new();
    private readonly List<string> notes = [];
    private int finished;

    public CommandManagerTests() => manager.Finished += _ => finished++;

    public void Dispose() => host.Dispose();

    [Fact]
    public void Commands_run_one_after_the_other()
    {
        var slow = new Note(notes, "2") { FinishesAtOnce = false };
        manager.Add(new Note(notes, "1"));
        manager.Add(slow);
        manager.Add(new Note(notes, "3"));

        manager.Run();
        // A second Run while "2" is still open must start nothing: there are still two notes.
        manager.Run();
        Assert.Equal((2, true, 0), (notes.Count, manager.Executing, finished));

        // Ending the slow command carries the run on inside this call, so "3" has run by the next
        // line.
        slow.End();
        Assert.Equal(["1", "2", "3"], notes);
        Assert.Equal((false, 1), (manager.Executing, finished));
    }

    [Fact]
    public async Task A_failed_command_ends_the_run_and_frees_the_manager()
    {
        manager.Add(new Note(notes, "1"));
        manager.Add(new Note(notes, "2", new IOException()));
        manager.Add(new Note(notes, "3"));

        await Assert.ThrowsAsync<IOException>(manager.RunAsync);

        Assert.Equal(["1"], notes);
        // A failed run frees the manager but doesn't raise Finished, so the counter stays at 0.
        Assert.Equal((false, 0), (manager.Executing, finished));
    }

    [Fact]
    public void After_a_failed_command_the_next_run_goes_on()
    {
        manager.Add(new Note(notes, "1", new IOException()));
        manager.Add(new Note(notes, "2"));
        Assert.Throws<IOException>(manager.Run);
        // The failed command has left the queue and "2" has stayed in it, so this run starts there
        // instead of failing again.
        manager.Run();
        Assert.Equal(["2"], notes);

        manager.Add(new Note(notes, "3", new IOException()));
        manager.Add(new Note(notes, "4"));
        Assert.Throws<IOException>(manager.RunSimultaneously);
        // "3" threw before "4" was started, so "4" is still waiting and runs now. The two runs
        // without a failure make the count 2.
        manager.RunSimultaneously();
        Assert.Equal(["2", "4"], notes);
        Assert.Equal((false, 2), (manager.Executing, finished));
    }

    [Fact]
    public void Commands_started_together_end_the_run_once()
    {
        Note[] both = [new(notes, "1") { FinishesAtOnce = false }, new(notes, "2") { FinishesAtOnce = false }];
        foreach (var command in both) manager.Add(command);
        manager.RunSimultaneously();
        // Ended in reverse order, to show that the run waits for all its commands and not just for
        // the last one added.
        both[1].End();
        Assert.Equal((true, 0), (manager.Executing, finished));
        both[0].End();
        Assert.Equal((false, 1), (manager.Executing, finished));
    }
}
