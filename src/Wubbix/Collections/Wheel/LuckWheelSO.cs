using System.Text.Json;
using System.Text.Json.Serialization;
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
    private static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip, Converters = { new JsonStringEnumConverter() },
    };

    public static LuckWheelSO Load() => JsonSerializer.Deserialize<LuckWheelSO>(Stage.Current.Assets.ReadText("data/lucky-wheel.json"), Json)!;
}
