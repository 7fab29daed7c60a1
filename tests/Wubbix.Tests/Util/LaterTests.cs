/*
 * Checks work that is put off: by frames, by game time, or from other threads to the main one.
 * Delayed calls belong to a component in the scene and end with it, while posted work waits in
 * MainThreadDispatcher for the next frame. All of them raise the same counter.
 */
using Engine.Tests;

namespace Wubbix.Tests.Util;

public class LaterTests : StageFixture
{
    private sealed class Runner : Component;

    private readonly Runner runner = new();
    private int calls;

    public LaterTests() => Scene.Add(new Node("Runner") { runner });

    private void Call() => calls++;

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(3, 3)]
    public void An_action_waits_for_frames(int frames, int stepsBefore)
    {
        GameUtils.DelayedFrameActionInvoke(runner, Call, frames);
        for (int i = 0; i < stepsBefore; i++)
        {
            Assert.Equal(0, calls);
            Step();
        }
        Assert.Equal(1, calls);
    }

    [Fact]
    public void An_action_waits_for_game_time_and_a_frame_at_least()
    {
        // Unlike 0 frames, 0 seconds still wait for the next frame.
        GameUtils.DelayedActionInvoke(runner, Call, 0);
        Assert.Equal(0, calls);
        Step();
        Assert.Equal(1, calls);

        GameUtils.DelayedActionInvoke(runner, Call, .25f);
        // With the clock's scale at 0 game time stands still, so these ten steps don't count.
        // Afterwards two steps fall short of .25 seconds and the third passes it.
        Stage.Clock.Scale = 0;
        Step(10);
        Stage.Clock.Scale = 1;
        Step(2);
        Assert.Equal(1, calls);
        Step();
        Assert.Equal(2, calls);
    }

    [Fact]
    public void An_action_ends_with_its_runner()
    {
        GameUtils.DelayedActionInvoke(runner, Call, .15f);
        runner.Node.Destroy();
        Step(5);
        Assert.Equal(0, calls);
    }

    [Fact]
    public void Posted_work_runs_once_in_the_next_frame_whatever_fails()
    {
        Thread[] others = [new(Post), new(Post)];
        foreach (var other in others) other.Start();
        // Waits until everything is posted, so that the next step finds the whole queue.
        foreach (var other in others) other.Join();
        // Work posted by running work belongs to the frame after, which keeps a frame from going
        // on forever. Hence 200 first and 201 one step later.
        MainThreadDispatcher.RunOnMainThread(() => MainThreadDispatcher.RunOnMainThread(Call));
        Assert.Equal(0, calls);
        Step();
        Assert.Equal(200, calls);
        Step();
        Assert.Equal(201, calls);
        Step();
        Assert.Equal(201, calls);

        void Post()
        {
            // Each thread posts its failing action first, so its hundred calls only run if an
            // exception doesn't stop the queue.
            MainThreadDispatcher.RunOnMainThread(() => throw new InvalidOperationException("meant to fail"));
            for (int i = 0; i < 100; i++) MainThreadDispatcher.RunOnMainThread(Call);
        }
    }
}
