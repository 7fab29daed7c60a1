/*
 * Writes a TrueType file byte by byte from stroke paths and hands it to Skia as a typeface. Add
 * turns a path into a finished glyph outline: Contours, AddCurve and Finish make the points, and
 * Outline writes them. Build then writes the remaining tables, and Pack joins them behind a
 * directory with checksums. Outline also gathers the ink box and the largest point and contour
 * counts that those tables state, so Build must come after the last Add. At least one Add is
 * needed, because Average and Max throw on an empty list.
 */
using System.Buffers.Binary;
using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Packs letters made of strokes into a TrueType font in memory, so that Skia's glyph cache draws them.
/// A font holds closed outlines only: an open stroke runs to its end and back along the same line.
/// Text must therefore be drawn with a stroking paint, whose width is the weight of the letters.
/// </summary>
internal sealed class LetteringFont
{
    /// <summary>
    /// Font units for one letter unit. Places in a font are whole numbers, so points snap to
    /// quarters of a letter unit.
    /// </summary>
    private const float Precision = 4;
    private const int SplitsPerCurve = 4;

    /// <summary>What the checksum of every sound font file comes to.</summary>
    private const uint SumOfFonts = 0xB1B0AFBA;

    /// <summary>
    /// Outlines and measures grow in step: the index in both is the glyph number that Add returns.
    /// </summary>
    private readonly List<byte[]> outlines = [];
    private readonly List<(int Advance, int Left)> measures = [];
    private readonly string name;
    private readonly int size, xHeight;
    private int mostPoints, mostContours;

    /// <summary>What the letters take up. In a font up is positive: the bottom is the highest place.</summary>
    private SKRectI ink;

    /// <param name="capHeight">In letter units. A font size of 1 stands for it.</param>
    public LetteringFont(string name, float capHeight, float xHeight)
    {
        this.name = name;
        // A capital height of 700 gives 2800 font units; Descent is then 933 and LineWidth 466.
        size = (int)(capHeight * Precision);
        this.xHeight = (int)(xHeight * Precision);
    }

    private int Descent => size / 3;

    /// <summary>Of a line under or through text, much like a pen's.</summary>
    private int LineWidth => size / 6;

    /// <summary>The first one added also stands for glyphs that the font lacks.</summary>
    public ushort Add(SKPath strokes, float advance)
    {
        outlines.Add(Outline(strokes));
        measures.Add(((int)(advance * Precision), strokes.IsEmpty ? 0 : (int)MathF.Round(strokes.TightBounds.Left * Precision)));
        return (ushort)(outlines.Count - 1);
    }

    public SKTypeface Build()
    {
        var offsets = new FontTable();
        var shapes = new FontTable();
        foreach (var outline in outlines)
        {
            // There is one offset more than there are glyphs, since a glyph's length is the
            // distance to the next offset. An empty outline gives two equal offsets, which mean a
            // glyph without ink.
            offsets.Long(shapes.Length);
            shapes.Bytes(outline);
        }
        offsets.Long(shapes.Length);

        // Windows refuses a font that lacks one of these, and the order is that of the tags.
        (string Tag, FontTable Table)[] tables =
        [
            ("OS/2", Classification()), ("cmap", CharacterMap()), ("glyf", shapes), ("head", Head()), ("hhea", HorizontalHead()),
            ("hmtx", Measures()), ("loca", offsets), ("maxp", Limits()), ("name", Names()), ("post", Printing()),
        ];
        using var data = SKData.CreateCopy(Pack(tables));
        return SKTypeface.FromData(data);
    }

