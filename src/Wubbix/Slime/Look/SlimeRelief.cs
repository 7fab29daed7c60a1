using System.Numerics;

namespace Wubbix.Slime;

/// <summary>
/// The cushions and folds of the material itself. They ride on the sheet, and a slow wave runs through them,
/// so that a calm slime still gleams and breathes.
/// </summary>
public sealed class SlimeRelief
{
    /// <summary>Points of the relief from one vertex of the sheet to the next.</summary>
    public const int Fineness = 2;
    public const int Columns = (Slimer.XMax - 1) * Fineness + 1;
    public const int Rows = (Slimer.YMax - 1) * Fineness + 1;

    private const float WavesPerSecond = .11f;
    private const float WaveHeight = .09f;

    /// <summary>How abruptly one cushion ends at the next.</summary>
    private const float Sharpness = 6.5f;
    private const float Roundness = .36f;

    private readonly Cushion[] cushions;

    // Tilt in x and y, and height. The wave is a mix of two that stand still.
    private readonly Vector3[] still = new Vector3[Columns * Rows];
    private readonly Vector3[] rising = new Vector3[Columns * Rows];
    private readonly Vector3[] falling = new Vector3[Columns * Rows];

    private readonly record struct Cushion(float X, float Y, float Width, float Height, float Top);

    /// <param name="cushions">Each: middle x and y, half its width and height, and how high it stands.</param>
    public SlimeRelief(float[][] cushions, float strength)
    {
        this.cushions = [.. cushions.Select(c => new Cushion(c[0], c[1], c[2], c[3], c[4]))];
        for (int y = 0; y < Rows; y++)
        for (int x = 0; x < Columns; x++)
        {
            int spot = x + y * Columns;
            float u = x * Slimer.XSize / (Columns - 1) - Slimer.XSize / 2, v = y * Slimer.YSize / (Rows - 1) - Slimer.YSize / 2;
            still[spot] = strength * Shape(HeightAt, u, v);
            rising[spot] = strength * Shape(static (a, b) => WaveHeight * MathF.Sin(Phase(a, b)), u, v);
            falling[spot] = strength * Shape(static (a, b) => WaveHeight * MathF.Cos(Phase(a, b)), u, v);
        }
    }

    /// <summary>The relief at one moment.</summary>
    public Moment At(double seconds)
    {
        var (sin, cos) = Math.SinCos(seconds * WavesPerSecond * Math.Tau);
        return new Moment(this, (float)cos, (float)sin);
    }

    public readonly struct Moment(SlimeRelief relief, float rising, float falling)
    {
        /// <summary>Tilt in x and y, and height.</summary>
        public Vector3 this[int spot] => relief.still[spot] + rising * relief.rising[spot] + falling * relief.falling[spot];
    }

    private static Vector3 Shape(Func<float, float, float> height, float x, float y)
    {
        const float step = .05f;
        return new Vector3(
            (height(x - step, y) - height(x + step, y)) / (2 * step),
            (height(x, y - step) - height(x, y + step)) / (2 * step),
            height(x, y));
    }

    private static float Phase(float x, float y) => 1.3f * y + .8f * x + .7f * MathF.Sin(1.1f * x - .4f * y);

    /// <summary>Round cushions that melt into each other along wavy seams.</summary>
    private float HeightAt(float x, float y)
    {
        float wavyX = x + .18f * MathF.Sin(1.3f * y + .5f), wavyY = y + .16f * MathF.Sin(1.5f * x + 1);
        float sum = .001f;
        foreach (var cushion in cushions)
        {
            float u = (wavyX - cushion.X) / cushion.Width, v = (wavyY - cushion.Y) / cushion.Height;
            float drop = Roundness * MathF.Min(cushion.Width, cushion.Height) * (u * u + v * v);
            sum += MathF.Exp(Sharpness * (cushion.Top - drop));
        }
        return MathF.Log(sum) / Sharpness;
    }
}
