using SkiaSharp;

namespace Wubbix.Collections;

/// <summary>What the season's card game looks like.</summary>
/// <param name="Falls">A recipe of particles.</param>
/// <param name="Worn">What the pet wears for the occasion, counted down from the top of its head.</param>
/// <param name="Lines">Ruled paper, if there is any.</param>
/// <param name="Drift">A bank of snow behind the pet.</param>
/// <param name="Moon">A large disc behind the cards.</param>
public sealed record SeasonLook(string Title, SKColor Ground, SKColor Rays, string CardBack, string Falls, SeasonThing Worn, SeasonThing[] Things, SKColor? Lines, SKColor? Drift, SKColor? Moon)
{
    private static readonly SeasonLook Plain = new("A present!", Palette.Marigold, Palette.Cream, "", "celebration", new("", 0, 0, 0, 0), [], null, null, null);

    /// <summary>By name; the first one stands in for a name that isn't there.</summary>
    public static SeasonLook Load(string name)
    {
        var looks = DataFile.Read<Dictionary<string, SeasonLook>>("data/season-looks.json");
        return looks.GetValueOrDefault(name.ToLowerInvariant()) ?? looks.Values.FirstOrDefault() ?? Plain;
    }
}