    private byte[] Outline(SKPath strokes)
    {
        var contours = Contours(strokes);
        if (contours.Count == 0)
            return [];

        var points = contours.SelectMany(contour => contour).ToList();
        mostPoints = Math.Max(mostPoints, points.Count);
        mostContours = Math.Max(mostContours, contours.Count);

        var table = new FontTable();
        // Top takes the smallest y, because y goes up here.
        var box = new SKRectI(points.Min(p => p.X), points.Min(p => p.Y), points.Max(p => p.X), points.Max(p => p.Y));
        ink = SKRectI.Union(ink, box);
        table.Shorts(contours.Count, box.Left, box.Top, box.Right, box.Bottom);
        int last = -1;
        // Each contour is given by the index of its last point: contours of 3 and 4 points give 2
        // and 6.
        foreach (var contour in contours)
            table.Shorts(last += contour.Count);
        table.Shorts(0);
        // With no bit set but the one for on-curve points, a reader expects two bytes for every
        // step, just as WriteSteps writes them.
        foreach (var point in points)
            table.Bytes([(byte)(point.OnCurve ? 1 : 0)]);
        WriteSteps(table, points.Select(p => p.X));
        WriteSteps(table, points.Select(p => p.Y));
        // Lets the next glyph start at a multiple of four.
        table.Align();
        return table.ToArray();
    }

    private static void WriteSteps(FontTable table, IEnumerable<int> places)
    {
        // Places are stored as differences, which run on from one contour into the next: 400, 400,
        // 1800 become 400, 0, 1400.
        int previous = 0;
        foreach (int place in places)
        {
            table.Shorts(place - previous);
            previous = place;
        }
    }

    private static List<List<FontPoint>> Contours(SKPath strokes)
    {
        var contours = new List<List<FontPoint>>();
        var contour = new List<FontPoint>();
        Span<SKPoint> points = stackalloc SKPoint[4];
        using var iterator = strokes.CreateRawIterator();
        for (var verb = iterator.Next(points); ; verb = iterator.Next(points))
        {
            switch (verb)
            {
                case SKPathVerb.Line:
                    // The iterator repeats the pen's present place as the first point, so only the
                    // end is new.
                    contour.Add(FontPoint.On(points[1]));
                    break;
                case SKPathVerb.Cubic:
                    AddCurve(contour, points);
                    break;
                case SKPathVerb.Close:
                    Finish(contours, contour, closed: true);
                    contour = [];
                    break;
                // A move ends an open stroke just as the end of the path does. After a Close the
                // contour is empty, and Finish drops it.
                case SKPathVerb.Move or SKPathVerb.Done:
                    Finish(contours, contour, closed: false);
                    contour = verb == SKPathVerb.Move ? [FontPoint.On(points[0])] : [];
                    break;
            }
            if (verb == SKPathVerb.Done)
                return contours;
        }
    }

    private static void Finish(List<List<FontPoint>> contours, List<FontPoint> contour, bool closed)
    {
        // A lone move draws nothing.
        if (contour.Count < 2)
            return;
        // The way back leaves out both ends: A B C becomes A B C B, and the contour closes itself
        // from B to A. Off-curve points can be repeated as they are, because a quadratic piece has
        // the same shape in both directions. A closed contour instead loses an end that equals its
        // start, which would be a double point.
        if (!closed)
            contour.AddRange(Enumerable.Reverse(contour).Skip(1).SkipLast(1).ToList());
        else if (contour[0] == contour[^1])
            contour.RemoveAt(contour.Count - 1);
        contours.Add(contour);
    }

    /// <summary>TrueType knows only quadratic curves: a cubic one becomes a few of them.</summary>
    private static void AddCurve(List<FontPoint> contour, ReadOnlySpan<SKPoint> cubic)
    {
        // Each piece covers a quarter of t. Its control point is the mean of two guesses: half a
        // step along the slope from the start, and half a step back from the end. For a straight
        // cubic with x at 0, 100, 200 and 300 the slope is 300, the first piece ends at 75, and
        // both guesses are 37.5. The cubic's start isn't added, as it is already the contour's
        // last point.
        const float Step = 1f / SplitsPerCurve;
        for (int i = 0; i < SplitsPerCurve; i++)
        {
            var (start, startSlope) = At(cubic, i * Step);
            var (end, endSlope) = At(cubic, (i + 1) * Step);
            var fromStart = new SKPoint(start.X + startSlope.X * Step / 2, start.Y + startSlope.Y * Step / 2);
            var fromEnd = new SKPoint(end.X - endSlope.X * Step / 2, end.Y - endSlope.Y * Step / 2);
            contour.Add(FontPoint.Off(new((fromStart.X + fromEnd.X) / 2, (fromStart.Y + fromEnd.Y) / 2)));
            contour.Add(FontPoint.On(end));
        }
    }

