/*
 * Picks the edge, or the middle, that TextLayout sets each line against.
 */
namespace Engine;

public enum TextAlign
{
    Left,
    Centre,
    Right,
}
