namespace Engine;

/// <summary>Eight echoes that feed each other until they blur into a room.</summary>
internal sealed class EchoRoom
{
    private static readonly int[] Paths = [509, 653, 797, 941, 1087, 1229, 1381, 1523]; // samples, without common divisors
    private readonly double[][] walls;
    private readonly int[] places = new int[Paths.Length];
    private readonly double[] keep, dull = new double[Paths.Length];

    /// <param name="seconds">until the room is silent again</param>
    /// <param name="size">1 is a bathroom, 2 a living room</param>
    public EchoRoom(double seconds, int size)
    {
        walls = [.. Paths.Select(path => new double[path * size])];
        keep = [.. Paths.Select(path => Math.Pow(10, -3.0 * path * size / Synth.Rate / seconds))];
    }

    public (double Left, double Right) Next(double sample)
    {
        double left = 0, right = 0;
        for (int k = 0; k < walls.Length; k++)
        {
            dull[k] += 0.45 * (walls[k][places[k]] - dull[k]); // soft walls swallow the treble
            if (k % 2 == 0) left += dull[k];
            else right += dull[k];
        }
        double shared = (left + right) / 4;
        for (int k = 0; k < walls.Length; k++)
        {
            walls[k][places[k]] = sample + keep[k] * (dull[k] - shared);
            if (++places[k] == walls[k].Length) places[k] = 0;
        }
        return (left / 2, right / 2);
    }
}
