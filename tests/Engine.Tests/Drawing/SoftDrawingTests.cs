using SkiaSharp;

namespace Engine.Tests;

public class SoftDrawingTests
{
    /// <summary>Left to the garbage collector, it would be freed beside the thread that draws, in the middle of a frame.</summary>
    [Fact]
    public void TheSheetForSoftThingsIsGivenBackWithItsStage()
    {
        var mist = new Mist();
        using (var host = new QuietHost())
        {
            host.Stage.Pictures.IsPatient = false; // as in a window
            host.Stage.Scenes.Lasting.Add(new Node("Mist") { new Camera { Size = 100 }, mist });
            host.Step();
            host.TakePicture().Dispose();
            Assert.NotEqual(0, mist.Sheet!.Handle);
        }
        Assert.Equal(0, mist.Sheet.Handle);
    }

    private sealed class Mist : Component, IDrawn
    {
        public SKCanvas? Sheet { get; private set; }
        public void Draw(Painter painter) => painter.DrawSoft(sheet => Sheet = sheet);
    }
}
