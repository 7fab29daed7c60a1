using System.Text.Json.Serialization;

namespace Engine;

/// <summary>What data/lettering.json holds; notes explain the words there. Without it, other fonts of the machine write.</summary>
/// <param name="LineHeight">In letter units, as all that follows.</param>
/// <param name="Kern">What to add between two letters.</param>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Skip)]
internal sealed record LetteringFile(
    string Name, float LineHeight, float XHeight, Dictionary<char, LetteringFile.Glyph> Glyphs, LetteringFile.Mark[] Marks, Dictionary<string, float> Kern)
{
    public LetteringFile() : this("Plain", 1150, 0, [], [], []) { }

    internal sealed record Glyph(float Advance, string Path);

    /// <param name="Makes">Pairs of a plain letter and what it becomes.</param>
    [JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Skip)]
    internal sealed record Mark(string Path, string Makes);
}
