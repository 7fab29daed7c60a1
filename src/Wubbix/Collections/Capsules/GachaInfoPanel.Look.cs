/*
 * Draws the strip that shows the player's capsules, the price of the next one, or two stars when
 * the album is full. Build makes the nodes once, and Refresh then decides which of available,
 * getNow and complete is active before it calls ShowContent. ShowContent only reads that choice
 * and HasEnoughCoins, so it has to run after both are set. The capsule picture and the count lie
 * outside the three and are placed or filled anew each time.
 */
namespace Wubbix.Collections;

public sealed partial class GachaInfoPanel
{
    /// <summary>From the lower edge of the screen to the strip's middle.</summary>
    public const float AboveScreenEdge = 200;

    private const string TwoCards = "Two cards inside";
    private const float Width = 524, Height = 68;

    private static readonly TextStyle Title = new(17) { Weight = 145, Color = Palette.Paper, Align = TextAlign.Left };
    private static readonly TextStyle Details = new(11.5f) { Weight = 125, Color = new(0xFFF5D9EE), Align = TextAlign.Left, Steady = true };

    private static readonly PaperStyle Strip = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 32), new Cut(Palette.Plum, Palette.DeepPlum) { Edge = 6, Thickness = 7 }.Floating(6)));

    /// <summary>
    /// Pulses swells until .3, is back at 1 by .6 and stands still until 1.2, where it starts
    /// again. Rests ends that loop and leads the button back to full size, in case it was caught
    /// while swollen.
    /// </summary>
    private static readonly Clip Pulses = new Clip().Scale(.3f, 1.05f).Scale(.6f, 1).Lasting(1.2f).Loop(), Rests = new Clip().Scale(.1f, 1);

    /// <summary>First the player sees only the capsule and its price.</summary>
    private static readonly Clip ComesLater = new Clip().Opacity(0, 0).Opacity(1, 0).Opacity(1.3f, 1, EaseFunc.Linear);

    private readonly Image icon = new();
    private readonly Label title = new(Title), toOpen = new(Details), details = new(TwoCards, Details), priceText = new(TextStyle.Button);
    private readonly Node available, getNow, gachaOnboardHide, complete, getNowButton, capsule;
    private readonly CountBadge count = CountBadge.Build(Rect.Centre(32, 32).Shift(-150, 42), "GachaCount");

    private GachaInfoPanel()
    {
        capsule = new("GachaIcon", Rect.Centre(112, 112).Shift(-196, 12)) { icon };
        available = new("GachaAvailablePanel", Rect.Fill())
        {
            Text("Title", 13, title), Text("Text", -11, toOpen),
            PaperButton.Primary("OpenButton", Rect.Centre(120, 50).Shift(180, 2), "Open!", OpenGacha),
        };
        getNowButton = PaperButton.Offer("GetNow", Rect.Centre(140, 50).Shift(172, 2), "marks/credit", priceText, static () => GachaBuyPanel.Instance?.Show());
        gachaOnboardHide = new("GachaOnboardHide", Rect.Fill()) { Text("Title", 13, new("New capsule", Title)), Text("Text", -11, details) };
        // Off unless the remote value allows it, so by default the line keeps saying TwoCards.
        gachaOnboardHide.Add(CapsuleCountdown.Build(details, TwoCards, "ShowGachaCountdownInGachaInfo", isAllowed: false));
        // The button stands beside gachaOnboardHide, not in it, because PointGacha fades that node
        // in late while the price has to be seen from the start.
        getNow = new("GachaUnavailablePanel", Rect.Fill()) { gachaOnboardHide, getNowButton };
        complete = new("CenterIcon", Rect.Fill()) { Star(-92, 10), Star(92, -10) };
    }

    /// <param name="rect">Where its middle is.</param>
    public static Node Build(Rect rect)
    {
        var panel = new GachaInfoPanel();
        // Only the place of the given rect counts; its size is overwritten with the strip's own.
        rect.SizeDelta = new(Width, Height);
        return new("GachaInfoPanel", rect) { panel, new ScaleTablet(), new Paper(Strip), new TouchArea(), panel.available, panel.getNow, panel.complete, panel.capsule, panel.count.Node };
    }

    private void ShowContent()
    {
        int owned = GachaManager.GachaCount;
        icon.Name = CapsuleArt.Now.Closed;
        // With everything collected there is no text beside it, so the capsule moves to the
        // middle, between the stars, and stands upright.
        capsule.Rect!.Position = new(complete.Active ? 0 : -196, 12);
        capsule.Angle = complete.Active ? 0 : 8;
        count.Show(owned);
        (title.Text, toOpen.Text) = owned == 1 ? ("Your capsule", TwoCards) : ("Your capsules", "Two cards in each");
        priceText.Text = FirebaseHelper.GetInt("GachaPriceShow", 1) > 0 ? Economics.FormatCredit(Economics.Instance.GetGachaPrice()) : "Get it";
        // In mode 2, the default, the button looks disabled until the credits cover the price; in
        // other modes it looks ready regardless. This is only a look: a tap still reaches
        // GachaBuyPanel.Show, which then offers gems.
        bool looksAvailable = HasEnoughCoins || FirebaseHelper.GetInt("GachaInfoMode", 2) != 2;
        priceText.Style = priceText.Style with { Color = looksAvailable ? Palette.Paper : Palette.PaleInk };
        getNowButton.Get<Paper>()!.Style = looksAvailable ? PaperStyle.ButtonPrimary : PaperStyle.ButtonDisabled;
        // Goes by the credits alone, so a button that merely looks available does not pulse.
        getNowButton.Play(HasEnoughCoins ? Pulses : Rests);
    }

    private static Node Text(string name, float up, Label label) => new(name, Rect.Centre(180, 24).Shift(-40, up)) { label };

    private static Node Star(float x, float degrees)
    {
        var star = new Node("Star", Rect.Centre(46, 46).Shift(x, 2)) { new Image("marks/star") };
        star.Angle = degrees;
        return star;
    }
}
