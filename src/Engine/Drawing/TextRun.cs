using SkiaSharp;

namespace Engine;

/// <summary>Placed glyphs that share font and colour.</summary>
internal readonly record struct TextRun(SKTextBlob Blob, SKColor? Color, bool FromSystemFont);
