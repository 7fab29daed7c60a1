using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>A drawn thing from the art folder, ready at any size.</summary>
public sealed class Picture
{
    private const float LargestAtOnce = 260;

    private readonly PrintStock stock;
    private readonly Lazy<Artwork> art;
    private readonly ConcurrentDictionary<PictureStyle, Prints> prints = [];
    private readonly ConcurrentDictionary<SKColor, Picture> dyed = [];

    public string Name { get; }

    internal Picture(string name, PrintStock stock, Func<Artwork> read)
    {
        Name = name;
        this.stock = stock;
        art = new Lazy<Artwork>(read);
    }

    /// <summary>Width and height in the drawing's own units; items have 100 x 100.</summary>
    public SKSize Size => art.Value.Box.Size;

    internal SKRect Box => art.Value.Box;

    /// <summary>Where the thing stands: its lowest point, as a part of the drawing's height from above.</summary>
    public float Foot => (art.Value.Reach.Bottom - Box.Top) / Box.Height;

    /// <summary>The same picture, its colours multiplied with a dye. The paper edge of a sticker stays white.</summary>
    public Picture Dyed(SKColor dye)
    {
        if (dye == SKColors.White) return this;
        return dyed.GetOrAdd(dye, color => new Picture($"{Name} {color}", stock, () => art.Value with { Draw = canvas => Dye(canvas, art.Value, color) }));
    }

    /// <summary>Draws into a picture of the caller's own, as sharp as it can be there.</summary>
    /// <param name="place">In pixels; an edge and a shadow reach beyond it.</param>
    public void Paint(SKCanvas canvas, SKRect place, PictureStyle style)
    {
        float scale = place.Width / Box.Width;
        var print = PrintsOf(style).At(scale, mustFit: true, Haste.None);
        canvas.DrawImage(print.Image, place.Left + (print.Area.Left - Box.Left) * scale, place.Top + (print.Area.Top - Box.Top) * scale, SKSamplingOptions.Default);
    }

    private static void Dye(SKCanvas canvas, Artwork art, SKColor color)
    {
        using var filter = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.SaveLayer(paint);
        art.Draw(canvas);
        canvas.Restore();
    }

    internal void Read() => _ = art.Value;

    internal Prints PrintsOf(PictureStyle style) => prints.TryGetValue(style, out var kept) ? kept : AddPrints(style);

    internal void Prepare(float pixels, PictureStyle style) => PrintsOf(style).Prepare(pixels / Math.Max(Size.Width, Size.Height));

    private Prints AddPrints(PictureStyle style) =>
        prints.GetOrAdd(style, new Prints(stock, scale => Printer.Print(art.Value.NarrowedToScreen(scale), style, scale), Math.Max(Size.Width, Size.Height), LargestAtOnce));
}
