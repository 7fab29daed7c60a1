using SkiaSharp;

namespace Engine;

/// <summary>How a piece is going to look in the next frame.</summary>
/// <param name="Number">Another one when it looks different; none for what moves all the time, or may.</param>
/// <param name="Reach">The pixels that it may cover.</param>
internal readonly record struct PieceLook(int? Number, SKRect Reach);
