/*
 * Reads a vector of the slime table from a JSON array; writing is not supported.
 */
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;
using Wubbix.Slime;

namespace Slimes;

/// <summary>[x, y]</summary>
sealed class VectorConverter : JsonConverter<SerializableVector3>
{
    public override SerializableVector3 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        float[] parts = JsonSerializer.Deserialize<float[]>(ref reader)!;
        // Needs at least two numbers and ignores further ones; the Vector2 converts implicitly to
        // SerializableVector3.
        return new Vector2(parts[0], parts[1]);
    }

    public override void Write(Utf8JsonWriter writer, SerializableVector3 value, JsonSerializerOptions options) => throw new NotSupportedException();
}
