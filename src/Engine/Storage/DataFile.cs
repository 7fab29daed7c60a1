using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Engine;

/// <summary>
/// Reads what designers have written. Comments and trailing commas are welcome; a misspelt word, a word told twice or a
/// missing text is an error. An error names file and line and costs only what the file holds.
/// </summary>
public static class DataFile
{
    public static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new JsonStringEnumConverter(), new ColourConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RequireWhatHasNoDefault } },
    };

    /// <summary>What can't be read, or isn't sound, gives way to a new <typeparamref name="T"/>: a reader's type starts with what the game can do without its file.</summary>
    /// <param name="file">Such as "data/pours.json".</param>
    /// <param name="assets">Those of the running game, if not told.</param>
    public static T Read<T>(string file, Predicate<T>? isSound = null, AssetFolder? assets = null) where T : class, new() =>
        ReadOrNull(file, isSound, assets) ?? new();

    /// <summary>None where the caller has nothing to put in its place.</summary>
    public static T? ReadOrNull<T>(string file, Predicate<T>? isSound = null, AssetFolder? assets = null) where T : class
    {
        try
        {
            if (Parse<T>((assets ?? Stage.Current.Assets).ReadText(file)) is var data && isSound?.Invoke(data) != false) return data;
            Log.Error($"Mend assets/{file}: something that the game needs isn't in it. The game goes on without the file.");
        }
        catch (JsonException e)
        {
            Log.Error($"Mend assets/{file}, line {e.LineNumber + 1}: {Reason(e)} The game goes on without the file.");
        }
        // The check may also stumble over what is missing.
        catch (Exception e)
        {
            Log.Exception(e, $"Mend assets/{file}. The game goes on without the file.");
        }
        return null;
    }

    /// <summary>Reads a text in the same format; it throws when that fails.</summary>
    public static T Parse<T>(string text) where T : class => JsonSerializer.Deserialize<T>(text, Format) ?? throw new JsonException("There is nothing in it.");

    /// <summary>Without the place, which counts lines from 0.</summary>
    private static string Reason(JsonException e) => e.Message.Split(" Path: ")[0].Split(" LineNumber: ")[0];

    /// <summary>A record's texts and lists must be told, unless they have a default or may be null. Numbers are 0 when they aren't told.</summary>
    private static void RequireWhatHasNoDefault(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
            if (property.AssociatedParameter is { HasDefaultValue: false, IsNullable: false, ParameterType.IsValueType: false }) property.IsRequired = true;
    }
}
