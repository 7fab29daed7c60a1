/*
 * Reads a colour of the slime table through SKColor.Parse, whose result converts implicitly to
 * SerializableColor; writing throws, as the table is only read.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using SkiaSharp;
using Wubbix.Slime;

namespace Slimes;

/// <summary>"#RRGGBB"</summary>
sealed class ColourConverter : JsonConverter<SerializableColor>
{
    public override SerializableColor Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => SKColor.Parse(reader.GetString()!);
    public override void Write(Utf8JsonWriter writer, SerializableColor value, JsonSerializerOptions options) => throw new NotSupportedException();
}
