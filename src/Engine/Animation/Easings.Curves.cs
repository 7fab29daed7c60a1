/*
 * Maps a progress p to an eased value with one closed formula per curve, picked by Interpolate.
 * The formulas don't clamp p: Apply limits it through Progress and Ease.At cuts off both ends,
 * while direct callers must keep it within 0 to 1 themselves. Each ease-out is its ease-in turned
 * round, 1 - in(1 - p), and each in-out runs the ease-in at half size up to 0.5 and the ease-out
 * after it. Elastic and back curves leave the range 0 to 1 on their way.
 */
namespace Engine;

public static partial class Easings
{
    private const float PI = 3.1415927f;
    private const float HALFPI = 1.5707964f;

    /// <summary>Thirteen quarter turns: the swings of the elastic curves.</summary>
    private const float Swings = 20.420353f;

    /// <summary>The curve's value at <paramref name="p"/> (0 to 1). An unknown function is linear.</summary>
    public static float Interpolate(float p, EaseFunc function, float factor = 1) => function switch
    {
        EaseFunc.QuadraticEaseIn => QuadraticEaseIn(p),
        EaseFunc.QuadraticEaseOut => QuadraticEaseOut(p),
        EaseFunc.QuadraticEaseInOut => QuadraticEaseInOut(p),
        EaseFunc.CubicEaseIn => CubicEaseIn(p),
        EaseFunc.CubicEaseOut => CubicEaseOut(p),
        EaseFunc.CubicEaseInOut => CubicEaseInOut(p),
        EaseFunc.QuarticEaseIn => QuarticEaseIn(p),
        EaseFunc.QuarticEaseOut => QuarticEaseOut(p),
        EaseFunc.QuarticEaseInOut => QuarticEaseInOut(p),
        EaseFunc.QuinticEaseIn => QuinticEaseIn(p),
        EaseFunc.QuinticEaseOut => QuinticEaseOut(p),
        EaseFunc.QuinticEaseInOut => QuinticEaseInOut(p),
        EaseFunc.SineEaseIn => SineEaseIn(p),
        EaseFunc.SineEaseOut => SineEaseOut(p),
        EaseFunc.SineEaseInOut => SineEaseInOut(p),
        EaseFunc.CircularEaseIn => CircularEaseIn(p),
        EaseFunc.CircularEaseOut => CircularEaseOut(p),
        EaseFunc.CircularEaseInOut => CircularEaseInOut(p),
        EaseFunc.ExponentialEaseIn => ExponentialEaseIn(p),
        EaseFunc.ExponentialEaseOut => ExponentialEaseOut(p),
        EaseFunc.ExponentialEaseInOut => ExponentialEaseInOut(p),
        EaseFunc.ElasticEaseIn => ElasticEaseIn(p),
        EaseFunc.ElasticEaseOut => ElasticEaseOut(p),
        EaseFunc.ElasticEaseInOut => ElasticEaseInOut(p),
        EaseFunc.BackEaseIn => BackEaseIn(p, factor),
        EaseFunc.BackEaseOut => BackEaseOut(p, factor),
        EaseFunc.BackEaseInOut => BackEaseInOut(p, factor),
        EaseFunc.BounceEaseIn => BounceEaseIn(p),
        EaseFunc.BounceEaseOut => BounceEaseOut(p),
        EaseFunc.BounceEaseInOut => BounceEaseInOut(p),
        _ => p,
    };

    public static float QuadraticEaseIn(float p) => p * p;
    public static float QuadraticEaseOut(float p) => -(p - 2) * p;
    /// <summary>
    /// The second half is 1 - 2 * (1 - p)² multiplied out: 0.75 gives 3 - 1.125 - 1 = 0.875.
    /// </summary>
    public static float QuadraticEaseInOut(float p) => p < 0.5f ? 2 * p * p : 4 * p - 2 * p * p - 1;

    public static float CubicEaseIn(float p) => p * p * p;
    /// <summary>
    /// An odd power keeps the minus sign of p - 1, so adding 1 is enough: 0.5 gives -0.125 + 1 =
    /// 0.875.
    /// </summary>
    public static float CubicEaseOut(float p) => CubicEaseIn(p - 1) + 1;
    public static float CubicEaseInOut(float p) => p < 0.5f ? 4 * p * p * p : 0.5f * CubicEaseIn(2 * p - 2) + 1;

    public static float QuarticEaseIn(float p) => p * p * p * p;
    /// <summary>
    /// A fourth power would lose the sign of p - 1, so one factor is turned to 1 - p: 0.5 gives
    /// -0.125 * 0.5 + 1 = 0.9375.
    /// </summary>
    public static float QuarticEaseOut(float p) => CubicEaseIn(p - 1) * (1 - p) + 1;
    public static float QuarticEaseInOut(float p) => p < 0.5f ? 8 * QuarticEaseIn(p) : -8 * QuarticEaseIn(p - 1) + 1;

