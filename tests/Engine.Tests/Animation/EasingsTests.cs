/*
 * Pins down the easing functions: their ends, their middle, single values of their shapes, and how
 * `Apply` and `ApplyAngle` treat time and angles. `Interpolate` is tested on bare progress, the
 * other two on a start, a target, a time and a duration. The first two tests walk through the enum
 * itself, so a newly added curve is checked without a new case.
 */
using System.Numerics;

namespace Engine.Tests;

public class EasingsTests
{
    [Fact]
    public void Every_curve_leads_from_0_to_1()
    {
        foreach (var curve in Enum.GetValues<EaseFunc>())
        {
            Assert.Equal(0, Easings.Interpolate(0, curve), 0.001f);
            Assert.Equal(1, Easings.Interpolate(1, curve), 0.001f);
        }
    }

    [Fact]
    public void In_out_curves_don_t_jump_in_the_middle()
    {
        // Such curves are joined from two halves. Just before the join the first half must have
        // come close to .5, or motion would jump there.
        foreach (var curve in Enum.GetValues<EaseFunc>().Where(c => c.ToString().EndsWith("InOut")))
            Assert.Equal(0.5f, Easings.Interpolate(0.49999f, curve), 0.01f);
    }

    /// <summary>
    /// Back curves leave the range from 0 to 1, so the result must not be clamped. Numbers outside
    /// the enum, 31 and -1, count as linear: .3 stays .3.
    /// </summary>
    [Theory]
    [InlineData(EaseFunc.QuadraticEaseIn, 0.25f, 0.0625f)]
    [InlineData(EaseFunc.QuarticEaseOut, 0.5f, 0.9375f)]
    [InlineData(EaseFunc.CircularEaseOut, 0.5f, 0.8660254f)]
    [InlineData(EaseFunc.ExponentialEaseIn, 0.5f, 0.03125f)]
    [InlineData(EaseFunc.ElasticEaseOut, 0.5f, 1.0220971f)]
    [InlineData(EaseFunc.BackEaseIn, 0.5f, -0.375f)]
    [InlineData(EaseFunc.BackEaseOut, 0.5f, 1.375f)]
    [InlineData(EaseFunc.BounceEaseOut, 0.25f, 0.47265625f)]
    [InlineData(EaseFunc.BounceEaseOut, 0.5f, 0.71875f)]
    [InlineData((EaseFunc)31, 0.3f, 0.3f)]
    [InlineData((EaseFunc)(-1), 0.3f, 0.3f)]
    public void Curves_have_their_shape(EaseFunc curve, float progress, float value) =>
        Assert.Equal(value, Easings.Interpolate(progress, curve), 0.00001f);

    [Theory]
    [InlineData(-1, 10)]
    [InlineData(1, 15)]
    [InlineData(5, 20)]
    public void Time_outside_the_duration_counts_as_its_nearest_end(float time, float value) =>
        Assert.Equal(value, Easings.Apply(10, 20, time, 2, EaseFunc.Linear));

    [Fact]
    public void What_takes_no_time_is_at_its_target() => Assert.Equal(20, Easings.Apply(10, 20, 0, 0, EaseFunc.SineEaseIn));

    [Fact]
    public void Angles_turn_the_shorter_way_and_never_pass_their_target()
    {
        // X goes up 20 degrees from 350 to 10 and is at 360 half way; Y goes down 20 from 10 to
        // 350 and is at 0.
        Assert.Equal(new Vector3(360, 0, 90), Easings.ApplyAngle(new(350, 10, 0), new(10, -10 + 360, 180), 1, 2, EaseFunc.Linear));
        // The curve itself is beyond 1 at three quarters of the time, yet the angle stops at 90.
        Assert.Equal(90, Easings.ApplyAngle(Vector3.Zero, new(90, 0, 0), 1.5f, 2, EaseFunc.BackEaseOut).X);
    }
}
