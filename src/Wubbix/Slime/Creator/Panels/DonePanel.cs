/*
 * Presents the finished slime in its jar, among beams and paper bits, with the reward and a button
 * that tells the creator to keep it. The panel is built hidden, and the jar is filled from outside
 * through Jar. Enabling it starts the paper bits after .3 seconds, so they play anew each time it
 * is shown.
 */
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>The new slime in its jar. The lid pops off for joy.</summary>
internal sealed class DonePanel : Component
{
    private readonly JarCarrier carrier = new("CreateDoneCanisterHolder", "joy", default, rises: false);
    private readonly Particles bits = new("celebration");
    private readonly Label coinsText = new(new TextStyle(34) { Color = Palette.Marigold, Outline = Palette.Ink, OutlineWidth = 85, Weight = 165 });

    public DonePanel(SlimeCreator creator)
    {
        CoinDisplay = new Node("CoinDisplay", Rect.OnBoard(300, 1070, 200, 60)) { new Node("CoinsText", Rect.Fill(60, 0, 0, 0)) { coinsText }, new Node("Credit", Rect.Left(56, 56)) { new Image("marks/credit") } };
        DoneInterface = new("DoneInterface", Rect.Fill()) { CoinDisplay, PaperButton.Primary("DoneButton", Rect.OnBoard(300, 1186, 290, 92), "Keep it!", creator.OnCreateDone) };
        _ = new Node("CreateDonePanel", Rect.Fill())
        {
            this, new TouchArea(),
            new Node("Rays", Rect.OnBoard(300, 440, 0, 0)) { new Beams(new SKColor(0xBFFFF3D0)) },
            carrier.Node,
            new Node("PaperBits", Rect.OnBoard(300, 560, 0, 0)) { bits },
            DoneInterface,
        }.Hidden();
    }

    public CanisterHolder Jar => carrier.Holder;
    /// <summary>
    /// Holds the reward and the button but not the jar, so they can be shown or hidden while the
    /// jar stays in view.
    /// </summary>
    public Node DoneInterface { get; }

    /// <summary>What the player will get for keeping the slime.</summary>
    public Node CoinDisplay { get; }

    /// <summary>
    /// Reads the amount at the moment of the call. The constructor sets no text, so call this
    /// before the coins are seen.
    /// </summary>
    public void ShowAward() => coinsText.Text = "+" + Economics.Instance.CreditsCreate;

    /// <summary>When the lid is off.</summary>
    protected override void OnEnable() => Wubbix.Util.GameUtils.DelayedActionInvoke(this, bits.Play, .3f);
}
