namespace Engine.Tests;

/// <summary>A stage without a host, stepped by hand, with one open scene to put nodes in.</summary>
public abstract class StageFixture : IDisposable
{
    protected readonly Stage Stage = new(new Screen(600, 1300));
    protected readonly Scene Scene;

    protected StageFixture()
    {
        Stage.Scenes.Register("Test", _ => { });
        Stage.Scenes.Load("Test");
        Stage.Step(0);
        Scene = Stage.Scenes.Get("Test")!;
    }

    protected void Step(int frames = 1, float seconds = .1f)
    {
        for (int i = 0; i < frames; i++) Stage.Step(seconds);
    }

    /// <summary>Bytes that a hundred frames leave behind, once everything has run warm.</summary>
    protected long AllocatedInFrames()
    {
        Step(100, .016f);
        return Memory.AllocatedBy(() => Step(100, .016f));
    }

    public void Dispose() => Stage.Dispose();
}
