/*
 * Finds an installed font for a character and shapes words with it through HarfBuzz. For looks
 * among earlier answers first; failing that, Find opens one family after the other until one has
 * the glyph. Shape then turns a word into glyphs measured in heights of a capital, so that
 * TextLayout can scale them by its own size. Opened fonts stay in a static dictionary for as long
 * as the program runs.
 */
using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Engine;

/// <summary>A font of the player's computer, for writing that the game's own letters don't cover.</summary>
internal sealed class SystemFont
{
    private const int Scale = 1024;

    private static readonly string[] Preferred = ["DejaVu Sans", "Noto Sans"];
    /// <summary>
    /// Null is kept too, so a character without a font is searched for and warned about once. The
    /// lock on this dictionary also guards Opened, which Find uses from inside it.
    /// </summary>
    private static readonly Dictionary<int, SystemFont?> Found = [];
    private static readonly Dictionary<string, SystemFont> Opened = [];

    private readonly SKFont font;
    /// <summary>
    /// Find opens fonts just to ask for a glyph; a font's bytes are read when it first shapes a
    /// word.
    /// </summary>
    private readonly Lazy<Font> shaper;
    private readonly HarfBuzzSharp.Buffer buffer = new();

    public SKTypeface Typeface => font.Typeface;

    /// <summary>Font size whose capitals are 1 high.</summary>
    public float SizeOfCapitals { get; }

    private SystemFont(SKTypeface typeface)
    {
        font = new SKFont(typeface, Scale);
        float capitals = font.Metrics.CapHeight;
        // At size 1024, capitals 768 high give 1.33; a font that states no such height gets 1.4.
        SizeOfCapitals = capitals > 0 ? Scale / capitals : 1.4f;
        shaper = new Lazy<Font>(() => OpenShaper(typeface));
    }

    public static SystemFont? For(int character)
    {
        lock (Found)
        {
            if (Found.TryGetValue(character, out var font))
                return font;
            font = Find(character);
            if (font == null)
                Log.Warning($"No font on this computer has the character U+{character:X4}; a box stands for it. Install a font that has it.");
            return Found[character] = font;
        }
    }

    /// <summary>Adds the glyphs of one word in the order in which they stand from left to right.</summary>
    public void Shape(ReadOnlySpan<char> word, int index, List<TextGlyph> glyphs)
    {
        lock (buffer)
        {
            buffer.ClearContents();
            buffer.AddUtf16(word);
            buffer.GuessSegmentProperties();
            shaper.Value.Shape(buffer);
            float unit = SizeOfCapitals / Scale;
            var places = buffer.GlyphPositions;
            var infos = buffer.GlyphInfos;
            for (int i = 0; i < infos.Length; i++)
            {
                float advance = places[i].XAdvance * unit;
                // The cluster counts UTF-16 units within the word, and index makes it a place in
                // the whole text. Ink isn't measured: the full advance stands for it. HarfBuzz
                // counts upwards and Skia downwards, hence the minus.
                glyphs.Add(new TextGlyph((ushort)infos[i].Codepoint, index + (int)infos[i].Cluster, advance, 0, advance)
                {
                    Font = this,
                    ShiftX = places[i].XOffset * unit,
                    ShiftY = -places[i].YOffset * unit,
                });
            }
        }
    }

    private static SystemFont? Find(int character)
    {
        var fonts = SKFontManager.Default;
        foreach (string family in Preferred.Concat(fonts.FontFamilies))
        {
            if (!Opened.TryGetValue(family, out var font) && fonts.MatchFamily(family, SKFontStyle.Bold) is { } typeface)
                Opened[family] = font = new SystemFont(typeface);
            if (font != null && font.font.ContainsGlyph(character))
                return font;
        }
        return null;
    }

    private static Font OpenShaper(SKTypeface typeface)
    {
        using var stream = typeface.OpenStream(out int index);
        // The shaper reads from these bytes for as long as it lives, so they may neither move nor go; Blob.FromStream lets them.
        byte[] bytes = GC.AllocateUninitializedArray<byte>(stream.Length, pinned: true);
        stream.Read(bytes, bytes.Length);
        using var blob = new Blob(Marshal.UnsafeAddrOfPinnedArrayElement(bytes, 0), bytes.Length, MemoryMode.ReadOnly, () => GC.KeepAlive(bytes));
        var font = new Font(new Face(blob, index));
        // Makes positions come in the same 1024 units that Shape divides by.
        font.SetScale(Scale, Scale);
        font.SetFunctionsOpenType();
        return font;
    }
}
