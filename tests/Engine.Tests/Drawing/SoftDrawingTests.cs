/*
 * Checks when the canvas behind `DrawSoft` is freed and when its content is drawn again. A `Mist`
 * passes the painter an action that records the canvas it is given and counts its calls. The tests
 * step a `QuietHost`, take a picture, and then read those records.
 */
using SkiaSharp;

namespace Engine.Tests;

public class SoftDrawingTests
{
    /// <summary>Left to the garbage collector, it would be freed beside the thread that draws, in the middle of a frame.</summary>
    [Fact]
    public void TheSheetForSoftThingsIsGivenBackWithItsStage()
    {
        // Made outside the using block, so its canvas can still be looked at once the host is
        // gone.
        var mist = new Mist();
        using (var host = new QuietHost())
        {
            host.Stage.Pictures.IsPatient = false; // as in a window
            host.Stage.Scenes.Lasting.Add(new Node("Mist") { new Camera { Size = 100 }, mist });
            host.Step();
            host.TakePicture().Dispose();
            Assert.NotEqual(0, mist.Sheet!.Handle);
        }
        // SkiaSharp sets the handle of a disposed object to zero.
        Assert.Equal(0, mist.Sheet.Handle);
    }

    [Fact]
    public void WhatHasNotChangedIsDrawnAnewOnlyWhereItHasMoved()
    {
        var mist = new Mist { IsCalm = true };
        using var host = new QuietHost();
        host.Stage.Pictures.IsPatient = false; // as in a window
        host.Stage.Scenes.Lasting.Add(new Node("Mist") { new Camera { Size = 100 }, mist });
        // The first frame has to draw; the two after it reuse the result.
        Assert.Equal(1, DrawingsIn(3));
        mist.IsCalm = false;
        Assert.Equal(3, DrawingsIn(3));
        mist.IsCalm = true;
        mist.Node.Get<Camera>()!.Size = 50;
        // The new camera size costs one drawing, even though the content is calm, and then the
        // sheet is reused again.
        Assert.Equal(1, DrawingsIn(3));

        int DrawingsIn(int frames)
        {
            int before = mist.Drawings;
            for (int i = 0; i < frames; i++)
            {
                host.Step();
                host.TakePicture().Dispose();
            }
            return mist.Drawings - before;
        }
    }

    private sealed class Mist : Component, IDrawn
    {
        private readonly Action<SKCanvas> draw;

        public Mist() => draw = sheet =>
        {
            Sheet = sheet;
            Drawings++;
        };

        public SKCanvas? Sheet { get; private set; }
        public int Drawings { get; private set; }
        public bool IsCalm { get; set; }
        public void Draw(Painter painter) => painter.DrawSoft(draw, isUnchanged: IsCalm);
    }
}
