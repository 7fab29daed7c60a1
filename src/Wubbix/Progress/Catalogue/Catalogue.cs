using System.Text.Json.Serialization;

namespace Wubbix.Progress;

/// <summary>The catalogue's file as designers write it.</summary>
public sealed class Catalogue
{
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

    /// <summary>The file couldn't be read. That other files name things which aren't in here is no fault of theirs.</summary>
    [JsonIgnore]
    public bool IsMissing { get; private init; }

    public static Catalogue Read() => DataFile.ReadOrNull<Catalogue>("data/catalogue.json") ?? Bare();

    /// <summary>What the game can't open without: paint for the games with the slime, and a jar.</summary>
    private static Catalogue Bare() => new()
    {
        IsMissing = true,
        ProtoColors = [Paint("CherryRed", 0xFFFF5A5A), Paint("HoneyYellow", 0xFFFFC83F), Paint("MintGreen", 0xFF4FD9BC), Paint("GrapePurple", 0xFFA78CF5)],
        Canisters = [new() { Name = "round", Id = CreateElementCanister.DEFAULT_CANISTER, ButtonImage = "jars/round" }],
    };

    private static CreateElementColor Paint(string name, uint color) => new() { Name = name, Color = new(color), ButtonColor = new(color) };
}
