/*
 * Checks keyframed curves, easing functions and splines by sampling them where the right value can
 * be worked out by hand. Each test builds its own curve or road, so no state passes between them.
 * The tolerance is wider where a share of a spline's length is turned into a place.
 */
using System.Numerics;

namespace Engine.Tests;

public class CurveTests
{
    [Theory]
    [InlineData(CurveWrap.Stay, 3, 20)]
    [InlineData(CurveWrap.Stay, -1, 0)]
    [InlineData(CurveWrap.Repeat, 2.5f, 5)]
    [InlineData(CurveWrap.Repeat, -.5f, 15)]
    [InlineData(CurveWrap.BackAndForth, 2.5f, 15)]
    [InlineData(CurveWrap.BackAndForth, -.5f, 5)]
    public void Outside_its_keys_a_curve_wraps(CurveWrap wrap, float time, float value)
    {
        // Both keys have slope 10, so between them the value is ten times the time. Time 2.5
        // repeats as .5 and gives 5; going back and forth it turns round to 1.5 and gives 15.
        var curve = new Curve(new CurveKey(0, 0, 10, 10), new CurveKey(2, 20, 10, 10)) { Before = wrap, After = wrap };
        Assert.Equal(value, curve.At(time), .001f);
    }

    [Fact]
    public void A_smooth_curve_passes_its_points_and_never_swings_past_them()
    {
        var curve = Curve.Smooth((0, 0), (.1f, 1), (.9f, 1), (1, 0));
        Assert.Equal(1, curve.At(.1f), .0001f);
        for (float t = 0; t <= 1; t += .01f) Assert.InRange(curve.At(t), 0, 1.0001f);
    }

    [Fact]
    public void Own_eases_start_at_0_overshoot_and_end_at_1()
    {
        Assert.Equal((0f, 1f), (Ease.Appear.At(0), Ease.Appear.At(1)));
        Assert.InRange(Ease.Appear.At(.7f), 1.01f, 1.2f);
        // Control points on the diagonal make the cubic a straight line, so half the time is half
        // the way.
        Assert.Equal(.5f, Ease.Cubic(.25f, .25f, .75f, .75f).At(.5f), .001f);
        Assert.Equal(0, Ease.Hold.At(.99f));
    }

    [Fact]
    public void Places_on_a_road_are_shares_of_its_length()
    {
        // The first piece is three times as long as the second, and its speed along the way is uneven.
        var road = new Spline(
            new SplineKnot(Vector3.Zero, default, new(25, 0, 0)),
            new SplineKnot(new(30, 0, 0), new(-2, 0, 0), new(0, 3, 0)),
            new SplineKnot(new(30, 10, 0), new(0, -3, 0)));
        Assert.Equal(40, road.Length, .01f);
        // .375 of 40 units is 15, still on the level piece; .875 is 35, which is 5 units up the
        // second.
        Assert.Equal(15, road.Position(.375f).X, .2f);
        Assert.Equal(5, road.Position(.875f).Y, .05f);
        Assert.True(road.TryEvaluate(.9f, out _, out var direction));
        Assert.Equal(Vector3.UnitY, Vector3.Normalize(direction));
    }

    [Fact]
    public void A_road_tells_of_changes_and_is_measured_anew()
    {
        var road = new Spline();
        Assert.False(road.TryEvaluate(.5f, out _, out _));
        int changes = 0;
        road.Changed += () => changes++;
        // The two knots lie 10 apart (8 across, 6 up).
        road.Replace([new(Vector3.Zero), new(new(8, 6, 0))]);
        Assert.Equal((1, 10), (changes, MathF.Round(road.Length, 3)));
    }
}
