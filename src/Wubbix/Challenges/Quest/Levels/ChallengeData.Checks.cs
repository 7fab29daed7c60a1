/*
 * Checks a level's option lists against the creator's catalogue, and its answers against their own
 * lists. Verify sums the results for body, body color and both decorations with their colors.
 * CheckOptions and CheckAnswer do the comparing, and CheckDeco joins them for a decoration. Report
 * logs one problem under the level's name.
 */
namespace Wubbix.Challenges;

/// <summary>Finds levels that can't be won.</summary>
public sealed partial class ChallengeData
{
    private const string LETTERS = "__deco_letters";

    /// <returns>How many errors were logged.</returns>
    public int Verify()
    {
        var catalogue = CreateData.Instance;
        int errors = CheckOptions(ProtoOptions, catalogue.AllProtos.ContainsKey, "proto") + CheckAnswer(ProtoOptions, ProtoAnswer, "proto")
            + CheckOptions(ProtoColorOptions, catalogue.AllProtoColors.ContainsKey, "proto color") + CheckAnswer(ProtoColorOptions, ProtoColorAnswer, "proto color")
            + CheckDeco(DecoOptions, DecoAnswer, HasDecoColorOptions, "Deco", "")
            + CheckOptions(DecoColorOptions, catalogue.AllDecoColors.ContainsKey, "deco color") + CheckAnswer(DecoColorOptions, DecoColorAnswer, "deco color")
            + CheckDeco(DecoOptions2, DecoAnswer2, HasDecoColorOptions2, "Deco2", " (Deco2)");
        // With [a, b] as first options, a second answer of a is reported, but only if the second
        // decoration has options at all.
        if (HasDecoOptions2 && DecoOptions.Contains(DecoAnswer2)) errors += Report($"answer for Deco2 {DecoAnswer2} cannot be in the options of Deco1");
        return errors + CheckOptions(DecoColorOptions2, catalogue.AllDecoColors.ContainsKey, "deco color", " (Deco2)")
            + CheckAnswer(DecoColorOptions2, DecoColorAnswer2, "deco color (Deco2)");
    }

    private int CheckDeco(List<string> options, string answer, bool hasColors, string title, string place)
    {
        var decos = CreateData.Instance.AllDecos;
        // The letters decoration counts as invalid here even though the catalogue may know it.
        int errors = CheckOptions(options, name => decos.ContainsKey(name) && name != LETTERS, "deco", place) + CheckAnswer(options, answer, "deco" + place);
        if (hasColors && options.Contains(answer) && decos.TryGetValue(answer, out var deco) && deco.ChildSingleColor)
            Report($"{title} {answer} cannot have deco colors (marked as single color).");
        return errors;
    }

    /// <summary>
    /// An option listed twice and unknown counts twice; an empty list gives 0.
    /// </summary>
    private int CheckOptions(List<string> options, Func<string, bool> isKnown, string kind, string place = "") =>
        options.Where(option => !isKnown(option)).Sum(option => Report($"{option} is invalid {kind}{place}"));

    /// <summary>
    /// An empty list means the step is left out, so whatever answer stands there passes.
    /// </summary>
    private int CheckAnswer(List<string> options, string answer, string kind) =>
        options.Count == 0 || options.Contains(answer) ? 0 : Report($"answer {kind} {answer} is not in options");

    private int Report(string error)
    {
        Log.Error($"Error in Level <{LevelName}> : {error}");
        // Always 1, so that callers can add reports up.
        return 1;
    }
}
