using SkiaSharp;

namespace Engine;

/// <summary>Works on the opacity of a drawing.</summary>
internal static class Silhouette
{
    private const float Far = 1e10f;

    public static SKRectI Bounds(ReadOnlySpan<byte> opacity, int rowBytes, int width, int height)
    {
        int left = width, top = height, right = 0, bottom = 0;
        for (int y = 0; y < height; y++)
        {
            var row = opacity.Slice(y * rowBytes, width);
            int first = row.IndexOfAnyExcept((byte)0);
            if (first < 0)
                continue;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept((byte)0) + 1);
            top = Math.Min(top, y);
            bottom = y + 1;
        }
        return right > left ? new SKRectI(left, top, right, bottom) : SKRectI.Empty;
    }

    /// <summary>Widens the shape by a radius in pixels, round at its corners and smooth at its edge.</summary>
    public static void Grow(Span<byte> opacity, int width, int height, float radius)
    {
        var distances = new float[width * height];
        for (int i = 0; i < distances.Length; i++)
        {
            // An edge pixel that is half covered lies right on the edge.
            float missing = .5f - opacity[i] / 255f;
            distances[i] = opacity[i] == 0 ? Far : missing > 0 ? missing * missing : 0;
        }
        SpreadSquares(distances, width, height);
        for (int i = 0; i < distances.Length; i++)
            opacity[i] = (byte)(255 * Math.Clamp(radius + .5f - MathF.Sqrt(distances[i]), 0, 1));
    }

    /// <summary>Turns squared distances known at some pixels into those of all pixels, first down the columns, then along the rows.</summary>
    private static void SpreadSquares(float[] distances, int width, int height)
    {
        int longest = Math.Max(width, height);
        var known = new float[longest];
        var centres = new int[longest];
        var borders = new float[longest + 1];
        for (int x = 0; x < width; x++)
            SpreadLine(distances, x, width, height, known, centres, borders);
        for (int y = 0; y < height; y++)
            SpreadLine(distances, y * width, 1, width, known, centres, borders);
    }

    /// <summary>The distances of one line are the lower envelope of a parabola over each known pixel.</summary>
    private static void SpreadLine(float[] distances, int start, int step, int length, float[] known, int[] centres, float[] borders)
    {
        for (int i = 0; i < length; i++)
            known[i] = distances[start + i * step];

        int last = -1;
        for (int i = 0; i < length; i++)
        {
            if (known[i] >= Far)
                continue;
            float border = float.NegativeInfinity;
            while (last >= 0 && (border = Border(known, centres[last], i)) <= borders[last])
                last--;
            centres[++last] = i;
            borders[last] = last == 0 ? float.NegativeInfinity : border;
        }
        if (last < 0)
            return;
        borders[last + 1] = float.PositiveInfinity;
        for (int i = 0, nearest = 0; i < length; i++)
        {
            while (borders[nearest + 1] < i)
                nearest++;
            int away = i - centres[nearest];
            distances[start + i * step] = known[centres[nearest]] + away * away;
        }
    }

    /// <summary>Where the parabola of the right pixel starts to lie lower than that of the left one.</summary>
    private static float Border(float[] known, int left, int right) =>
        (known[right] - known[left]) / (2 * (right - left)) + (left + right) * .5f;
}
