using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>A slime that travels as the address of a page, with all that its wrapping shows. Whatever is read may come from anybody.</summary>
/// <param name="Payload">The slime's file as <see cref="SlimeStorage.GetBase64CompressedSlimeData"/> writes it.</param>
public sealed record GiftLink(string Label, SKColor BoxColor, SKColor RibbonColor, string Payload)
{
    public const string MIN_APP_VERSION = "2.80";

    /// <summary>Letters. Far more than a slime with painted textures needs.</summary>
    private const int Longest = 12 << 20;

    private static readonly byte[] OldestStorage = [2, 1, 0];

    /// <summary>It ends with the last letter of the slime, whatever brackets, dots or invisible marks a friend's message has round it.</summary>
    private static readonly Regex Address = new("""(?i:https)://[^\s<>"]*&t=gift&[^\s<>"]*&d=[A-Za-z0-9_%-]+""", RegexOptions.NonBacktracking);

    private static bool HasLabel => FirebaseHelper.GetBool("ShareLabelEnabled", true);

    /// <summary>The link in a text that somebody has copied; empty without one.</summary>
    public static string Find(string text) => text.Length > Longest ? "" : Address.Match(text).Value;

    /// <exception cref="FormatException">It isn't a gift, or a damaged one.</exception>
    /// <exception cref="ArgumentException">It isn't a gift, or a damaged one.</exception>
    /// <exception cref="NewerGiftException">Only a newer game can open it.</exception>
    public static GiftLink Read(string url)
    {
        if (url.Length > Longest) throw new FormatException("The link is too long.");
        var query = GameUtils.GetUriQueryParams(url);
        CheckVersions(query);
        string label = HasLabel ? SlimeCreator.NormalizeLabelText(Part(query, "l")).Trim() : "";
        return new(label, ReadColor(query, "cb"), ReadColor(query, "cr"), Part(query, "d"));
    }

    public override string ToString()
    {
        string label = HasLabel ? Uri.EscapeDataString(Label) : "";
        return $"{AppManager.PageLink}?v={SlimeStorage.VerToStr(SlimeStorage.CurrentVersion, '.')}&imv={MIN_APP_VERSION}&t=gift&l={label}&cb={Hex(BoxColor)}&cr={Hex(RibbonColor)}&d={Uri.EscapeDataString(Payload)}";
    }

    private static void CheckVersions(IReadOnlyDictionary<string, string> query)
    {
        byte[] version = SlimeStorage.StrToVer(Part(query, "v"), '.');
        int number = SlimeStorage.VerToNum(version);
        if (number < SlimeStorage.VerToNum(OldestStorage)) throw new FormatException("Invalid version: " + SlimeStorage.VerToStr(version, '.'));
        if (number > SlimeStorage.VerToNum(SlimeStorage.CurrentVersion)) throw new NewerGiftException();
        if (query.TryGetValue("imv", out string? needed) && MajorMinor(needed) > MajorMinor(VersionManager.CURRENT_VERSION)) throw new NewerGiftException();
    }

    private static Version MajorMinor(string text)
    {
        string[] numbers = text.Split('.');
        return new(int.Parse(numbers[0], NumberStyles.None, CultureInfo.InvariantCulture), numbers.Length > 1 ? int.Parse(numbers[1], NumberStyles.None, CultureInfo.InvariantCulture) : 0);
    }

    private static string Part(IReadOnlyDictionary<string, string> query, string name) =>
        query.TryGetValue(name, out string? value) ? value : throw new FormatException($"The link has no \"{name}\".");

    private static SKColor ReadColor(IReadOnlyDictionary<string, string> query, string name)
    {
        string value = Part(query, name);
        // A box that can be seen through would show that it is empty.
        return value.All(char.IsAsciiHexDigit) && SKColor.TryParse(WithoutOpacity(value), out var color) ? color : throw new FormatException($"Unable to parse {name}: {value}");
    }

    /// <summary>RGBA and RRGGBBAA are written in another order than the drawing library reads.</summary>
    private static string WithoutOpacity(string value) => value.Length switch { 4 => value[..3], 8 => value[..6], _ => value };

    private static string Hex(SKColor color) => $"{color.Red:X2}{color.Green:X2}{color.Blue:X2}";
}
