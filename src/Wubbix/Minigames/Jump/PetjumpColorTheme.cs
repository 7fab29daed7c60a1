/*
 * Holds three sky colours, each with an opaque default that an initializer may replace.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>Colours of a sky.</summary>
public sealed record PetjumpColorTheme
{
    public SKColor Top { get; init; } = new(0xFFFF9F8A);
    public SKColor Mid { get; init; } = new(0xFFFFC59A);
    public SKColor Bottom { get; init; } = new(0xFFFFE3B0);
}
