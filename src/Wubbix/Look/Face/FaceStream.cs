using static Wubbix.Look.FaceMath;

namespace Wubbix.Look;

/// <summary>Small things that fly out of the face, round after round.</summary>
public sealed class FaceStream
{
    private readonly PuppetPart whole;
    private readonly PuppetPart[] bits;
    private readonly float[][] ways;
    private readonly float drop;

    /// <param name="ways">for each one: from x, y to x, y, size</param>
    /// <param name="drop">pixels that they fall below their way</param>
    public FaceStream(Puppet drawing, string name, float[][] ways, float drop)
    {
        (this.ways, this.drop) = (ways, drop);
        whole = drawing[name];
        bits = [.. ways.Select((_, i) => drawing[$"{name}-{i}"])];
    }

    /// <param name="run">rounds since it began</param>
    public void Show(float strength, float run)
    {
        whole.IsHidden = strength < .03f;
        if (whole.IsHidden) return;
        for (int i = 0; i < bits.Length; i++)
        {
            float[] way = ways[i];
            // They set out one after the other, evenly, so that none catches up with another.
            float done = run + (float)i / bits.Length;
            done -= MathF.Floor(done);
            float share = 1 - MathF.Pow(1 - done, 1.25f);
            bits[i].Put(
                Mix(way[0], way[2], share) + 8 * MathF.Sin(done * 9 + i), Mix(way[1], way[3], share) + drop * done * done,
                way[4] * strength * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * done)), .6f), 16 * MathF.Sin(done * 7 + i * 2));
        }
    }
}
