using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine;

/// <summary>Keeps the pixels of paper pieces, shared by all that have the same style and size, for as long as anybody has that style.</summary>
internal sealed class PaperPrints(PrintStock stock)
{
    private readonly ConditionalWeakTable<Action<Sheet>, Dictionary<(int Width, int Height, bool IsFlat, bool IsBent), (Prints Prints, SKRect Box)>> styles = [];

    /// <param name="isBent">However long it is, all of it may be seen.</param>
    public (Prints Prints, SKRect Box) Of(PaperStyle style, SKSize size, bool isFlat, bool isBent = false)
    {
        if (!styles.TryGetValue(style.Draw, out var pieces))
            styles.Add(style.Draw, pieces = []);
        var key = ((int)MathF.Round(size.Width), (int)MathF.Round(size.Height), isFlat, isBent);
        if (pieces.TryGetValue(key, out var piece))
            return piece;
        return pieces[key] = Make(style, new SKSize(key.Item1, key.Item2), isFlat, isBent);
    }

    /// <summary>Most styles outlive the stage, and their prints would keep all of it in memory.</summary>
    public void Clear() => styles.Clear();

    private (Prints, SKRect) Make(PaperStyle style, SKSize size, bool isFlat, bool isBent)
    {
        var box = SKRect.Create(-size.Width / 2, -size.Height / 2, size.Width, size.Height);
        var art = new Lazy<Artwork>(() => Artwork.Measured(box, canvas => style.Draw(new Sheet(canvas, size, isFlat))));
        return (new Prints(stock, scale => Printer.Print(isBent ? art.Value : art.Value.NarrowedToScreen(scale), PictureStyle.Plain, scale), Math.Max(size.Width, size.Height), float.PositiveInfinity), box);
    }
}
