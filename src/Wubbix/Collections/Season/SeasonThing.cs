namespace Wubbix.Collections;

/// <summary>A loose sticker on the drawing board.</summary>
/// <param name="Turn">In degrees, against the clock.</param>
public sealed record SeasonThing(string Picture, float X, float Y, float Size, float Turn);
