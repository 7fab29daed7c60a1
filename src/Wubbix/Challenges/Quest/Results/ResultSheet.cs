/*
 * Builds the card and the figures that both result panels share, and changes them as a result
 * unfolds. A panel adds Behind before Sheet, calls Reset, and then goes through Analyse to get one
 * chip for each part that counts. Announce comes when the verdict may be seen, and SendGems at the
 * very end. The sheet keeps no outcome of its own, so each of these calls must be given the
 * matching one.
 */
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>What both result panels look like: stars, both jars, a mark for every part; behind the sheet wait the host and the pet.</summary>
internal sealed class ResultSheet
{
    /// <summary>
    /// Top is the height of the ribbon's middle on the board, and At adds to it. The panel, 592
    /// high with its middle 296 further down, therefore begins right behind the middle of the
    /// ribbon.
    /// </summary>
    private const float Top = 520, ChipDistance = 89.2f, JarScale = .82f;

    /// <summary>
    /// The order sets both the place in the row and the turn in the reveal. One Answer function
    /// reads the mark from the results as well as the choice from the player's answers, since both
    /// are ChallengeData.
    /// </summary>
    private static readonly (string Name, Func<ChallengeData, string> Answer, CreateElement.ElemType Kind)[] Parts =
    [
        ("ProtoResult", static data => data.ProtoAnswer, CreateElement.ElemType.proto),
        ("ProtoColorResult", static data => data.ProtoColorAnswer, CreateElement.ElemType.color),
        ("DecoResult", static data => data.DecoAnswer, CreateElement.ElemType.deco),
        ("DecoColorResult", static data => data.DecoColorAnswer, CreateElement.ElemType.decocolor),
        ("DecoResult2", static data => data.DecoAnswer2, CreateElement.ElemType.deco),
        ("DecoColorResult2", static data => data.DecoColorAnswer2, CreateElement.ElemType.decocolor),
    ];

    private readonly Label title = new(TextStyle.Ribbon with { SmallestSize = 18 }), prize = new(TextStyle.Number with { Size = 24, Align = TextAlign.Left });
    private readonly Node ribbon, wonHeart;
    private readonly Cook pet = new("Pet", At(432, -112, 480, 470), .6f) { HasHat = false, Work = new(-.4f, .8f) };

    private readonly ResultChip[] chips = [.. Parts.Select(static part => new ResultChip(part.Name))];
    /// <summary>
    /// A Row wants the gap and not the distance, so the chip's width of 72 is taken off, which
    /// leaves 17.2. Six chips need 5 × 89.2 + 72 = 518 of the 560 there are.
    /// </summary>
    private readonly Node chipRow = new("Parts", At(300, 460, 560, 80)) { new Row(ChipDistance - 72) { Align = new(.5f, .5f) } };

    public ResultSheet()
    {
        ribbon = new("Ribbon", At(300, 0, 350, 74)) { new Paper(PaperStyle.Ribbon), new Node("Title", Rect.Fill(12, 0, 12, 8)) { title } };
        foreach (var chip in chips) chipRow.Add(chip.Node);
        wonHeart = new Node("Heart", Rect.Fill()) { new Image("marks/heart") }.Hidden();
        Canisters = new("Canisters", At(300, 282, 552, 260))
        {
            JarPlace("LevelSlime", LevelSlime, -130, "Target"), JarPlace("UserSlime", UserSlime, 130, "Yours"),
            new Node("HeartPlace", Rect.Centre(58, 58).Shift(0, -8)) { new Image("marks/heart-empty"), wonHeart },
        };
        Prize = new Node("Prize", At(300, 540, 200, 50))
        {
            new Node("Credit", Rect.Left(50, 50).Shift(36, 0)) { new Image("marks/credit") }, new Node("Sum", Rect.Fill(92, 0, 0, 0)) { prize },
        }.Hidden();
        // Lying below Success, the particles are found and played by the Lineup when it reveals
        // that host.
        Success.Insert(0, new Node("PaperBits", Rect.Centre(0, 0).Shift(60, -40)) { new Particles("celebration") });
        Behind = new("Behind", Rect.Fill()) { HostPlace(Success), HostPlace(Mild), HostPlace(Fail), pet.Node };
        // Canisters and Prize must have been assigned before this, as they are added here. Stars,
        // the jars and the hosts have initialisers, which run before the constructor's body.
        Sheet = new("Sheet", Rect.Fill())
        {
            new Node("Panel", At(300, 296, 552, 592)) { new TouchArea(), new Paper(PaperStyle.Panel) }, ribbon, Stars, Canisters, chipRow, Prize,
        };
    }

