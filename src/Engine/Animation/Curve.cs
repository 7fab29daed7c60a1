/*
 * Evaluates a value over time from keys kept sorted by time. At wraps the time into the keyed
 * range, finds the two keys around it and blends them as a cubic Bezier whose handles come from
 * the keys' slopes. Linear and Smooth build keys from bare points through Slope. JSON holds only
 * points and is read through Smooth, so slopes and wraps can't be given there.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>A value over time, drawn by a designer as keys with slopes. In data the points of a smooth line: [[0, 1], [1, 0]].</summary>
[JsonConverter(typeof(CurveConverter))]
public sealed class Curve
{
    private readonly CurveKey[] keys;

    /// <summary>
    /// The sort is stable: keys that share a time keep their given order, and At shows the last of
    /// them from that time on, which makes a jump.
    /// </summary>
    public Curve(params IEnumerable<CurveKey> keys) => this.keys = [.. keys.OrderBy(k => k.Time)];

    public IReadOnlyList<CurveKey> Keys => keys;
    public CurveWrap Before { get; init; }
    public CurveWrap After { get; init; }

    /// <summary>Straight lines between the points.</summary>
    public static Curve Linear(params IReadOnlyList<(float Time, float Value)> points) =>
        new(points.Select((p, i) => new CurveKey(p.Time, p.Value, Slope(points, i - 1), Slope(points, i))));

    /// <summary>A round line through the points that never swings past them.</summary>
    public static Curve Smooth(params IReadOnlyList<(float Time, float Value)> points) => new(points.Select((p, i) =>
    {
        float before = Slope(points, i - 1), after = Slope(points, i);
        // The harmonic mean stays near the flatter side: slopes 1 and 3 give 1.5. Peaks, valleys
        // and both ends get 0, which also avoids dividing by zero.
        float slope = before * after <= 0 ? 0 : 2 * before * after / (before + after);
        return new CurveKey(p.Time, p.Value, slope, slope);
    }));

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        time = Wrap(time);
        int next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Value;
        if (next == keys.Length) return keys[^1].Value;
        return Between(keys[next - 1], keys[next], time);
    }

    private float Wrap(float time)
    {
        float start = keys[0].Time, length = keys[^1].Time - start;
        if (length <= 0 || (time >= start && time <= start + length)) return time;
        // Counts lengths from the first key, negative before it. With keys from 0 to 2, time 2.5
        // gives 1.25: Repeat lands on 0.5, BackAndForth on 1.5.
        float passed = (time - start) / length;
        return (time < start ? Before : After) switch
        {
            CurveWrap.Repeat => start + length * (passed - MathF.Floor(passed)),
            CurveWrap.BackAndForth => start + length * (1 - MathF.Abs(1 - (passed - 2 * MathF.Floor(passed / 2)))),
            _ => time,
        };
    }

    private static float Between(CurveKey a, CurveKey b, float time)
    {
        if (float.IsInfinity(a.SlopeOut) || float.IsInfinity(b.SlopeIn)) return a.Value;
        // Never zero, since At picks a.Time <= time < b.Time.
        float length = b.Time - a.Time, share = (time - a.Time) / length;
        // Handles a third of the length away let time run evenly along the Bezier, so the share of
        // time serves directly as its parameter.
        return Bezier.Value(a.Value, a.Value + a.SlopeOut * length / 3, b.Value - b.SlopeIn * length / 3, b.Value, share);
    }

    private static float Slope(IReadOnlyList<(float Time, float Value)> points, int from)
    {
        // Neighbours are taken as given, before the constructor sorts, so points must come in time
        // order. Past either end the slope is 0.
        if (from < 0 || from + 1 >= points.Count) return 0;
        float length = points[from + 1].Time - points[from].Time;
        return length > 0 ? (points[from + 1].Value - points[from].Value) / length : 0;
    }

    private sealed class CurveConverter : JsonConverter<Curve>
    {
        public override Curve Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            Smooth([.. (JsonSerializer.Deserialize<float[][]>(ref reader, options) ?? []).Select(static p => p is [var time, var value] ? (time, value) : throw new JsonException("A curve is a list of [time, value]."))]);

        public override void Write(Utf8JsonWriter writer, Curve value, JsonSerializerOptions options) => throw new NotSupportedException("Curves are only read.");
    }
}
