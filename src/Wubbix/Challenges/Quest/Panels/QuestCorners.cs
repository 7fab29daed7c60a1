/*
 * Builds the four small controls around the edges of the cooking screen and hands their taps to
 * QuestManager. It decides nothing itself: the manager's side sets through the properties which
 * music button is seen, where it stands and whether it can be used. The nodes are not joined here
 * but placed one by one by QuestPanel, which needs some of them at different depths.
 */
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>What is always at hand while a recipe is cooked: the way out, the music, a hint and another look at the target.</summary>
internal sealed class QuestCorners
{
    /// <summary>
    /// From the upper corners of the screen to the middle of a round button.
    /// </summary>
    private const float Down = 66, Aside = 52;

    private static readonly TextStyle Caption = TextStyle.OnJelly with { Size = 13, Weight = 130 };

    /// <summary>
    /// Lies on the node around both music faces, so opacity and usability hold for whichever is
    /// shown.
    /// </summary>
    private readonly Group music = new();
    private readonly Node musicOn = Face("MusicOnButton", PaperStyle.RoundButton, 1), musicOff = Face("MusicOffButton", PaperStyle.RoundQuiet, .45f);

    public QuestCorners(QuestManager quest)
    {
        // Each face shows the present state and its tap asks for the opposite: the one seen while
        // music plays turns it off.
        musicOn.Add(new Button(() => quest.ToggleMusic(musicOn: false)) { FeelsEveryTap = true });
        musicOff.Add(new Button(() => quest.ToggleMusic(musicOn: true)) { FeelsEveryTap = true });
        Music = new("QuestMusicPanel", Rect.At(new(0, 1), 56, 56).PivotAt(.5f, .5f).Shift(Aside, -Down)) { music, musicOn, musicOff };
        Close = new("QuestCloseButton", Rect.At(new(1, 1), 56, 56).PivotAt(.5f, .5f).Shift(-Aside, -Down))
        {
            new Paper(PaperStyle.RoundQuiet), new Button(quest.Leave), new ButtonSound("PopupClose"), new AndroidBackHandler(),
            new Node("Sign", Rect.Centre(40, 40).Shift(0, 2)) { new Image("signs/close") { Style = PictureStyle.Plain } },
        };
        Hint = new("QuestHintButtonPanel", Rect.At(new(0, 1), 104, 124).PivotAt(.5f, .5f).Shift(68, -234))
        {
            HintGroup, new Button(quest.HintButtonTap), new ButtonSound(),
            new Node("Bulb", Rect.Top(92, 92)) { new Image("icons/hint") },
            new Node("Film", Rect.At(new(1, 1), 42, 42).PivotAt(.5f, .5f).Shift(-18, -16)) { new Image("marks/play-video") },
            new Node("Text", Rect.Bottom(110, 22)) { new Label("Hint", Caption) },
        };
        Hint.Find("Bulb")!.Angle = 8;
        TipJar = new();
        // QuestPanel finds this node by its name to build the snapshot, so the name can't be
        // changed here alone.
        var jar = new Node("TipButtonSlime", Rect.Centre(0, 0).Shift(0, 12)) { TipJar };
        // Shrinks the jar to 46 percent through its parent, leaving the jar's own scale alone.
        jar.Scale = .46f;
        Tip = new Node("QuestTipButtonPanel", Rect.At(new(1, 1), 116, 134).PivotAt(.5f, .5f).Shift(-68, -234))
        {
            new Button(quest.ShowTip), new ButtonSound(), jar,
            new Node("Text", Rect.Bottom(120, 22)) { new Label("Look again", Caption) },
        }.Hidden();
    }

    public Node Music { get; }
    public Node Close { get; }
    public Node Hint { get; }
    public Group HintGroup { get; } = new();
    public Node Tip { get; }
    public CanisterHolder TipJar { get; }

    public float MusicOpacity { get => music.Opacity; set => music.Opacity = value; }
    public bool MusicUsable { set => music.Interactable = music.BlocksTouches = value; }
    /// <summary>Beside the way out, where the credits take the left corner.</summary>
    public bool IsMusicAside
    {
        set
        {
            // Anchor and position must change together, as the position counts from the anchor.
            // Aside, the middle is 52 + 68 = 120 left of the right edge; with the close button at
            // 52 and both 56 wide, 12 remain between them.
            var rect = Music.Rect!;
            rect.AnchorMin = rect.AnchorMax = new(value ? 1 : 0, 1);
            rect.Position = new(value ? -Aside - 68 : Aside, -Down);
        }
    }

    /// <summary>
    /// Sets both faces at once, so that exactly one is active.
    /// </summary>
    public bool IsMusicOn { set => (musicOn.Active, musicOff.Active) = (value, !value); }

    /// <summary>
    /// The opacity group sits on the sign, so a quiet face fades only its note and not the paper.
    /// </summary>
    private static Node Face(string name, PaperStyle paper, float opacity) => new(name, Rect.Fill())
    {
        new Paper(paper), new ButtonSound(),
        new Node("Sign", Rect.Centre(40, 40).Shift(0, 2)) { new Group { Opacity = opacity }, new Image("signs/note") { Style = PictureStyle.Plain } },
    };
}
