/*
 * Yields evenly spread random samples from -1 up to 1, whatever the pitch.
 */
namespace Engine;

internal sealed class Noise(Random random) : ITone
{
    public double Next(double hertz) => 2 * random.NextDouble() - 1;
}
