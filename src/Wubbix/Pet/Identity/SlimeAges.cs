/*
 * Turns a level into the title on the pet card by using it as an index into a fixed list, so the
 * order of the titles is the rule.
 */
namespace Wubbix.Pet;

/// <summary>The titles that a pet earns, one for each level of its player.</summary>
internal static class SlimeAges
{
    private static readonly string[] Titles =
    [
        "Nil", "Newborn", "Baby", "Tiny", "Little", "Wiggly", "Squishy", "Bouncy", "Giggly", "Happy",
        "Shiny", "Playful", "Curious", "Adventurous", "Mischievous", "Sparkly", "Glowing", "Bubbling", "Jelly", "Jumpy",
        "Joyful", "Silly", "Peppy", "Spirited", "Lively", "Sprightly", "Frolicsome", "Cheery", "Gleeful", "Merry",
        "Radiant", "Vibrant", "Energetic", "Blissful", "Bright", "Gleaming", "Twinkling", "Beaming", "Effervescent", "Jubilant",
        "Cheerful", "Delightful", "Exuberant", "Festive", "Glittering", "Luminous", "Resplendent", "Shimmering", "Radiant", "Glorious",
        "Grandslime", "Elder", "Sage", "Wise", "Ancient", "Venerable", "Revered", "Legendary", "Mythic", "Timeless",
        "Eternal",
    ];

    /// <param name="level">Counted from 1.</param>
    public static string Of(int level)
    {
        // Entries run from 0 to 60: level 4 is Little, 75 stays at Eternal, and 0 or less gives
        // Nil.
        string title = Titles[Math.Clamp(level, 0, Titles.Length - 1)];
        // Grandslime, at 50, already has the word in it.
        return title == "Grandslime" ? title : title + " Slime";
    }
}
