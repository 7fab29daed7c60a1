using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>A text laid out inside a rectangle. Keep it and draw it as often as you like; it only works when the text changes.</summary>
public sealed class TextLayout : IDisposable
{
    private const float ShrinkStep = .96f;

    private readonly Lettering _lettering;
    private readonly TextShaper _shaper;
    private readonly ColorSpans _spans = new();
    private readonly List<TextLine> _lines = [];
    private readonly List<TextRun> _runs = [];
    private readonly List<ushort> _glyphs = [];
    private readonly List<SKPoint> _places = [];
    private readonly SKFont _font = new() { Subpixel = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
    private readonly SKTextBlobBuilder _builder = new();

    private string? _text;
    private TextStyle? _style;
    private SKRect _area;

    public TextLayout(Lettering lettering)
    {
        _lettering = lettering;
        _shaper = new TextShaper(lettering);
    }

    /// <summary>The height of a capital after shrinking.</summary>
    public float Size { get; private set; }

    /// <summary>What the letters cover, from the top of the first line's capitals to the last baseline, without outline.</summary>
    public SKRect Ink { get; private set; }

    public int LineCount => _lines.Count;

    /// <summary>Lays the text out anew if anything changed. Without an area the text stands round the origin.</summary>
    public void Arrange(string text, TextStyle style, SKRect area = default)
    {
        if (text == _text && style == _style && area == _area)
            return;
        (_text, _style, _area) = (text, style, area);

        _shaper.Shape(_spans.TakeFrom(text, style.ColorSpans));
        Size = style.Size;
        BreakLines();
        while (!area.IsEmpty && Size * ShrinkStep >= style.SmallestSize && style.SmallestSize > 0 && !Fits())
        {
            Size *= ShrinkStep;
            BreakLines();
        }
        if (style.Wrap && !area.IsEmpty && SplitLongWords())
            BreakLines();
        PlaceLines();
    }

    /// <summary>Draws with a paint of the caller's; its colour's opacity counts.</summary>
    public void Draw(SKCanvas canvas, SKPaint paint)
    {
        if (_style == null)
            return;
        byte opacity = paint.Color.Alpha;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.StrokeCap = SKStrokeCap.Round;
        if (_style.Outline is { } outline)
        {
            DrawRuns(canvas, paint, _style.OutlineWidth * 2, outline, opacity, _style.Depth);
            if (_style.Depth > 0)
                DrawRuns(canvas, paint, _style.OutlineWidth * 2, outline, opacity, 0);
        }
        DrawRuns(canvas, paint, 0, null, opacity, 0);
        paint.Style = SKPaintStyle.Fill;
    }

    public void Dispose()
    {
        ClearRuns();
        _font.Dispose();
        _builder.Dispose();
    }

    private float Unit => Size / Lettering.CapHeight;
    private float LineHeight => Size * (_style!.LineHeight > 0 ? _style.LineHeight : _lettering.LineHeight);
    private float PenRadius => _style!.Weight * Unit / 2;

    private void DrawRuns(SKCanvas canvas, SKPaint paint, float extraWidth, SKColor? color, byte opacity, float down)
    {
        foreach (var run in _runs)
        {
            var ink = color ?? run.Color ?? _style!.Color;
            paint.Color = ink.WithAlpha((byte)(ink.Alpha * opacity / 255));
            paint.StrokeWidth = (extraWidth + (run.FromSystemFont ? 0 : _style!.Weight)) * Unit;
            paint.Style = !run.FromSystemFont ? SKPaintStyle.Stroke : extraWidth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            canvas.DrawText(run.Blob, 0, down * Unit, paint);
        }
    }

    private void BreakLines()
    {
        _lines.Clear();
        var words = _shaper.Words;
        float limit = _style!.Wrap && !_area.IsEmpty ? _area.Width - 2 * PenRadius : float.PositiveInfinity;
        int first = 0;
        float width = 0;
        for (int i = 0; i < words.Count; i++)
        {
            float added = (words[i].SpaceBefore + words[i].Width) * Size;
            if (i > first && (words[i].StartsLine || width + added > limit))
            {
                _lines.Add(new TextLine(first, i - first));
                (first, width) = (i, 0);
                added = words[i].Width * Size;
            }
            width += added;
        }
        if (words.Count > first)
            _lines.Add(new TextLine(first, words.Count - first));
    }

    private bool Fits()
    {
        if ((_lines.Count - 1) * LineHeight + Size + 2 * PenRadius > _area.Height)
            return false;
        foreach (var line in _lines)
        {
            var (left, right) = Ends(line);
            if ((right - left) * Size + 2 * PenRadius > _area.Width + .01f)
                return false;
        }
        return true;
    }

    /// <summary>A word that is wider than the whole area breaks wherever the edge is.</summary>
    private bool SplitLongWords()
    {
        float limit = (_area.Width - 2 * PenRadius) / Size;
        var words = _shaper.Words;
        bool split = false;
        for (int i = 0; i < words.Count; i++)
        {
            var word = words[i];
            float width = 0;
            for (int g = 0; g < word.Count && word.Width > limit; g++)
            {
                float advance = _shaper.Glyphs[word.Start + g].Advance;
                if (g > 0 && width + advance > limit)
                {
                    words[i] = word with { Count = g, Width = width };
                    words.Insert(i + 1, word with { Start = word.Start + g, Count = word.Count - g, Width = word.Width - width, SpaceBefore = 0, StartsLine = true });
                    split = true;
                    break;
                }
                width += advance;
            }
        }
        return split;
    }

    /// <summary>Where the outermost centre lines of a line lie, for size 1: that is what the eye lines up.</summary>
    private (float Left, float Right) Ends(TextLine line)
    {
        float x = 0, left = float.MaxValue, right = float.MinValue;
        for (int i = 0; i < line.WordCount; i++)
        {
            var word = WordInOrder(line, i);
            x += i == 0 ? 0 : word.SpaceBefore;
            for (int g = word.Start; g < word.Start + word.Count; g++)
            {
                var glyph = _shaper.Glyphs[g];
                left = Math.Min(left, x + (_style!.Steady ? 0 : glyph.InkLeft));
                right = Math.Max(right, x + (_style!.Steady ? glyph.Advance : glyph.InkRight));
                x += glyph.Advance;
            }
        }
        return left > right ? (0, 0) : (left, right);
    }

    /// <summary>Words of a right-to-left script that follow each other stand in reverse.</summary>
    private TextWord WordInOrder(TextLine line, int place)
    {
        var words = _shaper.Words;
        int index = line.FirstWord + place, first = index, last = index;
        if (!words[index].RightToLeft)
            return words[index];
        while (first > line.FirstWord && words[first - 1].RightToLeft)
            first--;
        while (last < line.FirstWord + line.WordCount - 1 && words[last + 1].RightToLeft)
            last++;
        return words[first + last - index] with { SpaceBefore = words[index].SpaceBefore };
    }

    private void PlaceLines()
    {
        ClearRuns();
        float height = Math.Max(0, _lines.Count - 1) * LineHeight + Size;
        float top = _style!.Place switch
        {
            TextPlace.Top => _area.Top + PenRadius,
            TextPlace.Bottom => _area.Bottom - PenRadius - height,
            _ => _area.MidY - height / 2,
        };
        var ink = SKRect.Empty;
        (SystemFont? Font, SKColor? Color) kind = default;
        for (int i = 0; i < _lines.Count; i++)
        {
            var (left, right) = Ends(_lines[i]);
            float baseline = top + Size + i * LineHeight;
            float start = _style.Align switch
            {
                TextAlign.Left => _area.Left + PenRadius,
                TextAlign.Right => _area.Right - PenRadius - (right - left) * Size,
                _ => _area.MidX - (right - left) * Size / 2,
            };
            PlaceLine(_lines[i], start - left * Size, baseline, ref kind);
            var line = new SKRect(start - PenRadius, baseline - Size - PenRadius, start + (right - left) * Size + PenRadius, baseline + PenRadius);
            ink = i == 0 ? line : SKRect.Union(ink, line);
        }
        FinishRun(kind);
        Ink = ink;
    }

    private void PlaceLine(TextLine line, float x, float baseline, ref (SystemFont? Font, SKColor? Color) kind)
    {
        for (int i = 0; i < line.WordCount; i++)
        {
            var word = WordInOrder(line, i);
            x += i == 0 ? 0 : word.SpaceBefore * Size;
            for (int g = word.Start; g < word.Start + word.Count; g++)
            {
                var glyph = _shaper.Glyphs[g];
                var own = (glyph.Font, _spans.At(glyph.Index));
                if (own != kind)
                    FinishRun(kind);
                kind = own;
                _glyphs.Add(glyph.Glyph);
                _places.Add(new SKPoint(x + glyph.ShiftX * Size, baseline + glyph.ShiftY * Size));
                x += glyph.Advance * Size;
            }
        }
    }

    private void FinishRun((SystemFont? Font, SKColor? Color) kind)
    {
        if (_glyphs.Count == 0)
            return;
        _font.Typeface = kind.Font?.Typeface ?? _lettering.Typeface;
        _font.Size = Size * (kind.Font?.SizeOfCapitals ?? 1);
        _builder.AddPositionedRun(CollectionsMarshal.AsSpan(_glyphs), _font, CollectionsMarshal.AsSpan(_places));
        _runs.Add(new TextRun(_builder.Build()!, kind.Color, kind.Font != null));
        _glyphs.Clear();
        _places.Clear();
    }

    private void ClearRuns()
    {
        foreach (var run in _runs)
            run.Blob.Dispose();
        _runs.Clear();
    }
}
