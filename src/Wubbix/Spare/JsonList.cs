/*
 * Wraps a list in an object with the single property "list" for writing, and unwraps it again when
 * reading.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Wubbix.Util;

/// <summary>A list as a JSON document of its own: {"list":["a","b"]}.</summary>
public sealed class JsonList<T>
{
    private static readonly JsonSerializerOptions Pretty = new() { WriteIndented = true };

    [JsonPropertyName("list")]
    public List<T> List { get; init; } = [];

    public static string FromList(List<T> list, bool prettyPrint = false) =>
        JsonSerializer.Serialize(new JsonList<T> { List = list }, prettyPrint ? Pretty : JsonSerializerOptions.Default);

    /// <summary>
    /// The text null and {"list":null} both throw, while {} gives an empty list, because the
    /// property's initial value stays.
    /// </summary>
    public static List<T> FromJson(string json) =>
        JsonSerializer.Deserialize<JsonList<T>>(json)?.List ?? throw new JsonException("The text holds no list.");
}
