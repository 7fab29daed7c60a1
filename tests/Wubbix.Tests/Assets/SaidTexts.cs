/*
 * Reads the source files and JSON data as plain text and gathers by regular expression what they
 * say between quotes. The constructor sorts the texts into whole names, beginnings and endings,
 * and keeps the words and frames from which names of settings are put together. The queries then
 * only look things up in these sets, apart from Sounds, which searches the files anew whenever it
 * is enumerated. Nothing is compiled or run, so a name counts as said even where the code around
 * it is never reached.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Wubbix.Tests.Assets;

/// <summary>What the game's code and data say between quotes: the names by which pictures, sounds and music are asked for.</summary>
internal sealed partial class SaidTexts
{
    private readonly string[] code, data;
    private readonly HashSet<string> whole = [];
    /// <summary>
    /// Parts of names that are put together while the game runs; HasPicture tries them against the
    /// start and end of a picture's name.
    /// </summary>
    private readonly List<string> beginnings = [], endings = [];
    private readonly HashSet<string> wordsOfCode, saidByCode;
    private readonly HashSet<(string Start, string End)> framesOfCode;

    public SaidTexts()
    {
        // Both arrays must be filled first, since everything below searches them.
        code = Read("src", "*.cs");
        data = Read("assets/data", "*.json");
        foreach (Match text in code.Concat(data).SelectMany(file => Quoted().Matches(file)))
            Take(text.Groups["text"].Value, isTemplate: text.Groups["hole"].Success);
        // Settings are looked up in the code alone: a key that merely stands in the data would
        // otherwise vouch for itself.
        wordsOfCode = [.. InCode(Word()).Select(static match => match.Value)];
        saidByCode = [.. InCode(QuotedWord()).Select(static match => match.Groups["word"].Value)];
        framesOfCode = [.. InCode(Frame()).Select(static match => (match.Groups["start"].Value, match.Groups["end"].Value))];
    }

    public static string Root { get; } = FindRoot();

    /// <summary>
    /// Names that are put together don't appear here, as just their beginnings are known.
    /// </summary>
    public IEnumerable<string> Pictures => whole.Where(text => PictureName().IsMatch(text));

    /// <summary>A word alone can mean anything, so sounds count only where something plays them.</summary>
    public IEnumerable<string> Sounds =>
        code.SelectMany(file => SoundInCode().Matches(file)).Concat(data.SelectMany(file => SoundInData().Matches(file)))
            .SelectMany(match => match.Groups["name"].Captures).Select(name => name.Value).Distinct();

    public bool Has(string text) => whole.Contains(text);

    /// <summary>A picture's name may be put together: "signs/" or $"rooms/mud-{number}" with another said text or a number, or a picture and "-lid".</summary>
    public bool HasPicture(string name) =>
        Has(name) || Has($"art/{name}.svg") || IsInListedFolder(name)
        || beginnings.Any(start => name.StartsWith(start, StringComparison.Ordinal) && IsFilling(name[start.Length..]))
        || endings.Any(end => name.EndsWith(end, StringComparison.Ordinal) && HasPicture(name[..^end.Length]));

    /// <summary>The code asks for remote values by name, or puts the name together: action + "MinLevel", $"Ad{flow}PerDay".</summary>
    public bool HasSetting(string key) => saidByCode.Contains(key) || framesOfCode.Any(frame =>
        key.Length > frame.Start.Length + frame.End.Length && key.StartsWith(frame.Start, StringComparison.Ordinal) && key.EndsWith(frame.End, StringComparison.Ordinal)
        && wordsOfCode.Contains(key[frame.Start.Length..^frame.End.Length]));

    /// <summary>The game shows whatever lies in some folders.</summary>
    private bool IsInListedFolder(string name) => name.Contains('/') && (Has($"art/{name[..name.LastIndexOf('/')]}") || IsInListedFolder(name[..name.LastIndexOf('/')]));

    /// <summary>
    /// A number fills any gap, so rooms/mud-7 passes once "rooms/mud-" is a beginning, whether or
    /// not the code ever gets to 7.
    /// </summary>
    private bool IsFilling(string text) => Has(text) || int.TryParse(text, out _);

    private void Take(string text, bool isTemplate)
    {
        if (isTemplate) beginnings.Add(text);
        else whole.Add(text);
        // A text such as "signs/" is kept twice, as a whole and as a beginning. A lone "-" is no
        // ending.
        if (text.EndsWith('/')) beginnings.Add(text);
        if (text.StartsWith('-') && text.Length > 1) endings.Add(text);
    }

    private IEnumerable<Match> InCode(Regex text) => code.SelectMany(file => text.Matches(file));

    /// <summary>
    /// Build output is skipped, because generated copies would say names that the sources no longer
    /// say.
    /// </summary>
    private static string[] Read(string folder, string files) =>
        [.. Directory.EnumerateFiles(Path.Combine(Root, folder), files, SearchOption.AllDirectories).Where(file => !Built().IsMatch(file)).Select(File.ReadAllText)];

    /// <summary>
    /// The compiler fills in the path of this source file, and three folders up from its own folder
    /// is the root. The tests therefore need the sources where they were compiled.
    /// </summary>
    private static string FindRoot([CallerFilePath] string thisFile = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(thisFile)!, "../../.."));

    /// <summary>
    /// The first form takes an interpolated text up to its first hole, the second a whole quoted
    /// text with its escapes.
    /// </summary>
    [GeneratedRegex("""\$"(?<text>[^"{\\]+)(?<hole>\{)|"(?<text>(?:[^"\\\n]|\\.)*)"(?!")""")]
    private static partial Regex Quoted();

    /// <summary>
    /// At least one slash is needed, and media types are kept out: signs/stop passes, while heart
    /// and image/png don't.
    /// </summary>
    [GeneratedRegex("^(?!(image|video|text|cache)/)[a-z][a-z0-9-]*(/[a-z0-9-]+)+$")]
    private static partial Regex PictureName();

    /// <summary>
    /// Both sides of a choice are captured under one group name: Sound(isBig ? "boom" : "pop")
    /// gives boom and pop. That is why Sounds reads Captures and not just the group's value.
    /// </summary>
    [GeneratedRegex("""(?:AudioManager\.Instance\??\.Play\w*\(|Sound\(|(?:Sound|Sfx) = |Source\(|PlayAudioFromManager\), [^"]*)(?:[^";()]*\? )?(?:[^";()]*)"(?<name>[\w-]+)"(?: : "(?<name>[\w-]+)")?""")]
    private static partial Regex SoundInCode();

    [GeneratedRegex("\"(?:audio|clipName|play|soundName)\": \"(?<name>[^\"]+)\"")]
    private static partial Regex SoundInData();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    [GeneratedRegex("\"(?<word>\\w+)\"")]
    private static partial Regex QuotedWord();

    /// <summary>
    /// + "MinLevel" gives an empty start and the end MinLevel; $"Ad{flow}PerDay" gives Ad and
    /// PerDay. AdRhythmPerDay is then known if Rhythm is a word somewhere in the code.
    /// </summary>
    [GeneratedRegex("""(?:\+ "|\$"(?<start>\w*)\{\w+\})(?<end>\w+)"(?!")""")]
    private static partial Regex Frame();

    [GeneratedRegex(@"[\\/](bin|obj)[\\/]")]
    private static partial Regex Built();
}
