/*
 * Turns the command line into one object that says what to draw, how large and at which moments.
 * From walks through the arguments once, filling the properties; SizeFrom and Number check the
 * values and throw on bad ones. From catches that and answers null, as it does for an unknown
 * option or when there is nothing to do.
 */
using System.Globalization;

namespace Screens;

/// <summary>What the command line asks for.</summary>
sealed record Wish
{
    public const string Help = """
        Draws screens and pieces of the game to PNG files, without a window.
          --out DIR [NAME ...]   all of them, or those whose names begin so (Shop, Shop.SoldOut)
          --list                 only names them
          --sample               the approved ones, compared with how they looked; of other classes the first
          --approve [NAME ...]   from now on they have to look as they do now (those approved before, or these)
          --size 600x1300        the screen in pixels
          --after 1000           ms from the start to the picture
          --strip 8 --every 50   a row of 8 pictures, 50 ms apart, from the start on (or from --after)
        """;

    public string? Folder { get; private set; }
    public List<string> Names { get; } = [];
    public bool IsList { get; private set; }
    public bool IsSample { get; private set; }
    public bool IsApproval { get; private set; }
    public (int Width, int Height) Size { get; private set; } = (600, 1300);
    public int? After { get; private set; }
    public int Strip { get; private set; }
    public int Every { get; private set; } = 50;

    /// <summary>
    /// Without names everything is included. The added dot makes "shop" match Shop.SoldOut but not
    /// ShopWindow.Open.
    /// </summary>
    public bool Includes(Exhibit exhibit) => Names.Count == 0 || Names.Exists(n =>
        exhibit.Name.Equals(n, StringComparison.OrdinalIgnoreCase) || exhibit.Name.StartsWith(n + ".", StringComparison.OrdinalIgnoreCase));

    public static Wish? From(string[] args)
    {
        var wish = new Wish();
        try
        {
            for (int i = 0; i < args.Length; i++)
            {
                switch (args[i])
                {
                    case "--list": wish.IsList = true; break;
                    case "--sample": wish.IsSample = true; break;
                    case "--approve": wish.IsApproval = true; break;
                    // An option with a value moves the index on, so the loop doesn't read the
                    // value as a name. If the value is missing, the index runs past the end and
                    // the catch below answers null.
                    case "--out": wish.Folder = args[++i]; break;
                    case "--size": wish.Size = SizeFrom(args[++i]); break;
                    case "--after": wish.After = Number(args[++i], 0); break;
                    case "--strip": wish.Strip = Number(args[++i], 1); break;
                    case "--every": wish.Every = Number(args[++i], 1); break;
                    // Has to stand after the known options and before the names, or a mistyped
                    // option would be taken for a name.
                    case var option when option.StartsWith('-'): return null;
                    case var name: wish.Names.Add(name); break;
                }
            }
        }
        catch (Exception e) when (e is FormatException or OverflowException or IndexOutOfRangeException)
        {
            return null;
        }
        // One of --list, --approve and --out is required; --sample or a size alone gives null.
        return wish.IsList || wish.IsApproval || wish.Folder is not null ? wish : null;
    }

    private static (int, int) SizeFrom(string text)
    {
        var sides = text.Split('x');
        return sides.Length == 2 ? (Number(sides[0], 1), Number(sides[1], 1)) : throw new FormatException();
    }

    private static int Number(string text, int least)
    {
        // Parse throws on text that is no number or too large for an int. A number below the
        // least, such as --strip 0, ends in the same null.
        int number = int.Parse(text, CultureInfo.InvariantCulture);
        return number >= least ? number : throw new FormatException();
    }
}
