/*
 * Loads a plain scene and then the swap scene, and checks that eight steps later only the lasting
 * scene and the slime scene remain, with a Slimer present. Scenes are registered before being
 * loaded by name.
 */
using Wubbix.Slime;

namespace Wubbix.Tests.Slime;

public sealed class SceneSwapTests
{
    [Fact]
    public void OnlySlimeIsLeft()
    {
        using var host = new QuietHost();
        var scenes = host.Stage.Scenes;
        scenes.Register("Other", static scene => scene.Add(new Node("Other")));
        scenes.Register(SceneSwap.Name, SceneSwap.Build);
        scenes.Register(SlimeScene.Name, SlimeScene.Build);
        scenes.Load("Other");
        scenes.Load(SceneSwap.Name);
        for (int i = 0; i < 8; i++) host.Step();
        Assert.Equal([scenes.Lasting.Name, SlimeScene.Name], scenes.All.Select(static scene => scene.Name));
        Assert.NotNull(Slimer.Instance);
    }
}
