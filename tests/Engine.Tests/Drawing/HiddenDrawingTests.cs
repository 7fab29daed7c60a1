/*
 * Puts three components of 20 ms each under a covering camera that draws what it hides ahead of
 * time. One frame must not get through them all, yet repeated frames must.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class HiddenDrawingTests : StageFixture
{
    /// <summary>Otherwise whoever waits behind the cover until all is drawn would wait for ever.</summary>
    [Fact]
    public void WhatLiesUnderACoverIsAllDrawnSomeTimeHoweverSlowTheMachineIs()
    {
        Scene.Add(new Node("Below", 0, 0, -10) { new Camera(), new Slow(), new Node("More") { new Slow() }, new Node("Last") { new Slow() } });
        var cover = new Camera { Depth = 1, HidesOthers = true, WarmsOthers = true };
        Scene.Add(new Node("Cover", 0, 0, -10) { cover });
        using var surface = SKSurface.Create(new SKImageInfo(600, 1300));
        Step();
        Stage.Renderer.Draw(surface.Canvas);
        Assert.True(cover.AreOthersCold);
        // The limit turns endless waiting into a failed assertion. As `Slow` never gets faster,
        // the frames must share out the work rather than begin it anew.
        for (int i = 0; i < 100 && cover.AreOthersCold; i++) Stage.Renderer.Draw(surface.Canvas);
        Assert.False(cover.AreOthersCold);
    }

    /// <summary>Takes as long every time.</summary>
    private sealed class Slow : Component, IDrawn
    {
        public void Draw(Painter painter) => Thread.Sleep(20);
    }
}
