using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;
using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>The catalogue's file as designers write it.</summary>
public sealed class Catalogue
{
    private const string FILE = "data/catalogue.json";

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        Converters = { new JsonStringEnumConverter(), new ColourConverter() },
    };

    public List<CreateElementProto> Protos { get; init; } = [];
    public List<CreateElementColor> ProtoColors { get; init; } = [];
    public List<CreateElementDeco> Decos { get; init; } = [];
    public List<CreateElementFood> FoodItems { get; init; } = [];
    public List<CreateElementIrisColor> IrisColors { get; init; } = [];
    public List<CreateElementAccessory> PetAccessories { get; init; } = [];
    public List<CreateElementDecoColor> DecoColors { get; init; } = [];
    public List<CreateElementCanister> Canisters { get; init; } = [];
    public List<CreateIngredient> Ingredients { get; init; } = [];

    public static Catalogue Read(AssetFolder assets)
    {
        try
        {
            return JsonSerializer.Deserialize<Catalogue>(assets.ReadText(FILE), Format) ?? new();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Exception(e, $"The game has nothing to collect; mend {FILE}.");
            return new();
        }
    }

    private sealed class ColourConverter : JsonConverter<SKColor>
    {
        public override SKColor Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            SKColor.TryParse(reader.GetString(), out var colour) ? colour : throw new JsonException("A colour is written like #FF6B57.");

        public override void Write(Utf8JsonWriter writer, SKColor value, JsonSerializerOptions options) => writer.WriteStringValue(value.ToString());
    }
}
