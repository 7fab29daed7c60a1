using System.Text.Json;

namespace Wubbix.Collections;

/// <summary>How the wheel turns, as a designer wrote it.</summary>
/// <param name="SpinDuration">Seconds for one full turn.</param>
/// <param name="MaxSpins">One more than the most turns there are.</param>
/// <param name="SpinCurve">The part of the way over the part of the time.</param>
public sealed record LuckWheelSO(float SpinDuration, int MinSpins, int MaxSpins, Curve SpinCurve)
{
    private static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web) { ReadCommentHandling = JsonCommentHandling.Skip };

    public static LuckWheelSO Load() => JsonSerializer.Deserialize<LuckWheelSO>(Stage.Current.Assets.ReadText("data/lucky-wheel.json"), Json)!;
}
