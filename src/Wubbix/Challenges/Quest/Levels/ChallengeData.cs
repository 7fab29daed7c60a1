namespace Wubbix.Challenges;

/// <summary>
/// One level of the recipe quest: what it offers, step by step, and what the slime really consists of.
/// The player's own answers and their marks are kept in the same form.
/// </summary>
public sealed partial class ChallengeData
{
    /// <summary>A decoration or colour that stands for nothing.</summary>
    public const string NONE = CreateElement.NONE;

    public string LevelName { get; set; } = "";

    /// <summary>The player's slime for this level has it, too, so that there is only one.</summary>
    public string Uuid { get; set; } = "";

    public List<string> ProtoOptions { get; set; } = [];
    public string ProtoAnswer { get; set; } = "";
    public List<string> ProtoColorOptions { get; set; } = [];

    /// <summary>"None" keeps the body's own colour.</summary>
    public string ProtoColorAnswer { get; set; } = "";

    public List<string> DecoOptions { get; set; } = [];
    public string DecoAnswer { get; set; } = "";
    public List<string> DecoColorOptions { get; set; } = [];
    public string DecoColorAnswer { get; set; } = "";

    public List<string> DecoOptions2 { get; set; } = [];
    public string DecoAnswer2 { get; set; } = "";
    public List<string> DecoColorOptions2 { get; set; } = [];
    public string DecoColorAnswer2 { get; set; } = "";

    /// <summary>The jar in which the slime is shown.</summary>
    public string CanisterID { get; set; } = "";

    public ChallengeData() { }

    /// <summary>A level as it is played: the lower the difficulty, the fewer wrong answers it offers.</summary>
    public ChallengeData(ChallengeData source)
    {
        (LevelName, Uuid, CanisterID) = (source.LevelName, source.Uuid, source.CanisterID);
        (ProtoAnswer, ProtoColorAnswer) = (source.ProtoAnswer, source.ProtoColorAnswer);
        (DecoAnswer, DecoColorAnswer) = (source.DecoAnswer, source.DecoColorAnswer);
        (DecoAnswer2, DecoColorAnswer2) = (source.DecoAnswer2, source.DecoColorAnswer2);
        int difficulty = FirebaseHelper.GetInt("QuestDifficulty", 100);
        ProtoOptions = Thin(source.ProtoOptions, ProtoAnswer, difficulty);
        ProtoColorOptions = Thin(source.ProtoColorOptions, ProtoColorAnswer, difficulty);
        DecoOptions = Thin(source.DecoOptions, DecoAnswer, difficulty);
        DecoColorOptions = Thin(source.DecoColorOptions, DecoColorAnswer, difficulty);
        DecoOptions2 = Thin(source.DecoOptions2, DecoAnswer2, difficulty);
        DecoColorOptions2 = Thin(source.DecoColorOptions2, DecoColorAnswer2, difficulty);
    }

    // Without options there is nothing to choose in a step.
    public bool HasProtoOptions => ProtoOptions.Count > 0;
    public bool HasProtoColorOptions => ProtoColorOptions.Count > 0;
    public bool HasDecoOptions => DecoOptions.Count > 0;
    public bool HasDecoColorOptions => DecoColorOptions.Count > 0;
    public bool HasDecoOptions2 => DecoOptions2.Count > 0;
    public bool HasDecoColorOptions2 => DecoColorOptions2.Count > 0;

    /// <summary>What is in the slime, in one line, for whoever writes levels.</summary>
    public string AnswerString()
    {
        (bool Counts, CreateElement.ElemType Kind, string Answer)[] parts =
        [
            (HasProtoOptions, CreateElement.ElemType.proto, ProtoAnswer), (HasProtoColorOptions, CreateElement.ElemType.color, ProtoColorAnswer),
            (HasDecoOptions, CreateElement.ElemType.deco, DecoAnswer), (HasDecoColorOptions, CreateElement.ElemType.decocolor, DecoColorAnswer),
            (HasDecoOptions2, CreateElement.ElemType.deco, DecoAnswer2), (HasDecoColorOptions2, CreateElement.ElemType.decocolor, DecoColorAnswer2),
        ];
        return $"[{LevelName}]    " + string.Join("  /  ", parts.Where(static part => part.Counts).Select(static part => LabelOf(part.Kind, part.Answer)));
    }

    private static string LabelOf(CreateElement.ElemType kind, string answer) =>
        CreateData.Instance.GetElement(kind, answer) is { ButtonLabel.Length: > 0 } element ? element.ButtonLabel.ReplaceLineEndings(" ") : answer;

    /// <summary>The right answer first, then as many others as the difficulty allows, but at least one.</summary>
    internal static List<string> Thin(List<string> options, string answer, int difficulty)
    {
        string[] different = [.. options.Distinct()];
        int limit = difficulty * different.Length / 100;
        return [.. different.Where(option => option == answer).Concat(different.Where(option => option != answer)).Take(limit < 3 ? 2 : limit)];
    }
}
