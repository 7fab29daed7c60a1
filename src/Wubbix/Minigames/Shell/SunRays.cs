/*
 * Draws 16 wedges around the node's origin in one colour, leaving gaps of equal width for whatever
 * lies behind. The path is built once per component and released when that is destroyed.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>Rays from their node to beyond the window's edges: a ground of two tones.</summary>
internal sealed class SunRays(SKColor colour) : Component, IPrinted
{
    private const float Length = 1700;
    private const int Count = 16;

    private readonly SKPath rays = BuildRays();

    public void Draw(Painter painter) => painter.Draw(rays, colour);

    protected override void OnDestroy() => rays.Dispose();

    private static SKPath BuildRays()
    {
        using var path = new SKPathBuilder();
        for (int i = 0; i < 2 * Count; i += 2)
        {
            path.MoveTo(0, 0);
            AddEnd(i);
            AddEnd(i + 1);
            path.Close();
        }
        return path.Detach();

        void AddEnd(int at)
        {
            // Edges are PI / 16 apart, so edge 8 ends at (1700, 0). Each wedge spans an even edge
            // and the next odd one.
            var (sin, cos) = MathF.SinCos(at * MathF.PI / Count);
            path.LineTo(Length * sin, -Length * cos);
        }
    }
}