    private static (SKPoint Place, SKPoint Slope) At(ReadOnlySpan<SKPoint> c, float t)
    {
        // The weights of the place add up to 1, those of the slope to 3. The slope is the change
        // over a whole unit of t, so AddCurve scales it by the step.
        float u = 1 - t;
        float a = u * u * u, b = 3 * u * u * t, d = 3 * u * t * t, e = t * t * t;
        float f = 3 * u * u, g = 6 * u * t, h = 3 * t * t;
        return (new(a * c[0].X + b * c[1].X + d * c[2].X + e * c[3].X, a * c[0].Y + b * c[1].Y + d * c[2].Y + e * c[3].Y),
            new(f * (c[1].X - c[0].X) + g * (c[2].X - c[1].X) + h * (c[3].X - c[2].X),
                f * (c[1].Y - c[0].Y) + g * (c[2].Y - c[1].Y) + h * (c[3].Y - c[2].Y)));
    }

    private FontTable Head()
    {
        var table = new FontTable();
        table.Long(0x00010000);
        table.Long(0x00010000);
        // This zero lies at byte 8 of the table, where Pack later writes the adjustment for the
        // whole file.
        table.Long(0);
        table.Long(0x5F0F3CF5);
        table.Shorts(0, size);
        table.Bytes(new byte[16]);
        table.Shorts(ink.Left, ink.Top, ink.Right, ink.Bottom, 0, 8, 2, 1, 0);
        return table;
    }

    private FontTable HorizontalHead()
    {
        var table = new FontTable();
        table.Long(0x00010000);
        table.Shorts(size, -Descent, 0, measures.Max(m => m.Advance));
        // The last number is how many pairs Measures writes, one for each glyph.
        table.Shorts(0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, measures.Count);
        return table;
    }

    private FontTable Measures()
    {
        var table = new FontTable();
        foreach (var (advance, left) in measures)
            table.Shorts(advance, left);
        return table;
    }

    private FontTable Limits()
    {
        var table = new FontTable();
        table.Long(0x00010000);
        table.Shorts(outlines.Count, mostPoints, mostContours, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0);
        return table;
    }

    /// <summary>An empty map: letters are looked up by <see cref="Lettering"/> and drawn by glyph number.</summary>
    private static FontTable CharacterMap()
    {
        var table = new FontTable();
        table.Shorts(0, 1, 3, 1);
        table.Long(12);
        table.Shorts(4, 24, 0, 2, 2, 0, 0, 0xFFFF, 0, 0xFFFF, 1, 0);
        return table;
    }

    private FontTable Classification()
    {
        const int Regular = 400, MediumWidth = 5, IsRegular = 0x40, None = 0xFFFF;
        var table = new FontTable();
        // The pen makes letters bold, not the font.
        table.Shorts(4, (int)measures.Average(m => m.Advance), Regular, MediumWidth, 0);
        // Small letters under and over the line, and a line through text.
        table.Shorts(size / 2, size / 2, 0, Descent, size / 2, size / 2, 0, size / 2, LineWidth, xHeight / 2);
        // No family, no look, no alphabets, no maker.
        table.Bytes(new byte[2 + 10 + 16]);
        table.Bytes("    "u8);
        // The ink's top is its lowest place, so turning its sign gives a depth below the baseline.
        table.Shorts(IsRegular, None, None, size, -Descent, 0, ink.Bottom, -ink.Top);
        table.Bytes(new byte[8]);
        table.Shorts(xHeight, size, 0, ' ', 1);
        return table;
    }

