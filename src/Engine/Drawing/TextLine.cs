namespace Engine;

internal readonly record struct TextLine(int FirstWord, int WordCount)
{
    /// <summary>Where the pen starts.</summary>
    public float X { get; init; }
    public float Baseline { get; init; }
}