    /// <summary>The host and the pet, who stand behind the paper.</summary>
    public Node Behind { get; }
    public Node Sheet { get; }
    public Node Stars { get; } = ResultStars.Build();
    public Node Canisters { get; }
    public Node Prize { get; }
    public CanisterHolder LevelSlime { get; } = new();
    public CanisterHolder UserSlime { get; } = new();
    public Node Success { get; } = HostFigure.BuildJoyful("Zo-ZoSuccess", Rect.Centre(0, 0));
    public Node Mild { get; } = HostFigure.BuildMild("Zo-ZoMild", Rect.Centre(0, 0));
    public Node Fail { get; } = HostFigure.BuildSad("Zo-ZoFail", Rect.Centre(0, 0));

    /// <summary>A place that is measured from the middle of the ribbon.</summary>
    public static Rect At(float x, float down, float width, float height) => Rect.OnBoard(x, Top + down, width, height);

    /// <summary>Everything as it is before anything is revealed.</summary>
    public void Reset(QuestOutcome outcome)
    {
        title.Text = "Let's see...";
        pet.Mood = "content";
        // Hides all three hosts, because the last result may have left any one of them standing.
        wonHeart.Active = Prize.Active = Success.Active = Mild.Active = Fail.Active = false;
        LevelSlime.Set(outcome.LevelIcon, "", outcome.LevelCanister);
        // The player's slime goes into the same kind of jar as the target, so the jars themselves
        // don't differ.
        UserSlime.Set(outcome.UserIcon, "", outcome.LevelCanister);
        Stars.Get<Animator>()!.Refresh();
        prize.Text = $"+{outcome.Credits}";
    }

    /// <summary>The marks of all parts that count, each on a chip that isn't seen yet.</summary>
    public IEnumerable<(Node Row, bool IsRight)> Analyse(QuestOutcome outcome)
    {
        // This is an iterator: nothing happens until the caller goes through it, and a caller who
        // stops early leaves the later chips as they were for the last result.
        for (int i = 0; i < Parts.Length; i++)
        {
            string result = Parts[i].Answer(outcome.Results);
            // A part that doesn't apply is switched off and gets no step, so an easy level shows
            // fewer chips.
            chips[i].Node.Active = result != QuestManager.NOT_APPLICABLE;
            if (!chips[i].Node.Active) continue;
            // Whatever isn't exactly "right" counts as wrong here.
            bool isRight = result == QuestManager.RIGHT;
            chips[i].Set(isRight, CreateData.Instance.GetElement(Parts[i].Kind, Parts[i].Answer(outcome.Answers)));
            yield return (chips[i].Node, isRight);
        }
    }

    /// <summary>Now everybody knows.</summary>
    public void Announce(QuestOutcome outcome)
    {
        (title.Text, pet.Mood) = outcome switch
        {
            { Stars: 3 } => ("Perfect!", "joy"),
            { IsSuccess: true } => ("You made it!", "joy"),
            { Stars: > 0 } => ("Nearly!", "eager"),
            _ => ("Try again!", "sad"),
        };
        // The first case that fits has set title and mood: three stars come before plain success,
        // and one or two stars without success give "Nearly!".
        ribbon.Play(Motions.Hop);
        // With no credits the sum stays hidden, so "+0" is never announced.
        Prize.Active = outcome.Credits > 0;
        if (Prize.Active) Prize.Play(Motions.SlapOn);
        if (outcome.Stars == 3) pet.Cheer();
        if (!outcome.IsSuccess) return;
        // The full heart lies over the empty one and appears only if the whole slime is right.
        wonHeart.Appear();
    }

    /// <summary>The sum flies with them; beside the one on the card it would read like twice as much.</summary>
    public void SendGems(Node from, int credits)
    {
        // Without a collector nothing flies, yet the sum on the card is hidden all the same.
        CoinCollector.Instance?.Fly(from, credits);
        Prize.Active = false;
    }

    private static Node HostPlace(Node host)
    {
        // Hosts wait switched off until the Lineup reveals the one that fits.
        host.Active = false;
        var place = new Node("HostPlace", At(170, -166, 0, 0)) { host };
        // The size is set on the place around the host, which leaves the host's own scale free for
        // its motions.
        place.Scale = 1.22f;
        return place;
    }

    private static Node JarPlace(string name, CanisterHolder holder, float x, string caption)
    {
        var jar = new Node(name, Rect.Centre(0, 0)) { holder };
        // Only the jar is made smaller. The caption is its neighbour and not its child, so the
        // writing keeps its size.
        jar.Scale = JarScale;
        return new(caption, Rect.Centre(0, 0).Shift(x, 0))
        {
            jar, new Node("Caption", Rect.Centre(200, 24).Shift(0, -110)) { new Label(caption, new TextStyle(16) { Weight = 140 }) },
        };
    }
}
