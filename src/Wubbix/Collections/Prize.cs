using System.Globalization;

namespace Wubbix.Collections;

/// <summary>Something that can be won. Its text is stored with the player's progress.</summary>
public readonly record struct Prize(Prize.Sort Kind, string What = "")
{
    public enum Sort { Coins, Element, Chest, Sticker, Spin }

    public static readonly Prize Sticker = new(Sort.Sticker), Spin = new(Sort.Spin);

    public static Prize Coins(int amount) => new(Sort.Coins, amount.ToString(CultureInfo.InvariantCulture));
    public static Prize Chest(ChestPanel.Source source) => new(Sort.Chest, source.ToString());

    /// <summary>Foods are put into the larder, everything else is owned from then on.</summary>
    public static Prize Element(CreateElement element) => new(Sort.Element, CreateData.ElementToStringKey(element));

    /// <summary>None for what can't be read.</summary>
    public static Prize? Parse(string text) =>
        text.Split(':') is [var kind, var what] && Enum.TryParse<Sort>(kind, out var sort) ? new(sort, what) : null;

    public override string ToString() => $"{Kind}:{What}";
}