    private FontTable Names()
    {
        const int Windows = 3, Unicode = 1, AmericanEnglish = 0x409, HeadLength = 6, RecordLength = 12;
        // Family, style, unique name, full name, version, and the name for printers.
        string[] names = [name, "Regular", $"{name} 1.0", name, "Version 1.0", $"{name.Replace(" ", "")}-Regular"];
        var table = new FontTable();
        var texts = new FontTable();
        // The texts begin after the head and the records, at 6 + 6 * 12 = 78 bytes. Offsets in the
        // records count from there.
        table.Shorts(0, names.Length, HeadLength + names.Length * RecordLength);
        for (int i = 0; i < names.Length; i++)
        {
            byte[] text = Encoding.BigEndianUnicode.GetBytes(names[i]);
            // Length and offset are in bytes, two for each UTF-16 unit.
            table.Shorts(Windows, Unicode, AmericanEnglish, i + 1, text.Length, texts.Length);
            texts.Bytes(text);
        }
        table.Bytes(texts.ToArray());
        return table;
    }

    /// <summary>Without names of single letters.</summary>
    private FontTable Printing()
    {
        var table = new FontTable();
        table.Long(0x00030000);
        table.Long(0);
        table.Shorts(-Descent / 2, LineWidth);
        table.Bytes(new byte[20]);
        return table;
    }

    private static byte[] Pack((string Tag, FontTable Table)[] tables)
    {
        var file = new FontTable();
        file.Long(0x00010000);
        // Numbers for a binary search in the directory: ten tables give 3 halvings, 128 bytes
        // searched and 32 left over.
        int halvings = BitOperations.Log2((uint)tables.Length), searched = 16 << halvings;
        file.Shorts(tables.Length, searched, halvings, tables.Length * 16 - searched);
        // The first table follows 12 bytes of header and 16 for each directory entry: at 172 for
        // ten tables.
        int offset = 12 + tables.Length * 16, adjustment = 0;
        foreach (var (tag, table) in tables)
        {
            if (tag == "head")
                adjustment = offset + 8;
            // The directory states the length without padding, so it is taken before Align. The
            // checksum and the next offset need the padded table.
            int length = table.Length;
            table.Align();
            file.Bytes(Encoding.ASCII.GetBytes(tag));
            file.Long(table.Checksum());
            file.Long(offset);
            file.Long(length);
            offset += table.Length;
        }
        foreach (var (_, table) in tables)
            file.Bytes(table.ToArray());

        byte[] packed = file.ToArray();
        // The field is still zero while the file is summed. The subtraction wraps, so that the
        // words of the finished file add up to SumOfFonts.
        BinaryPrimitives.WriteUInt32BigEndian(packed.AsSpan(adjustment), SumOfFonts - (uint)file.Checksum());
        return packed;
    }

    private readonly record struct FontPoint(int X, int Y, bool OnCurve)
    {
        /// <summary>
        /// Scales and turns y round: (100, -700) becomes (400, 2800).
        /// </summary>
        public static FontPoint On(SKPoint p) => new((int)MathF.Round(p.X * Precision), (int)MathF.Round(-p.Y * Precision), true);
        public static FontPoint Off(SKPoint p) => On(p) with { OnCurve = false };
    }

    /// <summary>Bytes in the order of font files: the highest first.</summary>
    private sealed class FontTable
    {
        private readonly List<byte> content = [];

        public int Length => content.Count;
        public byte[] ToArray() => [.. content];
        public void Bytes(ReadOnlySpan<byte> added) => content.AddRange(added);

        /// <summary>
        /// Only the low 16 bits are kept, so -1 and 0xFFFF give the same bytes, and signed and
        /// unsigned fields can share this.
        /// </summary>
        public void Shorts(params ReadOnlySpan<int> values)
        {
            foreach (int value in values)
                content.AddRange([(byte)(value >> 8), (byte)value]);
        }

        /// <summary>
        /// Shorts cuts the upper half off the second number, so the value needs no mask.
        /// </summary>
        public void Long(int value) => Shorts(value >> 16, value);

        public void Align()
        {
            while (content.Count % 4 != 0)
                content.Add(0);
        }

        /// <summary>
        /// The length must be a multiple of four, which Align sees to: reading four bytes from a
        /// shorter rest throws. The sum wraps on overflow.
        /// </summary>
        public int Checksum()
        {
            var rest = ToArray().AsSpan();
            uint sum = 0;
            for (; rest.Length > 0; rest = rest[4..])
                sum += BinaryPrimitives.ReadUInt32BigEndian(rest);
            return (int)sum;
        }
    }
}
