/*
 * Turns JSON strings into SKColor and back; null or text that doesn't parse becomes a
 * JsonException, and Write puts alpha first, so #FF6B57 goes out with eight digits.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using SkiaSharp;

namespace Engine;

/// <summary>Reads colours as designers write them in data: "#FF6B57".</summary>
public sealed class ColourConverter : JsonConverter<SKColor>
{
    public override SKColor Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        SKColor.TryParse(reader.GetString(), out var colour) ? colour : throw new JsonException("A colour is written like #FF6B57.");

    public override void Write(Utf8JsonWriter writer, SKColor value, JsonSerializerOptions options) => writer.WriteStringValue(value.ToString());
}
