/*
 * Checks that nothing keeps a stage in memory after it is disposed. A helper loads a scene, steps
 * and draws it, then hands back only a weak reference, which the collections in the test must
 * clear.
 */
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine.Tests;

public sealed class StageEndTests
{
    [Fact]
    public void AStageThatHasEndedLeavesTheMemory()
    {
        var stage = ShowAndEnd();
        // Weak tables let go in several steps.
        for (int i = 0; i < 5 && stage.IsAlive; i++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        Assert.False(stage.IsAlive);
    }

    /// <summary>
    /// Not inlined, so that the locals of this frame, the stage among them, are gone before the
    /// caller collects; inlined, they could keep it reachable.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference ShowAndEnd()
    {
        using var surface = SKSurface.Create(new SKImageInfo(600, 1300));
        using var stage = new Stage(new Screen(600, 1300));
        stage.Scenes.Register("Test", static scene =>
        {
            scene.Add(new Node("Camera", 0, 0, -10) { new Camera { Size = 650 } });
            scene.Add(new Node("Button", Rect.Centre(200, 80)) { new Paper(PaperStyle.ButtonPrimary), new Label("Play", TextStyle.Button) });
        });
        stage.Scenes.Load("Test");
        stage.Step(.1f);
        stage.Renderer.Draw(surface.Canvas);
        return new WeakReference(stage);
    }
}
