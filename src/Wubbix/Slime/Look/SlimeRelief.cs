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
    private const float Sharpness = 4f;
    private const float Roundness = .42f;

    private readonly Cushion[] cushions;

    // Tilt in x and y, height, and how far it stands out from what is round it. The wave is a mix of two that stand still.
    private readonly Vector4[] still = new Vector4[Columns * Rows];
    private readonly Vector4[] rising = new Vector4[Columns * Rows];
    private readonly Vector4[] falling = new Vector4[Columns * Rows];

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
        /// <summary>Tilt in x and y, height and bulge.</summary>
        public Vector4 this[int spot] => relief.still[spot] + rising * relief.rising[spot] + falling * relief.falling[spot];
    }

    private static Vector4 Shape(Func<float, float, float> height, float x, float y)
    {
        const float near = .05f, around = .2f;
        float here = height(x, y);
        return new Vector4(
            (height(x - near, y) - height(x + near, y)) / (2 * near),
            (height(x, y - near) - height(x, y + near)) / (2 * near),
            here,
            here - (height(x - around, y) + height(x + around, y) + height(x, y - around) + height(x, y + around)) / 4);
    }

    private static float Phase(float x, float y) => 1.3f * y + .8f * x + .7f * MathF.Sin(1.1f * x - .4f * y);

    /// <summary>Round cushions that melt into each other along wavy seams.</summary>
    private float HeightAt(float x, float y)
    {
        float wavyX = x + .1f * MathF.Sin(1.3f * y + .5f), wavyY = y + .1f * MathF.Sin(1.5f * x + 1);
        float sum = .001f;
        foreach (var cushion in cushions)
        {
            float u = (wavyX - cushion.X) / cushion.Width, v = (wavyY - cushion.Y) / cushion.Height;
            float share = u * u + v * v;
            // Flat in the middle, round towards the edge.
            float drop = Roundness * MathF.Min(cushion.Width, cushion.Height) * share * (.55f + .45f * share);
            if (drop > cushion.Top + 1) continue; // too far away to be felt
            sum += MathF.Exp(Sharpness * (cushion.Top - drop));
        }
        return MathF.Log(sum) / Sharpness;
    }
}
