/*
 * Breaks a text into lines, shrinks it until it fits its area, and keeps the result as glyph runs
 * ready to draw. Arrange does the work in a fixed order: take out the colour spans, shape the
 * words, break lines, shrink, split words that are still too wide, place the glyphs. Words and
 * glyphs are measured for size 1 and multiplied by Size, so shrinking needs no new shaping. Draw
 * then just paints the runs, once for the letters and up to twice more for the outline.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>A text laid out inside a rectangle. Keep it and draw it as often as you like; it only works when the text changes.</summary>
public sealed partial class TextLayout : IDisposable
{
    /// <summary>
    /// Each step takes 4 percent off: 20, 19.2, 18.43.
    /// </summary>
    private const float ShrinkStep = .96f;

    private readonly Lettering lettering;
    private readonly TextShaper shaper;
    private readonly ColorSpans spans = new();
    private readonly List<TextLine> lines = [];
    /// <summary>
    /// Each run owns a native blob, which ClearRuns has to dispose.
    /// </summary>
    private readonly List<TextRun> runs = [];
    /// <summary>
    /// The glyphs of the run being collected, with their places at the same indices; FinishRun
    /// empties both lists together.
    /// </summary>
    private readonly List<ushort> glyphs = [];
    private readonly List<SKPoint> places = [];
    private readonly SKFont font = new() { Subpixel = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
    private readonly SKTextBlobBuilder builder = new();

    private string? text;
    private TextStyle? style;
    private SKRect area;

    public TextLayout(Lettering lettering)
    {
        this.lettering = lettering;
        shaper = new TextShaper(lettering);
    }

    /// <summary>The height of a capital after shrinking.</summary>
    public float Size { get; private set; }

    /// <summary>What the letters cover, from the top of the first line's capitals to the last baseline, without outline.</summary>
    public SKRect Ink { get; private set; }

    /// <summary>All that is drawn, with the outline.</summary>
    public SKRect Reach
    {
        get
        {
            if (style is null) return SKRect.Empty;
            // Accents and tails stick out of the lines.
            float margin = (style.Outline is null ? 0 : style.OutlineWidth) * Unit, above = margin + Size / 2;
            // Depth widens the lower side alone, since the outline's second copy is drawn further
            // down.
            return new(Ink.Left - margin, Ink.Top - above, Ink.Right + margin, Ink.Bottom + above + style.Depth * Unit);
        }
    }

    /// <summary>How often the text was laid out.</summary>
    internal int Changes { get; private set; }

    public int LineCount => lines.Count;
    public bool HasOutline => style?.Outline != null;

    /// <summary>Lays the text out anew if anything changed. Without an area the text stands round the origin.</summary>
    public void Arrange(string text, TextStyle style, SKRect area = default)
    {
        // Callers may ask in every frame: the same text, style and area keep the runs as they are.
        if (text == this.text && style == this.style && area == this.area)
            return;
        (this.text, this.style, this.area) = (text, style, area);
        Changes++;

        // The spans have to be taken before PlaceLines, which asks them for the colour of each
        // glyph.
        shaper.Shape(spans.TakeFrom(text, style.ColorSpans));
        Size = style.Size;
        BreakLines();
        // Stops before a step would go below the smallest size: from 20 with a smallest of 19, it
        // tries 19.2 but not 18.43. A smallest size of 0 turns shrinking off. Lines are broken
        // again each time, as smaller words may share a line.
        while (!area.IsEmpty && Size * ShrinkStep >= style.SmallestSize && style.SmallestSize > 0 && !Fits())
        {
            Size *= ShrinkStep;
            BreakLines();
        }
        // Splitting waits for the final size, which decides how much of a word fits. It inserts
        // words, so the lines' word indices have to be made anew.
        if (style.Wrap && !area.IsEmpty && SplitLongWords())
            BreakLines();
        PlaceLines();
    }

    /// <summary>Draws with a paint of the caller's; its colour's opacity counts.</summary>
    public void Draw(SKCanvas canvas, SKPaint paint)
    {
        if (style == null)
            return;
        // Read up front, because DrawRuns overwrites the paint's colour.
        byte opacity = paint.Color.Alpha;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.StrokeCap = SKStrokeCap.Round;
        if (style.Outline is { } outline)
        {
            // The lowered copy comes first, so that the outline in its proper place and then the
            // letters cover it. The width is doubled because a stroke spreads to both sides.
            DrawRuns(canvas, paint, style.OutlineWidth * 2, outline, opacity, style.Depth);
            if (style.Depth > 0)
                DrawRuns(canvas, paint, style.OutlineWidth * 2, outline, opacity, 0);
        }
        DrawRuns(canvas, paint, 0, null, opacity, 0);
        // The paint goes back to filling without a shader; its colour, stroke width, cap and join
        // stay changed.
        paint.Style = SKPaintStyle.Fill;
        paint.Shader = null;
    }

    public void Dispose()
    {
        ClearRuns();
        font.Dispose();
        builder.Dispose();
    }

    /// <summary>
    /// Turns the lettering's units, in which weight, outline and depth are given, into those of
    /// Size.
    /// </summary>
    private float Unit => Size / Lettering.CapHeight;
    private float LineHeight => Size * (style!.LineHeight > 0 ? style.LineHeight : lettering.LineHeight);
    /// <summary>
    /// The game's letters are strokes along centre lines, so their ink reaches half a weight beyond
    /// them.
    /// </summary>
    private float PenRadius => style!.Weight * Unit / 2;

    /// <summary>
    /// Without a colour, a run takes its own or else the style's.
    /// </summary>
    private void DrawRuns(SKCanvas canvas, SKPaint paint, float extraWidth, SKColor? color, byte opacity, float down)
    {
        foreach (var run in runs)
        {
            var ink = color ?? run.Color ?? style!.Color;
            paint.Shader = lettering.Ink(ink);
            // The shader brings the colour and the paint adds opacity: ink of 128 under an opacity
            // of 128 gives 64.
            paint.Color = SKColors.Black.WithAlpha((byte)(ink.Alpha * opacity / 255));
            // Glyphs of a system font are filled shapes rather than centre lines, so they get no
            // weight, and a stroke just when there is an outline.
            paint.StrokeWidth = (extraWidth + (run.FromSystemFont ? 0 : style!.Weight)) * Unit;
            paint.Style = !run.FromSystemFont ? SKPaintStyle.Stroke : extraWidth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            canvas.DrawText(run.Blob, 0, down * Unit, paint);
        }
    }

    /// <summary>
    /// Fills each line with as many words as fit. With a limit of 100, a word of 60 followed by a
    /// space of 10 and a word of 40 comes to 110, so the second word starts a new line.
    /// </summary>
    private void BreakLines()
    {
        lines.Clear();
        var words = shaper.Words;
        float limit = style!.Wrap && !area.IsEmpty ? area.Width - 2 * PenRadius : float.PositiveInfinity;
        int first = 0;
        float width = 0;
        for (int i = 0; i < words.Count; i++)
        {
            float added = (words[i].SpaceBefore + words[i].Width) * Size;
            // The first word of a line stays there even if it is too wide, which prevents empty
            // lines.
            if (i > first && (words[i].StartsLine || width + added > limit))
            {
                lines.Add(new TextLine(first, i - first));
                (first, width) = (i, 0);
                // A word that starts a line loses the space before it.
                added = words[i].Width * Size;
            }
            width += added;
        }
        if (words.Count > first)
            lines.Add(new TextLine(first, words.Count - first));
    }

    private bool Fits()
    {
        // The last line needs just its capitals: three lines of size 20, 30 apart, take 80 plus
        // the pen.
        if ((lines.Count - 1) * LineHeight + Size + 2 * PenRadius > area.Height)
            return false;
        foreach (var line in lines)
        {
            var (left, right) = Ends(line);
            // The tolerance keeps rounding from shrinking a text that fills its width exactly.
            if ((right - left) * Size + 2 * PenRadius > area.Width + .01f)
                return false;
        }
        return true;
    }

    /// <summary>A word that is wider than the whole area breaks wherever the edge is.</summary>
    private bool SplitLongWords()
    {
        float limit = (area.Width - 2 * PenRadius) / Size;
        var words = shaper.Words;
        bool split = false;
        for (int i = 0; i < words.Count; i++)
        {
            var word = words[i];
            float width = 0;
            for (int g = 0; g < word.Count && word.Width > limit; g++)
            {
                float advance = shaper.Glyphs[word.Start + g].Advance;
                // Every piece keeps at least one glyph, so the splitting ends even where a single
                // glyph is too wide.
                if (g > 0 && width + advance > limit)
                {
                    words[i] = word with { Count = g, Width = width };
                    // The rest is looked at in the next round and may split again: 12 glyphs of
                    // width 1 with a limit of 5 become 5, 5 and 2.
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
                var glyph = shaper.Glyphs[g];
                // A steady text is measured by its advances, so the shapes of its outer letters
                // don't shift it.
                left = Math.Min(left, x + (style!.Steady ? 0 : glyph.InkLeft));
                right = Math.Max(right, x + (style!.Steady ? glyph.Advance : glyph.InkRight));
                x += glyph.Advance;
            }
        }
        // Without a glyph the starting values are still the wrong way round.
        return left > right ? (0, 0) : (left, right);
    }

    /// <summary>Words of a right-to-left script that follow each other stand in reverse.</summary>
    private TextWord WordInOrder(TextLine line, int place)
    {
        var words = shaper.Words;
        int index = line.FirstWord + place, first = index, last = index;
        if (!words[index].IsReversed)
            return words[index];
        while (first > line.FirstWord && words[first - 1].IsReversed)
            first--;
        while (last < line.FirstWord + line.WordCount - 1 && words[last + 1].IsReversed)
            last++;
        // Mirrors the place within the run of reversed words: if words 1 to 3 are reversed, place
        // 1 shows word 3. The space belongs to the place, not to the word, so the gaps stay where
        // BreakLines counted them.
        return words[first + last - index] with { SpaceBefore = words[index].SpaceBefore };
    }

    private void PlaceLines()
    {
        ClearRuns();
        float top = Top(Math.Max(0, lines.Count - 1) * LineHeight + Size);
        var ink = SKRect.Empty;
        (SystemFont? Font, SKColor? Color) kind = default;
        for (int i = 0; i < lines.Count; i++)
        {
            var (left, right) = Ends(lines[i]);
            float baseline = top + Size + i * LineHeight;
            float start = Left((right - left) * Size);
            // Moves the pen back so that the outermost ink, not the first glyph's origin, lands on
            // the start: ink that begins at .1 with size 20 puts X 2 to the left.
            lines[i] = lines[i] with { X = start - left * Size, Baseline = baseline };
            PlaceLine(lines[i], ref kind);
            var line = new SKRect(start - PenRadius, baseline - Size - PenRadius, start + (right - left) * Size + PenRadius, baseline + PenRadius);
            // Joining the first line with the empty rectangle could pull the origin into the ink.
            ink = i == 0 ? line : SKRect.Union(ink, line);
        }
        FinishRun(kind);
        Ink = ink;
    }

    /// <summary>
    /// Gives the top of the first line's capitals for a block of this height. An empty area has its
    /// middle at the origin, which is how centred text comes to stand round it.
    /// </summary>
    private float Top(float height) => style!.Place switch
    {
        TextPlace.Top => area.Top + PenRadius,
        TextPlace.Bottom => area.Bottom - PenRadius - height,
        _ => area.MidY - height / 2,
    };

    private float Left(float width) => style!.Align switch
    {
        TextAlign.Left => area.Left + PenRadius,
        TextAlign.Right => area.Right - PenRadius - width,
        _ => area.MidX - width / 2,
    };

    private void PlaceLine(TextLine line, ref (SystemFont? Font, SKColor? Color) kind)
    {
        float x = line.X;
        for (int i = 0; i < line.WordCount; i++)
        {
            var word = WordInOrder(line, i);
            x += i == 0 ? 0 : word.SpaceBefore * Size;
            for (int g = word.Start; g < word.Start + word.Count; g++)
            {
                var glyph = shaper.Glyphs[g];
                var own = (glyph.Font, spans.At(glyph.Index));
                // A blob has one font and one colour, so a change of either closes the run before
                // this glyph is added. The kind carries over from line to line, and one run may
                // span several.
                if (own != kind)
                    FinishRun(kind);
                kind = own;
                glyphs.Add(glyph.Glyph);
                places.Add(new SKPoint(x + glyph.ShiftX * Size, line.Baseline + glyph.ShiftY * Size));
                x += glyph.Advance * Size;
            }
        }
    }

    private void FinishRun((SystemFont? Font, SKColor? Color) kind)
    {
        if (glyphs.Count == 0)
            return;
        font.Typeface = kind.Font?.Typeface ?? lettering.Typeface;
        // Scales a system font so that its capitals are as high as those of the game's letters.
        font.Size = Size * (kind.Font?.SizeOfCapitals ?? 1);
        builder.AddPositionedRun(CollectionsMarshal.AsSpan(glyphs), font, CollectionsMarshal.AsSpan(places));
        runs.Add(new TextRun(builder.Build()!, kind.Color, kind.Font != null));
        glyphs.Clear();
        places.Clear();
    }

    private void ClearRuns()
    {
        foreach (var run in runs)
            run.Blob.Dispose();
        runs.Clear();
    }
}
