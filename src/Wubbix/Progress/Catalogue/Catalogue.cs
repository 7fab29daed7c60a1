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

    public static Catalogue Read() => DataFile.Read<Catalogue>("data/catalogue.json");
}
