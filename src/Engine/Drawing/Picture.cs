using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>A drawn thing from the art folder, ready at any size.</summary>
public sealed class Picture
{
    private const float LargestAtOnce = 260;

    private readonly Lazy<Artwork> art;
    private readonly ConcurrentDictionary<PictureStyle, Prints> prints = [];

    public string Name { get; }

    internal Picture(string name, Func<Artwork> read)
    {
        Name = name;
        art = new Lazy<Artwork>(read);
    }

    /// <summary>Width and height in the drawing's own units; items have 100 x 100.</summary>
    public SKSize Size => art.Value.Box.Size;

    internal SKRect Box => art.Value.Box;

    internal Prints PrintsOf(PictureStyle style) => prints.TryGetValue(style, out var kept) ? kept : AddPrints(style);

    internal void Prepare(float pixels, PictureStyle style) => PrintsOf(style).Prepare(pixels / Math.Max(Size.Width, Size.Height));

    internal void Release()
    {
        foreach (var kept in prints.Values)
            kept.Clear();
    }

    private Prints AddPrints(PictureStyle style) =>
        prints.GetOrAdd(style, new Prints(scale => Printer.Print(art.Value, style, scale), Math.Max(Size.Width, Size.Height), LargestAtOnce));
}
