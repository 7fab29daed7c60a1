using SkiaSharp;

namespace Engine;

/// <summary>The game's own letters: centre lines that a round pen draws. The weight is the width of the pen.</summary>
public sealed class Lettering
{
    /// <summary>Height of a capital in letter units. A text size of 1 stands for this height.</summary>
    public const float CapHeight = 700;

    // In letter units; up is negative.
    private const float HeightOfMarks = -600, RiseOverCapitals = 200;

    private readonly Dictionary<char, Letter> letters = [];
    private readonly Dictionary<(char, char), float> kerning = [];
    private readonly Dictionary<uint, SKShader> inks = [];

    public float LineHeight { get; }
    internal SKTypeface Typeface { get; }

    /// <summary>What stands for a character that no font has.</summary>
    internal Letter Box { get; }

    public Lettering() : this(Stage.Current.Assets) { }

    public Lettering(AssetFolder assets)
    {
        var data = DataFile.Read<LetteringFile>("data/lettering.json", assets: assets);
        LineHeight = data.LineHeight / CapHeight;
        var font = new LetteringFont(data.Name, CapHeight, data.XHeight);
        Box = Add(font, "M100 -700L450 -700L450 0L100 0Z", 550);
        foreach (var (character, glyph) in data.Glyphs) letters[character] = Add(font, glyph.Path, glyph.Advance);
        foreach (var mark in data.Marks) AddMarked(font, mark, data.Glyphs);
        foreach (var (pair, distance) in data.Kern) kerning[(pair[0], pair[1])] = distance / CapHeight;
        Typeface = font.Build();
    }

    internal bool TryGet(char character, out Letter letter) => letters.TryGetValue(character, out letter);

    /// <summary>What to add between two letters so that no hole gapes there.</summary>
    internal float Kerning(char left, char right) => kerning.GetValueOrDefault((left, right));

    /// <summary>
    /// Ink for text. Letters of a plain colour are thinned when dark and fattened when light, which suits writing
    /// on white pages; on coloured paper the pen must keep its width, and ink from a shader does.
    /// </summary>
    internal SKShader Ink(SKColor color)
    {
        uint opaque = (uint)color.WithAlpha(255);
        if (inks.TryGetValue(opaque, out var ink))
            return ink;
        if (inks.Count > 500)
            inks.Clear();
        using var plain = SKShader.CreateColor(opaque);
        using var white = SKShader.CreateColor(SKColors.White);
        return inks[opaque] = SKShader.CreateCompose(plain, white, SKBlendMode.Modulate);
    }

    /// <summary>Puts together what consists of a letter and a mark: é, ü, ñ.</summary>
    private void AddMarked(LetteringFont font, LetteringFile.Mark mark, Dictionary<char, LetteringFile.Glyph> plainLetters)
    {
        using var sign = SKPath.ParseSvgPathData(mark.Path);
        foreach (string pair in mark.Makes.Split(' '))
        {
            var plain = plainLetters[pair[0]];
            using var strokes = SKPath.ParseSvgPathData(plain.Path);
            bool isRaised = sign.TightBounds.Top < 0 && strokes.TightBounds.Top < HeightOfMarks;
            using var marked = new SKPathBuilder();
            marked.AddPath(strokes);
            marked.AddPath(sign, strokes.TightBounds.MidX, isRaised ? -RiseOverCapitals : 0);
            using var whole = marked.Detach();
            letters[pair[1]] = Add(font, whole, plain.Advance);
        }
    }

    private static Letter Add(LetteringFont font, string path, float advance)
    {
        using var strokes = SKPath.ParseSvgPathData(path);
        return Add(font, strokes, advance);
    }

    private static Letter Add(LetteringFont font, SKPath strokes, float advance)
    {
        var ink = strokes.IsEmpty ? SKRect.Empty : strokes.TightBounds;
        return new Letter(font.Add(strokes, advance), advance / CapHeight, ink.Left / CapHeight, ink.Right / CapHeight);
    }
}
