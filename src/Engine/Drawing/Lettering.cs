using System.Text.Json;
using SkiaSharp;

namespace Engine;

/// <summary>The game's own letters: centre lines that a round pen draws. The weight is the width of the pen.</summary>
public sealed class Lettering
{
    /// <summary>Height of a capital in letter units. A text size of 1 stands for this height.</summary>
    public const float CapHeight = 700;

    private readonly Dictionary<char, Letter> _letters = [];
    private readonly Dictionary<(char, char), float> _kerning = [];

    public float LineHeight { get; }
    internal SKTypeface Typeface { get; }

    private Lettering(JsonElement data)
    {
        LineHeight = data.GetProperty("lineHeight").GetSingle() / CapHeight;
        var font = new LetteringFont(CapHeight);
        Box = Add(font, "M100 -700L450 -700L450 0L100 0Z", 550);
        foreach (var letter in data.GetProperty("glyphs").EnumerateObject())
            _letters[letter.Name[0]] = Add(font, letter.Value.GetProperty("path").GetString()!, letter.Value.GetProperty("advance").GetSingle());
        foreach (var pair in data.GetProperty("kern").EnumerateObject())
            _kerning[(pair.Name[0], pair.Name[1])] = pair.Value.GetSingle() / CapHeight;
        Typeface = font.Build();
    }

    public static Lettering Read(string json)
    {
        using var data = JsonDocument.Parse(json);
        return new Lettering(data.RootElement);
    }

    internal bool TryGet(char character, out Letter letter) => _letters.TryGetValue(character, out letter);

    /// <summary>What stands for a character that no font has.</summary>
    internal Letter Box { get; }

    /// <summary>What to add between two letters so that no hole gapes there.</summary>
    internal float Kerning(char left, char right) => _kerning.GetValueOrDefault((left, right));

    private static Letter Add(LetteringFont font, string path, float advance)
    {
        using var strokes = SKPath.ParseSvgPathData(path);
        var ink = strokes.IsEmpty ? SKRect.Empty : strokes.TightBounds;
        return new Letter(font.Add(strokes, advance), advance / CapHeight, ink.Left / CapHeight, ink.Right / CapHeight);
    }
}
