using System.Text.Json;
using System.Text.Json.Serialization;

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
    public List<PetLevel> PetLevels { get; init; } = [];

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
}
