/*
 * A range that recipes hold and from which a value is picked by chance. The converter reads it
 * from JSON, and a plain number becomes a range with equal ends.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Two ends between which chance chooses. In data a plain number, or [from, to].</summary>
[JsonConverter(typeof(BetweenConverter))]
public readonly record struct Between(float From, float To)
{
    public static implicit operator Between(float value) => new(value, value);

    /// <summary>
    /// NextSingle gives 0 up to but not including 1: with (0, 360), a draw of .25 picks 90. Equal
    /// ends give that number, yet still use up a draw.
    /// </summary>
    public float Pick(Random random) => From + (To - From) * random.NextSingle();

    private sealed class BetweenConverter : JsonConverter<Between>
    {
        public override Between Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.Number) return reader.GetSingle();
            // Null, or a list without exactly two numbers, fails the pattern below and throws.
            float[]? ends = JsonSerializer.Deserialize<float[]>(ref reader, options);
            return ends is [var from, var to] ? new(from, to) : throw new JsonException("A range is one number or [from, to].");
        }

        public override void Write(Utf8JsonWriter writer, Between value, JsonSerializerOptions options) => throw new NotSupportedException("Ranges are only read.");
    }
}
