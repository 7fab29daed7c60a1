namespace Engine;

/// <summary>From where a partly filled image is uncovered.</summary>
public enum ImageFill
{
    FromLeft,
    FromRight,
    FromBottom,
    FromTop,

    /// <summary>Round the middle, clockwise from the top.</summary>
    Round,
}
