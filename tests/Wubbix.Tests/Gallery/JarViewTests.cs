using Engine.Tests;
using SkiaSharp;
using Wubbix.Gallery;

namespace Wubbix.Tests.Gallery;

public sealed class JarViewTests : StageFixture, IDisposable
{
    private readonly List<string> errors = [];

    public JarViewTests() => Log.Written += Listen;

    void IDisposable.Dispose()
    {
        Dispose();
        Log.Written -= Listen;
    }

    /// <summary>A frame in which a jar has no size yet would leave all jars empty that wait for their pictures.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(float.NaN)]
    public void AJarCanGrowFromNothing(float scale)
    {
        Scene.Add(new Node("Camera") { new Camera { Size = 100 } });
        Scene.Add(new Node("Jar", Rect.Centre(JarView.Width, JarView.Height)) { new JarView { Slime = "comet" } });
        Scene.Find("Jar")!.Scale = scale;
        using var surface = SKSurface.Create(new SKImageInfo(600, 1300));
        Stage.Renderer.Draw(surface.Canvas);
        Assert.Empty(errors);
    }

    private void Listen(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error) errors.Add(entry.Text);
    }
}
