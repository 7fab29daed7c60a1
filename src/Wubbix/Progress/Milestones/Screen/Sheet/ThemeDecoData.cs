namespace Wubbix.Progress;

/// <summary>A sticker beside the road.</summary>
public sealed class ThemeDecoData
{
    public string Picture { get; init; } = "";

    /// <summary>Which of the sheet's places for decorations it takes.</summary>
    public int PositionIndex { get; init; }

    public float Scale { get; init; } = 1;
}
