/*
 * Selects the formula that Easings.Interpolate runs. Values follow from the order of the names, so
 * a new curve belongs at the end, where it renumbers none.
 */
namespace Engine;

/// <summary>The curves of <see cref="Easings"/>. The numbers are stored in animation data.</summary>
public enum EaseFunc
{
    /// <summary>
    /// Being 0, this is what a default Ease uses.
    /// </summary>
    Linear,
    QuadraticEaseIn, QuadraticEaseOut, QuadraticEaseInOut,
    CubicEaseIn, CubicEaseOut, CubicEaseInOut,
    QuarticEaseIn, QuarticEaseOut, QuarticEaseInOut,
    QuinticEaseIn, QuinticEaseOut, QuinticEaseInOut,
    SineEaseIn, SineEaseOut, SineEaseInOut,
    CircularEaseIn, CircularEaseOut, CircularEaseInOut,
    ExponentialEaseIn, ExponentialEaseOut, ExponentialEaseInOut,
    ElasticEaseIn, ElasticEaseOut, ElasticEaseInOut,
    BackEaseIn, BackEaseOut, BackEaseInOut,
    BounceEaseIn, BounceEaseOut, BounceEaseInOut,
}
