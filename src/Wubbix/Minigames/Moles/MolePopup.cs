/*
 * Gives the mole popups their common panel, ribbon, peeping moles and refill line, and runs the
 * offer of a video for more hits. A subclass calls Build with its own pieces before the popup is
 * shown, since OnEnable animates the panel and those pieces. AskForHits raises IsAsking and starts
 * the video flow after a delay; Fill, Stop or Refuse ends it and lowers the flag again.
 */
namespace Wubbix.Minigames;

/// <summary>A sheet pinned to the pet's belly, with moles that look over it.</summary>
public abstract class MolePopup : Panel
{
    private const float Top = 590, Height = 436, Width = 480;

    private static readonly TextStyle Small = new(17) { Weight = 130 };

    private Node panel = null!;
    private Node[] pieces = [];

    /// <summary>A video for more hits is on its way.</summary>
    protected bool IsAsking { get; private set; }

    protected static HitTheMoleManager Manager => (HitTheMoleManager)AppManager.CurrentGame!;

    /// <summary>
    /// Counts down from Top: a button at 434 has its middle at 590 + 434 = 1024 on the board.
    /// </summary>
    protected static Rect At(float x, float down, float width, float height) => Rect.OnBoard(x, Top + down, width, height);

    protected static string MoreHits => $"+{HitTheMoleManager.GetMaxAvailableHits()} HITS";

    protected Node Build(string name, string title, string leftMole, string rightMole, params Node[] pieces)
    {
        this.pieces = pieces;
        panel = new("Panel", At(300, 224, Width, Height)) { new Paper(PaperStyle.Panel) };
        // The peeping moles come before the panel, so that it covers their lower parts.
        var node = new Node(name, Rect.Fill())
        {
            this, new ReadFirst(),
            Peeper(leftMole, 112, 12), Peeper(rightMole, 488, -12), panel,
            new Node("Ribbon", At(300, 0, 350, 74)) { new Paper(PaperStyle.Ribbon), new Node("Title", Rect.Fill(12, 0, 12, 8)) { new Label(title, TextStyle.Ribbon with { SmallestSize = 18 }) } },
        };
        foreach (var piece in pieces) node.Add(piece);
        return node.Hidden();
    }

    /// <summary>What something is, and how much of it.</summary>
    protected static Node Line(string name, float down, string picture, string text, Label value) => new(name, At(300, down, 400, 44))
    {
        new Node("Picture", Rect.Left(42, 42)) { new Image(picture) },
        new Node("Text", Rect.Fill(54, 0, 120, 0)) { new Label(text, Small with { Align = TextAlign.Left }) },
        new Node("Value", Rect.Right(120, 44)) { value },
    };

    /// <summary>Counts down to the next refill.</summary>
    protected static Node RefillLine(float down)
    {
        var time = new Label("", new TextStyle(18) { Weight = 145, Steady = true });
        var line = Line("Refill", down, "minigames/moles/hammer", "All hits back in", time);
        // Hands over a function, not a value, so that the time left can be read anew after a
        // refill.
        line.Add(new Countdown(time, static () => MoleHammer.Instance.UntilRefill));
        return line;
    }

    protected override void OnEnable()
    {
        // Clears a request left from an earlier showing, which would make AskForHits return at
        // once.
        Stop();
        Motions.Open(panel, pieces);
    }

    /// <summary>Offers a video for more hits; a second press changes nothing while it is on its way.</summary>
    protected void AskForHits(Action onHits)
    {
        if (IsAsking) return;
        // Raised before the delay of .7 seconds, so that a press within that time is already
        // turned away.
        IsAsking = true;
        GameUtils.DelayedActionInvoke(this, () => FlowManager.SimpleRVShow(Ads.AdFlow.MoleRV, () => Fill(onHits), Stop, Refuse), .7f);
    }

    private void Fill(Action onHits)
    {
        Stop();
        // Counts the video but leaves the refill hour running. The sum is capped at MaxHits: with
        // 3 left and a maximum of 20, adding 20 gives 20. The hits are stored before onHits goes
        // on with the game.
        MoleHammer.Instance.AddHits(HitTheMoleManager.GetMaxAvailableHits(), watchedRV: true);
        Hide();
        onHits();
    }

    private void Refuse()
    {
        Stop();
        AppManager.ShowNoRVMessage();
    }

    private void Stop() => IsAsking = false;

    private static Node Peeper(string picture, float x, float degrees)
    {
        var mole = new Node("Peeper", At(x, -18, 122, 196)) { new Image("minigames/moles/" + picture) };
        mole.Angle = degrees;
        return mole;
    }
}
