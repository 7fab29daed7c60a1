/*
 * Numbers the directions in quarter turns counter-clockwise from Right, with None last.
 */
namespace Wubbix.Util;

public enum Direction
{
    Right = 0,
    Up = 1,
    Left = 2,
    Down = 3,
    None = 4,
}
