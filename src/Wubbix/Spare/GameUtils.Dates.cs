/*
 * Tests the stage's clock against a span that includes both ends.
 */
namespace Wubbix.Util;

public static partial class GameUtils
{
    public static bool IsNowBetweenDates(DateTime from, DateTime to)
    {
        var now = Stage.Current.Clock.Now;
        return from <= now && now <= to;
    }
}
