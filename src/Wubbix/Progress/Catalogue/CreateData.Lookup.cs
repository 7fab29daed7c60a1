namespace Wubbix.Progress;

/// <summary>Finds elements by name, or by the text key that other rooms store: "deco/__deco_hearts".</summary>
public sealed partial class CreateData
{
    private const char KEY_SEPARATOR = '/';
    private const double KEYS_SECONDS = 2;

    private string[]? elementKeys;
    private double elementKeysTime;

    public CreateElement? GetElement(CreateElement.ElemType type, string name) => elementsByTypeName.GetValueOrDefault((type, name));

    /// <exception cref="ArgumentException">There is no such kind.</exception>
    public CreateElement? GetElement(string type, string name) => GetElement(Enum.Parse<CreateElement.ElemType>(type), name);

    public CreateElement? GetElement(string key) => key.Split(KEY_SEPARATOR) is [var type, var name] ? GetElement(type, name) : null;

    public static CreateElement? StringKeyToElement(string text) => Instance.GetElement(text.Trim(' '));

    public static string ElementToStringKey(CreateElement? element) => element is null ? "" : $"{element.Type}{KEY_SEPARATOR}{element.Name}";

    /// <summary>Without a catalogue every slime keeps its jar, which only looks like the usual one.</summary>
    public CreateElementCanister? GetCanisterById(string id) => IsMissing ? Canisters[0] : Canisters.Find(canister => canister.Id == id);

    public static string[] GetProtoNames() => [.. Instance.AllProtos.Keys];
    public static string[] GetProtoColorNames() => [.. Instance.AllProtoColors.Keys];
    public static string[] GetDecoNames() => [.. Instance.AllDecos.Keys];
    public static string[] GetAccessoryNames() => [.. Instance.AllPetAccessories.Keys];
    public static string[] GetDecoColorNames() => [.. Instance.AllDecoColors.Keys];
    public static string[] GetIngredientNames() => [.. Instance.AllIngredients.Keys];

    /// <summary>The text keys of all elements in alphabetical order, for pickers that ask again and again.</summary>
    public static string[] GetElementKeys() => Instance.FreshElementKeys();

    private string[] FreshElementKeys()
    {
        double now = Stage.Current.Clock.RealTime;
        if (elementKeys is not null && now - elementKeysTime <= KEYS_SECONDS) return elementKeys;
        elementKeysTime = now;
        return elementKeys = [.. Elements.Select(ElementToStringKey).Order(StringComparer.Ordinal)];
    }
}
