/*
 * Tells Grid from which corner it counts columns and rows.
 */
namespace Engine;

public enum Corner
{
    UpperLeft,
    UpperRight,
    LowerLeft,
    LowerRight,
}
