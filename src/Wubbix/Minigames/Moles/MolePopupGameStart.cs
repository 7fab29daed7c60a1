/*
 * Opens a round by telling how many hits are left and offering what can be done with them: play,
 * watch a video or go home. Show lists the moles with their coins the first time, then calls
 * Refresh, which sets the texts, the buttons and the places of the lower lines from the current
 * hits. Update asks the hammer for a due refill and calls Refresh again when one has come. Playing
 * hides the popup before the new game starts.
 */
namespace Wubbix.Minigames;

/// <summary>Tells how many hits there are, and when the next ones come.</summary>
public sealed class MolePopupGameStart : MolePopup, IUpdated
{
    /// <summary>Moles that stay longer are simply there.</summary>
    private const int LongStay = 60;

    /// <summary>Where the last line lies, from the ribbon down; higher when no hits are missing, and nothing is said of them.</summary>
    private const float KindsDown = 329, EventTimeDown = 314, WithoutRefillDown = 298;

    private static readonly TextStyle Prize = new(21) { Weight = 150, Align = TextAlign.Left }, Loss = Prize with { Color = Palette.DeepTomato };

    private readonly Label hitsLeftText = new("", new TextStyle(26) { Weight = 150 });
    private readonly Label eventTimeText = new("", new TextStyle(18) { Weight = 145 });
    private readonly Node buttonPlay, buttonGetMore, buttonRefill, buttonHome, refillTime, eventTime, kinds = new("Kinds", At(308, KindsDown, 380, 74)) { new Row(24) { Align = new(.5f, .5f) } };
    private readonly Label refillText;

    public MolePopupGameStart()
    {
        // Shares its place at 434 with buttonGetMore and buttonHome, which works because Refresh
        // makes exactly one of the three active.
        buttonPlay = PaperButton.Primary("ButtonPlay", At(300, 434, 290, 86), "Play", OnGameStartPressed);
        buttonGetMore = PaperButton.Video("ButtonGetMore", At(300, 434, 290, 86), MoreHits, OnGetMoreHits);
        buttonRefill = PaperButton.SecondaryVideo("ButtonRefill", At(300, 546, 250, 70), MoreHits, OnGetMoreHits);
        buttonHome = PaperButton.Secondary("ButtonHome", At(300, 434, 250, 76), "Go home", static () => Manager.UserQuit());
        // Relies on a child named Text with a label in it; Refresh writes the number of missing
        // hits there.
        refillText = buttonRefill.Find("Text")!.Get<Label>()!;
        refillTime = RefillLine(252);
        eventTime = Line("EventTime", EventTimeDown, "minigames/clock", "Moles stay for", eventTimeText);
    }

    public Node Build() => Build("PopupStart", "Mole time!", "mole", "mole-golden",
        new("Hits", At(300, 140, 400, 132))
        {
            new Paper(PaperStyle.Tile(Palette.CoinTint, new(0xFFFFEFC4), 30, middle: 0)),
            new Node("Hammer", Rect.Left(118, 130).Shift(6, 0)) { new Image("minigames/moles/hammer") },
            new Node("HitsLeftText", Rect.Fill(130, 0, 10, 0)) { hitsLeftText },
        },
        refillTime, eventTime, kinds, buttonPlay, buttonGetMore, buttonRefill, buttonHome);

    public override void Show()
    {
        base.Show();
        // Filled at the first showing, because the coins are read through Manager, which needs a
        // current game. Later showings keep the list.
        if (kinds.Children.Count == 0) ShowKinds();
        Refresh();
    }

    public void OnGameStartPressed()
    {
        Hide();
        Manager.StartNewGame();
    }

    public void OnGetMoreHits() => AskForHits(Manager.StartGameFlow);

    public void Update()
    {
        // True only when the hammer has just been filled, so the popup isn't set anew at every
        // update.
        if (MoleHammer.Instance.RefreshHits()) Refresh();
    }

    private void Refresh()
    {
        var hammer = MoleHammer.Instance;
        int hits = HitTheMoleManager.GetHitsLeft(), most = HitTheMoleManager.GetMaxAvailableHits();
        hitsLeftText.Text = "Hits Left: " + hits;
        buttonPlay.Active = hits > 0;
        buttonGetMore.Active = hits <= 0 && !hammer.HideMoreHitsButton;
        // All that is left to do is to come back later.
        buttonHome.Active = hits <= 0 && hammer.HideMoreHitsButton;
        // With a maximum of 20: no hits show the large video button or the way home, 7 show Play
        // and perhaps this one, 20 show Play alone.
        buttonRefill.Active = hits > 0 && hits < most && !hammer.HideMoreHitsButton && FirebaseHelper.GetBool("HTMAllowRefillHitsForUnempty", false);
        // Names what will really be gained, as the hammer stops at its maximum: 20 - 7 gives +13.
        refillText.Text = $"+{most - hits} HITS";
        var stay = HitTheMoleManager.DateEnd - Clock.Now;
        refillTime.Active = hits < most;
        // Without an end date, or with one that is past or at least 60 days off, the pattern fails
        // and the kinds take this place.
        eventTime.Active = stay is { TotalDays: > 0 and < LongStay };
        kinds.Active = !eventTime.Active;
        // Only the position is taken from At, so its zero size does no harm. Without the refill
        // line the kinds move up by 329 - 298 = 31.
        kinds.Rect!.Position = At(308, refillTime.Active ? KindsDown : WithoutRefillDown, 0, 0).Position;
        eventTime.Rect!.Position = At(300, refillTime.Active ? EventTimeDown : WithoutRefillDown, 0, 0).Position;
        // Hours are what remains after whole days: 53 hours read as 2 d 5 h.
        if (stay is { } left) eventTimeText.Text = $"{left.Days} d {left.Hours} h";
    }

    /// <summary>Who is worth a hit, and who isn't.</summary>
    private void ShowKinds()
    {
        foreach (var type in Enum.GetValues<MoleType>())
        {
            // Carries its sign into the label: 5 reads +5 in the style Prize, -10 reads -10 in
            // Loss, and 0 would read +0.
            int coins = Manager.CoinsFor(type);
            kinds.Add(new Node("Kind", Rect.Centre(106, 74))
            {
                new Node("Picture", Rect.Left(48, 74)) { new Image(Mole.PictureOf(type)) },
                new Node("Coins", Rect.Fill(56, 0, 0, 0)) { new Label(coins.ToString("+0;-0"), coins < 0 ? Loss : Prize) },
            });
        }
    }
}
