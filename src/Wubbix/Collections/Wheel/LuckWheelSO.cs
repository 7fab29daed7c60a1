using Wubbix.Ads;

namespace Wubbix.Collections;

/// <summary>How the wheel turns, as a designer wrote it.</summary>
/// <param name="SpinDuration">Seconds for one full turn.</param>
/// <param name="MaxSpins">One more than the most turns there are.</param>
/// <param name="SpinCurve">The part of the way over the part of the time.</param>
/// <param name="LuckyWheelFlow">The ad when a prize is taken or the wheel closed.</param>
/// <param name="LuckyWheelSpinFlow">The film for a spin.</param>
public sealed record LuckWheelSO(float SpinDuration, int MinSpins, int MaxSpins, Curve SpinCurve, AdFlow LuckyWheelFlow, AdFlow LuckyWheelSpinFlow)
{
    public LuckWheelSO() : this(2, 2, 4, Curve.Smooth((0, 0), (.4f, .62f), (1, 1)), AdFlow.LuckyWheel, AdFlow.LuckyWheelSpin) { }

    public static LuckWheelSO Load() => DataFile.Read<LuckWheelSO>("data/lucky-wheel.json", static wheel => wheel.SpinDuration > 0 && wheel.MaxSpins > wheel.MinSpins);
}
