/*
 * Reads a reward type from a number or a text, and turns what matches no member into `unknown`
 * instead of throwing.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Wubbix.Progress;

/// <summary>A kind of reward that this version doesn't know costs only that reward, not the whole list.</summary>
public sealed class TolerantRewardTypeConverter : JsonConverter<MPRewardType>
{
    /// <summary>
    /// A null also reaches Read, where it matches no name and becomes `unknown`.
    /// </summary>
    public override bool HandleNull => true;

    public override MPRewardType Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.Number && reader.TryGetInt32(out int number))
            return Enum.IsDefined((MPRewardType)number) ? (MPRewardType)number : MPRewardType.unknown;
        // Consumes the whole value, even an object or array, since the serializer expects the
        // reader to end on its last token.
        using var value = JsonDocument.ParseValue(ref reader);
        return Enum.TryParse(value.RootElement.ToString(), ignoreCase: true, out MPRewardType named) ? named : MPRewardType.unknown;
    }

    public override void Write(Utf8JsonWriter writer, MPRewardType value, JsonSerializerOptions options) => writer.WriteStringValue(value.ToString());
}
