using System.Collections.Concurrent;
using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Makes the prints of things that will soon be shown, and hands them to the graphics card bit by bit, so that no frame has to wait for all of them.</summary>
internal sealed class PrintsAhead(Painter painter)
{
    private const int PiecesAFrame = 20;

    /// <summary>What a frame may spend on pictures for the card.</summary>
    private static readonly TimeSpan HandingTime = TimeSpan.FromMilliseconds(2);

    /// <summary>The frames need the other half of the processor.</summary>
    private static readonly ParallelOptions BesideFrames = new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };

    private readonly ConcurrentQueue<SKImage> ready = [];
    private readonly SKPaint hardlySeen = new() { Color = SKColors.White.WithAlpha(1) };

    /// <param name="zoom">How much larger it will stand than now.</param>
    public async Task Make(Node node, float zoom)
    {
        var pictures = node.GetAllBelow<Image>().ConvertAll(static image => image.Name).Distinct().OfType<string>().Select(name => Stage.Current.Pictures[name]).ToArray();
        await Task.Run(() => Parallel.ForEach(pictures, BesideFrames, static picture => picture.Read()));
        foreach (var pieces in node.GetAllBelow<IPrinted>().Chunk(PiecesAFrame))
        {
            if (node.IsGone || (node.GetInParents<Canvas>()?.View ?? Camera.Main) is not { } camera) return;
            var wanted = painter.Rehearse(pieces, camera.ViewTo(camera.PixelSize) * Matrix4x4.CreateScale(zoom));
            await Task.Run(() => Parallel.ForEach(wanted, BesideFrames, print => ready.Enqueue(print.Prints.Prepare(print.Scale).Image)));
        }
    }

    /// <summary>Called once a frame.</summary>
    public void HandOverNext(SKCanvas canvas)
    {
        long start = Stopwatch.GetTimestamp();
        while (ready.TryDequeue(out var print))
        {
            canvas.DrawImage(print, SKRect.Create(1, 1), new SKSamplingOptions(SKFilterMode.Linear), hardlySeen);
            if (Stopwatch.GetElapsedTime(start) > HandingTime) return;
        }
    }
}
