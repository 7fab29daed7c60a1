using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine.Tests;

/// <summary>A print's pixels are kept while they may be needed soon, and given back when many others have been seen since.</summary>
public sealed class PrintMemoryTests : StageFixture
{
    /// <summary>Each fills the screen, and all together more than is kept.</summary>
    private const int Others = 60;

    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(600, 1300));
    private readonly Sample first = new();
    private readonly Sample[] others = [.. Enumerable.Range(0, Others).Select(static _ => new Sample())];

    public PrintMemoryTests()
    {
        Scene.Add(new Node("Camera", 0, 0, -10) { new Camera { Size = 650 } });
        foreach (var sample in others.Prepend(first)) Scene.Add(sample.Node.Hidden());
    }

    [Fact]
    public void AScreenThatWasLeftAMomentAgoIsStillThereHoweverMuchWasSeenSince()
    {
        Show(first);
        foreach (var other in others) Show(other);
        Wait(30);
        Show(first);
        Assert.Equal(1, first.Cuts);
    }

    [Fact]
    public void WhatNobodyHasSeenForLongestIsGivenBackAndWhatIsInUseStays()
    {
        Show(first);
        var inUse = others[0];
        inUse.Node.Active = true;
        foreach (var other in others[1..]) Show(other);
        // The tidying goes on beside the frames.
        for (int i = 0; i < 100 && first.Cuts == 1; i++)
        {
            Wait(90);
            Thread.Sleep(50);
            Show(first);
            foreach (var other in others[1..]) Show(other);
        }
        Assert.Equal((2, 1), (first.Cuts, inUse.Cuts));
    }

    [Fact]
    public void WhatFitsIsNeverGivenBack()
    {
        Show(first);
        Show(others[0]);
        for (int i = 0; i < 5; i++)
        {
            Wait(200);
            Thread.Sleep(20);
        }
        Show(first);
        Assert.Equal(1, first.Cuts);
    }

    [Fact]
    public void WhatNobodyCanShowAnyMoreIsGivenBack()
    {
        var gone = ShowAndDestroy();
        Frame();
        GC.Collect();
        Assert.False(gone.IsAlive);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference ShowAndDestroy()
    {
        var sample = new Sample();
        Scene.Add(sample.Node);
        Frame();
        sample.Node.Destroy();
        return new(sample);
    }

    private void Show(Sample sample)
    {
        sample.Node.Active = true;
        Frame();
        sample.Node.Active = false;
    }

    private void Wait(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += .3f) Stage.Step(.3f);
        Frame();
    }

    private void Frame()
    {
        Stage.Step(.1f);
        Stage.Renderer.Draw(surface.Canvas);
    }

    /// <summary>A sheet of paper that counts how often it is cut.</summary>
    private sealed class Sample
    {
        private int cuts;

        public Sample() => Node = new Node("Sample", Rect.Centre(600, 1300)) { new Paper(new PaperStyle(_ => cuts++)) };

        public Node Node { get; }

        /// <summary>Once more than it is printed: a small one finds out how far it reaches.</summary>
        public int Cuts => cuts - 1;
    }
}
