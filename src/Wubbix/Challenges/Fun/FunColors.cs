using System.Text.Json;

namespace Wubbix.Challenges;

/// <summary>Which colors of the catalogue the games with colors use.</summary>
/// <param name="Guess">Names, once round the rainbow: neighbors look alike.</param>
/// <param name="Paint">Names, from left to right.</param>
public sealed record FunColors(string[] Guess, string[] Paint)
{
    private const string File = "data/fun-colors.json";

    public static FunColors Read() => JsonSerializer.Deserialize<FunColors>(Stage.Current.Assets.ReadText(File), JsonSerializerOptions.Web)!;
}
