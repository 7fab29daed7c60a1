/*
 * Next hands out the current value and then moves it by one step; Turn sets up the next stretch
 * once no samples are left, and holds the last point's value.
 */
namespace Engine;

/// <summary>Follows a course sample by sample.</summary>
internal sealed class CourseWalk((int Sample, double Value)[] points, double factor, bool byInterval)
{
    private int reached = -1, left;
    private double value, change;

    public double Next()
    {
        while (left == 0) Turn();
        left--;
        double now = value;
        value = byInterval ? value * change : value + change;
        return now;
    }

    private void Turn()
    {
        reached++;
        var (sample, from) = points[reached];
        value = from * factor;
        change = byInterval ? 1 : 0;
        left = int.MaxValue;
        if (reached == points.Length - 1) return;

        var (end, to) = points[reached + 1];
        left = end - sample;
        // Gliding from 880 to 440 in 100 samples multiplies by about 0.9931 each time.
        if (left > 0 && from != to) change = byInterval ? Math.Pow(to / from, 1.0 / left) : (to - from) * factor / left;
    }
}
