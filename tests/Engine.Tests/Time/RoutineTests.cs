/*
 * Checks when routines run, wait and end, with frames of .1 seconds stepped by hand. The routines
 * write to a shared list, so its order shows which part ran in which frame. Their finally blocks
 * add "tidy", which proves that the clean-up ran even where a routine was cut short. The last test
 * follows an awaited task instead of a routine.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests;

public class RoutineTests : StageFixture
{
    private sealed class Owner : Component;

    private readonly Owner owner = new();
    private readonly List<string> heard = [];

    public RoutineTests() => Scene.Add(new Node("Owner") { owner });

    private IEnumerator<Wait> Story()
    {
        try
        {
            heard.Add("at once");
            yield return Wait.Frame;
            heard.Add("next frame");
            yield return Wait.For(Inner());
            heard.Add("after inner");
            yield return Wait.Seconds(.25);
            heard.Add("end");
        }
        finally { heard.Add("tidy"); }
    }

    private IEnumerator<Wait> Inner()
    {
        heard.Add("inner");
        yield return Wait.Frames(2);
    }

    [Fact]
    public void A_routine_runs_to_its_first_wait_at_once_and_then_frame_by_frame()
    {
        owner.Run(Story());
        Assert.Equal(["at once"], heard);
        Step();
        // The inner routine starts in the same frame that reaches it, without waiting for another.
        Assert.Equal(["at once", "next frame", "inner"], heard);
        Step();
        Assert.Equal(3, heard.Count);
        // Frames(2) passes on the second step after "inner", and the outer routine goes on in that
        // same frame.
        Step();
        Assert.Equal("after inner", heard[^1]);
        // At .1 seconds a step, two steps make .2, still short of .25; the third makes .3 and ends
        // the wait.
        Step(2);
        Assert.Equal("after inner", heard[^1]);
        Step();
        Assert.Equal(["end", "tidy"], heard[^2..]);
    }

    [Fact]
    public void Hiding_the_owner_ends_a_routine_and_its_clean_up_runs()
    {
        var routine = owner.Run(Story())!;
        owner.Node.Active = false;
        Assert.False(routine.IsRunning);
        Assert.Equal(["at once", "tidy"], heard);
        // Run starts nothing for a hidden owner and returns null.
        Assert.Null(owner.Run(Story()));
    }

    [Fact]
    public void A_routine_that_hides_its_owner_ends_at_its_next_wait()
    {
        // The owner is hidden while Run is still inside the first part of the routine. Run
        // therefore returns a routine, not null, but one that has already ended at its first
        // yield.
        Assert.False(owner.Run(Steps())!.IsRunning);
        Step(2);
        Assert.Equal(["tidy"], heard);

        IEnumerator<Wait> Steps()
        {
            try
            {
                owner.Node.Active = false;
                yield return Wait.Frame;
                heard.Add("next frame");
            }
            finally { heard.Add("tidy"); }
        }
    }

    [Fact]
    public void A_condition_that_fails_ends_only_its_own_routine()
    {
        var failing = owner.Run(Steps())!;
        owner.Run(Story());
        Step();
        Assert.False(failing.IsRunning);
        // "at once" stands before "tidy", so the condition was not tested in Run but in the step,
        // and the other routine still had its turn in that step.
        Assert.Equal(["at once", "tidy", "next frame", "inner"], heard);

        IEnumerator<Wait> Steps()
        {
            try { yield return Wait.Until(static () => throw new InvalidOperationException("on purpose")); }
            finally { heard.Add("tidy"); }
        }
    }

    [Fact]
    public void What_a_routine_has_waited_for_is_let_go_when_it_ends()
    {
        // The condition's closure holds the object. Owner and stage live on, so the object can
        // only go if neither keeps the finished routine's condition.
        var last = WaitForSomething();
        Step(2);
        GC.Collect();
        Assert.False(last.IsAlive);
    }

    /// <summary>
    /// Not inlined, so that no local of this frame keeps the object reachable in the test.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference WaitForSomething()
    {
        var something = new object();
        owner.Run(Steps());
        return new(something);

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Until(() => something is not null);
        }
    }

    [Fact]
    public async Task An_awaited_answer_comes_back_on_the_main_thread()
    {
        int thread = Environment.CurrentManagedThreadId, cameBackOn = 0;
        async void Ask()
        {
            await Task.Run(() => { }, TestContext.Current.CancellationToken);
            cameBackOn = Environment.CurrentManagedThreadId;
        }
        Ask();
        // Waits for about a second at most; 0 means not back yet, as no managed thread has that
        // number. Sleep blocks this thread, so a queued continuation can run on it only within
        // Step.
        for (int i = 0; i < 200 && cameBackOn == 0; i++)
        {
            Thread.Sleep(5);
            Step();
        }
        Assert.Equal(thread, cameBackOn);
        await Task.CompletedTask;
    }
}
