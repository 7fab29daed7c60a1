using Wubbix.Slime;

namespace Wubbix.Tests.Slime;

/// <summary>A live slime in front of a camera, without the rest of the game.</summary>
public abstract class SlimerFixture : IDisposable
{
    protected readonly QuietHost Host = new(600, 1300) { TimeStep = 1 / 30f };
    protected readonly Slimer Live = new();

    protected SlimerFixture()
    {
        Host.Stage.Scenes.Lasting.Add(new Node("MainCamera", 0, 0, -10) { new Camera { IsMain = true, Size = SlimeScene.CameraSize } });
        Host.Stage.Scenes.Lasting.Add(new Node("Slime") { Live });
        Host.Step();
    }

    public void Dispose() => Host.Dispose();
}
