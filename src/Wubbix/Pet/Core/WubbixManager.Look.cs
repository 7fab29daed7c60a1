using Engine;

namespace Wubbix.Pet;

/// <summary>What the pet wears, as names of the catalogue; "None" is nothing.</summary>
public sealed partial class WubbixManager
{
    private const string LOOK_KEY = "current.slime.";

    public static string CurrentProto { get => Worn("proto", "__proto_watery"); set => Wear("proto", value); }
    public static string CurrentColor { get => Worn("color", "OxfordBlue"); set => Wear("color", value); }
    public static string CurrentDeco { get => Worn("deco", "__deco_fruit"); set => Wear("deco", value); }
    public static string CurrentDeco2 { get => Worn("deco2", "None"); set => Wear("deco2", value); }
    public static string CurrentIrisColor { get => Worn("iriscolor", "irisblue"); set => Wear("iriscolor", value); }
    public static string CurrentEyelidColor { get => Worn("eyelidcolor", "eyelidpurple"); set => Wear("eyelidcolor", value); }
    public static string CurrentPetAccessory { get => Worn("accessory", "None"); set => Wear("accessory", value); }

    /// <summary>False for a pet that nobody has dressed yet.</summary>
    public static bool HasLook => Stage.Current.Preferences.Has(LOOK_KEY + "proto");

    private static string Worn(string part, string first) => Stage.Current.Preferences.GetText(LOOK_KEY + part, first);
    private static void Wear(string part, string name) => Stage.Current.Preferences.SetText(LOOK_KEY + part, name);

    /// <summary>Gives the slime the body, colour and decorations that the pet wears.</summary>
    /// <param name="previewProto">A body to try on; empty for the pet's own.</param>
    public void LoadSavedSlime(string previewProto) { }

    /// <summary>Gives the face its eyes and whatever the pet wears on it.</summary>
    public void LoadSavedPet() { }
}
