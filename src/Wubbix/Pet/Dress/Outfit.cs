namespace Wubbix.Pet;

/// <summary>All that the pet wears and is, by name.</summary>
internal readonly record struct Outfit(string Slime, string Deco, string Color, string Iris, string Accessory)
{
    /// <summary>What is stored; a preview doesn't count.</summary>
    public static Outfit Current =>
        new(WubbixManager.CurrentProto, WubbixManager.CurrentDeco, WubbixManager.CurrentColor, WubbixManager.CurrentIrisColor, WubbixManager.CurrentPetAccessory);

    /// <summary>The names of the parts that differ.</summary>
    public IEnumerable<string> ChangesSince(Outfit before)
    {
        if (Slime != before.Slime) yield return nameof(Slime);
        if (Deco != before.Deco) yield return nameof(Deco);
        if (Color != before.Color) yield return nameof(Color);
        if (Iris != before.Iris) yield return nameof(Iris);
        if (Accessory != before.Accessory) yield return nameof(Accessory);
    }
}
