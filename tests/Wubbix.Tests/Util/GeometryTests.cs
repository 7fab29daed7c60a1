/*
 * Checks the helpers for angles in degrees and for colours.
 */
using SkiaSharp;

namespace Wubbix.Tests.Util;

public class GeometryTests
{
    [Fact]
    public void Angles_start_at_the_top_and_run_clockwise() =>
        Assert.Equal([0, 90, 180, 270], new[] { (0, 1), (1, 0), (0, -1), (-1, 0) }.Select(v => GameUtils.Angle(v.Item1, v.Item2)));

    [Fact]
    public void Angles_wrap()
    {
        Assert.Equal(330, GameUtils.StandardizeAngle(-30));
        // Two full turns give 0 and not 360, so the upper end is outside the range.
        Assert.Equal(0, GameUtils.StandardizeAngle(720));
        // -400 is first turned by 360 to -40, which lies within the limits. Cutting it off
        // directly would give -90.
        Assert.Equal(-40, GameUtils.ClampAngle(-400, -90, 90));
    }

    [Theory]
    [InlineData(0.5f, 0.5f, 0.5f, 0, 0, 0.5f)]
    [InlineData(0, 0, 0, 0, 0, 0)]
    [InlineData(0, 1, 0, 1 / 3f, 1, 0.5f)]
    [InlineData(1, 0.5f, 0.5f, 0, 1, 0.75f)]
    public void Colours_have_a_hue_a_saturation_and_a_lightness(float r, float g, float b, float hue, float saturation, float lightness)
    {
        GameUtils.RGBToHSL(new SKColorF(r, g, b), out float h, out float s, out float l);
        Assert.Equal((hue, saturation, lightness), (MathF.Round(h, 5), MathF.Round(s, 5), MathF.Round(l, 5)), (a, e) =>
            MathF.Abs(a.Item1 - e.Item1) + MathF.Abs(a.Item2 - e.Item2) + MathF.Abs(a.Item3 - e.Item3) < 0.0001f);
    }
}
