namespace Wubbix.Challenges;

/// <summary>Which colors of the catalogue the games with colors use.</summary>
/// <param name="Guess">Names, once round the rainbow: neighbors look alike.</param>
/// <param name="Paint">Names, from left to right.</param>
public sealed record FunColors(string[] Guess, string[] Paint)
{
    /// <summary>The first of the catalogue.</summary>
    public FunColors() : this(First(10), First(10)) { }

    public static FunColors Read() => CreateData.Instance.IsMissing ? new() : DataFile.Read<FunColors>("data/fun-colors.json", static colors => colors.Guess.Length >= 4 && colors.Paint.Length > 0);

    private static string[] First(int count) => [.. CreateData.Instance.ProtoColors.Take(count).Select(static color => color.Name)];
}
