using System.Text.RegularExpressions;

namespace Wubbix.Services;

/// <summary>A picture that advertises a game.</summary>
/// <param name="Id">The first number in its name: remote values choose by it.</param>
public sealed partial record Creative(string Picture, string Name, int Id)
{
    /// <param name="file">Such as "art/promotion/plonkit/images/04-create-desc.svg".</param>
    public static Creative Read(string file)
    {
        string name = Path.GetFileNameWithoutExtension(file);
        return name.Split('-', '_').Select(static part => Number().Match(part)).FirstOrDefault(static number => number.Success) is { } number && int.TryParse(number.Value, out int id)
            ? new(Path.ChangeExtension(file["art/".Length..], null), name, id)
            : throw new FormatException($"Invalid creative file name: {file}. Expecting unique numeric prefix, e.g. '04-create-desc'");
    }

    /// <summary>At the end of a part of the name, or else at its beginning.</summary>
    [GeneratedRegex(@"\d+$|^\d+(?!.*\d$)")]
    private static partial Regex Number();
}
