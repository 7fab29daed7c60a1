/*
 * Shows how far the wrapping has come, as a line with three round stations on it. The constructor
 * builds a paper, an icon and a hidden tick for each station and keeps them in arrays that share
 * one index. Show derives every look from a single number, so it can also go back a step.
 */
namespace Wubbix.Gallery;

/// <summary>The way from the empty box to the wrapped gift, as three stations.</summary>
internal sealed class GiftSteps
{
    private const float Large = 80, Small = 58, Apart = 114;

    private static readonly string[] Icons = ["prizes/gift", "accessories/bow", "icons/share"];
    private static readonly PaperStyle ToCome = PaperStyle.Round(Palette.Cream, Palette.Sand), Done = PaperStyle.Round(Palette.Leaf, Palette.DeepLeaf);
    private static readonly PaperStyle Path = new(static sheet => sheet.Line($"M{-Apart} 0H{Apart}", Palette.Paper, 9));
    private static readonly PaperStyle Tick = new(static sheet => sheet.Line("M-12 -5L-3 5L13 -12", Palette.Paper, 8));

    private readonly Paper[] faces = new Paper[Icons.Length];
    private readonly Node[] stations = new Node[Icons.Length], icons = new Node[Icons.Length], ticks = new Node[Icons.Length];

    public GiftSteps(Rect rect)
    {
        Node = new("Steps", rect) { new Node("Path", Rect.Centre(2 * Apart, 10)) { new Paper(Path) } };
        for (int i = 0; i < Icons.Length; i++)
        {
            icons[i] = new("Icon", Rect.Fill(7, 5, 7, 9)) { new Image(Icons[i]) };
            ticks[i] = new Node("Tick", Rect.Fill()) { new Paper(Tick) }.Hidden();
            // Centres lie at -114, 0 and 114, the ends and the middle of the path; i - 1 centres
            // the row for three icons only.
            Node.Add(stations[i] = new Node("Step", Rect.Centre(Large, Large).Shift((i - 1) * Apart, 0)) { (faces[i] = new Paper(ToCome)), icons[i], ticks[i] });
        }
    }

    public Node Node { get; }

    /// <summary>
    /// Takes 0 to 2, as the number is also an index. Show(1) ticks station 0, enlarges station 1 to
    /// 80 and leaves station 2 plain at 58.
    /// </summary>
    public void Show(int now)
    {
        for (int i = 0; i < stations.Length; i++)
        {
            bool isDone = i < now;
            faces[i].Style = isDone ? Done : ToCome;
            (icons[i].Active, ticks[i].Active) = (!isDone, isDone);
            stations[i].Rect!.SizeDelta = i == now ? new(Large, Large) : new(Small, Small);
        }
        stations[now].Play(Motions.Hop);
    }
}