    public static float QuinticEaseIn(float p) => p * p * p * p * p;
    public static float QuinticEaseOut(float p) => QuinticEaseIn(p - 1) + 1;
    public static float QuinticEaseInOut(float p) => p < 0.5f ? 16 * QuinticEaseIn(p) : 0.5f * QuinticEaseIn(2 * p - 2) + 1;

    public static float SineEaseIn(float p) => MathF.Sin((p - 1) * HALFPI) + 1;
    public static float SineEaseOut(float p) => MathF.Sin(p * HALFPI);
    public static float SineEaseInOut(float p) => 0.5f * (1 - MathF.Cos(p * PI));

    /// <summary>
    /// A quarter circle; beyond 1 the root would be of a negative number and give NaN.
    /// </summary>
    public static float CircularEaseIn(float p) => 1 - MathF.Sqrt(1 - p * p);
    public static float CircularEaseOut(float p) => MathF.Sqrt((2 - p) * p);
    public static float CircularEaseInOut(float p) => p < 0.5f
        ? 0.5f * (1 - MathF.Sqrt(1 - 4 * p * p))
        : 0.5f * (MathF.Sqrt(-(2 * p - 3) * (2 * p - 1)) + 1);

    /// <summary>
    /// The power is still 2^-10, about 0.001, at the start, so 0 is returned as it is to begin
    /// exactly there.
    /// </summary>
    public static float ExponentialEaseIn(float p) => p == 0 ? p : float.Exp2(10 * (p - 1));
    /// <summary>
    /// The same gap lies at the end here: without the special case, 1 would give about 0.999.
    /// </summary>
    public static float ExponentialEaseOut(float p) => p == 1 ? p : 1 - float.Exp2(-10 * p);
    /// <summary>
    /// The exact ends must be tested first, or 0 would fall into the arm below 0.5.
    /// </summary>
    public static float ExponentialEaseInOut(float p) => p switch
    {
        0 or 1 => p,
        < 0.5f => 0.5f * float.Exp2(20 * p - 10),
        _ => -0.5f * float.Exp2(10 - 20 * p) + 1,
    };

    /// <summary>
    /// Swings is 13 * π / 2, whose sine is 1, so the curve ends on 1 while the power makes the
    /// early swings small.
    /// </summary>
    public static float ElasticEaseIn(float p) => MathF.Sin(Swings * p) * float.Exp2(10 * (p - 1));
    /// <summary>
    /// At 0 the sine is -1 and cancels the added 1; at 1 it is 0 and leaves 1.
    /// </summary>
    public static float ElasticEaseOut(float p) => MathF.Sin(-Swings * (p + 1)) * float.Exp2(-10 * p) + 1;
    public static float ElasticEaseInOut(float p) => p < 0.5f
        ? 0.5f * ElasticEaseIn(2 * p)
        : 0.5f * (ElasticEaseOut(2 * p - 1) + 1);

    /// <summary>
    /// The sine term pulls the cubic below 0 before it rises: with factor 1, 0.5 gives 0.125 - 0.5
    /// = -0.375. Factor 0 leaves the plain cubic.
    /// </summary>
    public static float BackEaseIn(float p, float factor) => p * p * p - factor * p * MathF.Sin(p * PI);
    public static float BackEaseOut(float p, float factor) => 1 - BackEaseIn(1 - p, factor);
    public static float BackEaseInOut(float p, float factor) => p < 0.5f
        ? 0.5f * BackEaseIn(2 * p, factor)
        : 0.5f * BackEaseOut(2 * p - 1, factor) + 0.5f;

    public static float BounceEaseIn(float p) => 1 - BounceEaseOut(1 - p);
    /// <summary>
    /// Four parabolas that meet at 1, where the value touches the goal: at 4/11, 8/11, 9/10 and the
    /// end. Between the first two it dips to 0.7, at 6/11. The arms rely on their order, and
    /// changing one coefficient breaks the joins.
    /// </summary>
    public static float BounceEaseOut(float p) => p switch
    {
        < 4 / 11f => 121 / 16f * p * p,
        < 8 / 11f => 363 / 40f * p * p - 99 / 10f * p + 17 / 5f,
        < 9 / 10f => 4356 / 361f * p * p - 35442 / 1805f * p + 16061 / 1805f,
        _ => 54 / 5f * p * p - 513 / 25f * p + 268 / 25f,
    };
    public static float BounceEaseInOut(float p) => p < 0.5f
        ? 0.5f * BounceEaseIn(2 * p)
        : 0.5f * BounceEaseOut(2 * p - 1) + 0.5f;
}
