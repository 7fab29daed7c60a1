using System.Text.Json;

namespace Wubbix.Services;

/// <summary>The form in which a backup is stored: {"data":[{"k":"coins","v":"10"}]}. Every value is a text.</summary>
public sealed record RestoreJsonDic(RestoreKVP[] data)
{
    /// <exception cref="InvalidDataException">It is no backup, or a damaged one.</exception>
    public static Dictionary<string, string> FromJson(ReadOnlySpan<byte> json)
    {
        try
        {
            return JsonSerializer.Deserialize<RestoreJsonDic>(json)!.data.ToDictionary(static entry => entry.k, static entry => entry.v ?? throw new JsonException("An entry has no value."));
        }
        catch (Exception e) when (e is JsonException or ArgumentException or NullReferenceException)
        {
            throw new InvalidDataException($"The backup is damaged. {e.Message}", e);
        }
    }

    public static byte[] FromDic(Dictionary<string, string> entries) =>
        JsonSerializer.SerializeToUtf8Bytes(new RestoreJsonDic([.. entries.Select(static entry => new RestoreKVP(entry.Key, entry.Value))]));
}
