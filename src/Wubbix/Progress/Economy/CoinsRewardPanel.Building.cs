/*
 * Builds the chest popup and changes its look from step to step. The constructor makes the buttons
 * and the waiting bar, Build sets them into the popup frame together with chest and sum, and the
 * Show methods then switch them on and off as the reward proceeds. ShowOpenChest fires the
 * triggers that the two animators wait for. The clips find their nodes by name, so the names given
 * in BuildChest and ChestMoves must agree.
 */
namespace Wubbix.Progress;

/// <summary>What the panel looks like at each step: a closed chest, a moment of waiting, an open chest.</summary>
public sealed partial class CoinsRewardPanel
{
    /// <summary>
    /// Each is used twice, in On and in Fire, and both sides must use the same name.
    /// </summary>
    private const string CHEST_OPEN = "ChestOpen", CARD_REVEAL = "CardReveal";
    /// <summary>
    /// The second at which the closed picture gives way to the open one. The paper bits and the
    /// jumping gems start from it too, so a change moves them all together.
    /// </summary>
    private const float LidOpens = .16f;

    private static readonly PopupLook Look = new("Daily gems", 600, 352) { RibbonWidth = 370, PetMood = "eager", PetRise = 56, IsFestive = true };

    private static readonly PaperStyle SumPaper = new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Height / 2), new Cut(Palette.Paper, new(0xFFFFDDE5)).Floating(7)));

    /// <summary>Place on the sheet, size and turn of each gem: those in the chest, then those that jump out.</summary>
    private static readonly (float X, float Down, float Size, float Turn)[] InChest =
    [
        (-62, 150, 50, 16), (62, 150, 50, -16), (-30, 138, 54, 6), (32, 138, 54, -8), (0, 128, 50, 0),
        (-50, 174, 58, 12), (50, 174, 58, -12), (0, 164, 64, 0), (-27, 196, 58, -8), (28, 196, 58, 8),
    ];

    /// <summary>
    /// The place in this table also sets the landing order, as ChestMoves adds .03 s per entry.
    /// </summary>
    private static readonly (float X, float Down, float Size, float Turn)[] JumpingOut =
        [(-204, 126, 62, 16), (-164, 206, 46, -10), (204, 120, 66, -14), (166, 206, 44, 10), (-216, 222, 34, -6), (220, 218, 36, 4)];

    /// <summary>
    /// The sum card starts out invisible and slaps on .34 s after its trigger, when the lid is
    /// already open.
    /// </summary>
    private readonly Animator chest = new(ChestMoves()), card = new(new Choreography().Start("Away", new Clip().Opacity(0, 0)).On(CARD_REVEAL, Motions.SlapOnAfter(.34f)));
    private readonly Label coinsText = new(new TextStyle(27) { Weight = 152 });
    private readonly Particles paperBits = new("celebration") { StartDelay = LidOpens };
    private readonly Bar loadSlider = new() { Color = Palette.Marigold };
    private readonly Node openButton, claimButton, noThanksButton, doublePanel, openDelayPanel;

    private CoinsRewardPanel()
    {
        openButton = PaperButton.Primary("OpenButton", Look.At(300, Look.Height, 290, 86), "Open!", Open);
        // Shares its place with the video button of doublePanel, which works because ShowButtons
        // activates only one of the two.
        claimButton = PaperButton.Primary("ClaimButton", Look.At(300, Look.Height + 8, 290, 86), "Take it!", Claim);
        noThanksButton = PaperButton.Secondary("NoThanksButton", Look.At(300, Look.Height + 116, 220, 66), "No, thanks", SkipDouble);
        noThanksButton.Add(new AndroidBackHandler());
        doublePanel = new("DoublePanel", Rect.Fill()) { PaperButton.Video("DoubleButton", Look.At(300, Look.Height + 8, 320, 86), "Double it", TakeDouble), noThanksButton };
        // WaitForAds passes this bar on to the wait for a video.
        openDelayPanel = new("OpenDelayPanel", Look.At(300, Look.Height, 300, 30)) { new Node("LoadSlider", Rect.Fill()) { loadSlider } };
    }

    public static Node Build()
    {
        var panel = new CoinsRewardPanel();
        return PopupFrame.Build("CoinsRewardPanel", Look, panel,
            panel.BuildChest(), panel.BuildSum(), panel.openButton, panel.claimButton, panel.doublePanel, panel.openDelayPanel,
            new Node("PaperBits", Look.At(300, 100, 0, 0)) { panel.paperBits });
    }

    private void ShowClosedChest()
    {
        var frame = Get<PopupFrame>()!;
        // RewardTimes is still 0 here for the very first chest, as it only rises when the chest
        // opens. A second chest has its own title whatever the count.
        frame.Title = isDouble ? "Twice as many!" : RewardTimes == 0 ? "Welcome!" : Look.Title;
        frame.PetMood = Look.PetMood;
        openButton.Active = true;
        // The same panel serves again for the second chest, so what the last round left on must be
        // switched off.
        claimButton.Active = doublePanel.Active = openDelayPanel.Active = false;
        Node.Active = true;
    }

    private void ShowWaiting(bool isWaiting)
    {
        openDelayPanel.Active = isWaiting;
        Get<PopupFrame>()!.PetMood = "surprised";
    }

    private void ShowOpenChest(int sum, bool canDouble)
    {
        // After a doubling this is the sum of both chests, not just the second one.
        coinsText.Show(sum);
        ShowButtons(canDouble);
        AudioManager.Instance.Play("ChestOpen");
        chest.Fire(CHEST_OPEN);
        card.Fire(CARD_REVEAL);
        paperBits.Play();
        Get<PopupFrame>()!.PetMood = "joy";
    }

    /// <summary>
    /// Also called alone when a video fell through, to swap the offer for the plain claim button.
    /// </summary>
    private void ShowButtons(bool canDouble)
    {
        (doublePanel.Active, claimButton.Active) = (canDouble, !canDouble);
        // The buttons are animated one by one, not their panel; the hidden ones get the clip as
        // well.
        foreach (var button in doublePanel.Children.Append(claimButton)) button.Play(Motions.SlapOnAfter(.5f));
    }

    private Node BuildChest()
    {
        var open = new Node("Open", Rect.Centre(232, 232)) { new Image("prizes/chest-open") };
        // These gems are children of the open picture, so they appear and bounce along with it.
        for (int i = 0; i < InChest.Length; i++) open.Add(BuildGem($"Gem{i}", InChest[i], 178));
        var node = new Node("Chest", Look.At(300, 178, 240, 240)) { chest, new Node("Closed", Rect.Centre(232, 232)) { new Image("prizes/chest") }, open };
        // These hang on the chest itself, beside the open picture, so that each can fly on its own
        // path.
        for (int i = 0; i < JumpingOut.Length; i++) node.Add(BuildGem($"Out{i}", JumpingOut[i], 178));
        return node;
    }

    private Node BuildSum() => new("CardTransform", Look.At(300, 262, 208, 70))
    {
        card, new Paper(SumPaper),
        new Node("Gem", Rect.Left(64, 64).Shift(8, 3)) { new Image("marks/credit") },
        new Node("CoinsText", Rect.Fill(70, 0, 14, 6)) { coinsText },
    };

    private static Node BuildGem(string name, (float X, float Down, float Size, float Turn) gem, float middle)
    {
        // Down counts from the top of the sheet, the shift upwards from the chest's middle at 178:
        // a gem at 150 sits 28 above the middle, one at 222 sits 44 below it.
        var node = new Node(name, Rect.Centre(gem.Size, gem.Size).Shift(gem.X, middle - gem.Down)) { new Image("marks/credit") };
        node.Angle = gem.Turn;
        return node;
    }

    /// <summary>The chest crouches, its lid flies open, and some gems jump out.</summary>
    private static Choreography ChestMoves()
    {
        var shut = new Clip().Of("Open").Opacity(0, 0);
        // The pictures swap within .01 s, hidden in the stretch after the crouch, so no cross-fade
        // is seen.
        var opens = new Clip()
            .Of("Closed").ScaleY(.08f, .88f).ScaleY(LidOpens, 1.1f).Opacity(LidOpens - .01f, 1).Opacity(LidOpens, 0)
            .Of("Open").Opacity(LidOpens - .01f, 0).Opacity(LidOpens, 1).Scale(LidOpens, 1.14f, Ease.Hold).Scale(LidOpens + .12f, .96f).Scale(LidOpens + .24f, 1);
        for (int i = 0; i < JumpingOut.Length; i++)
        {
            var (x, down, _, _) = JumpingOut[i];
            // The first gem lands at .16 + .28 = .44 s, the sixth at .59 s.
            float lands = LidOpens + .28f + .03f * i;
            shut.Of($"Out{i}").Opacity(0, 0);
            // X and Y are offsets from the gem's final place. Starting at -x and down - 160 puts
            // each gem in the middle of the chest, 18 above its centre, whatever its entry: for
            // down 126 that is 52 above the middle, less 34. It then rises to 60 above its place
            // and drops onto it in the last .12 s.
            opens.Of($"Out{i}").Opacity(LidOpens - .01f, 0).Opacity(LidOpens, 1)
                .X(LidOpens, -x, Ease.Hold).X(lands, 0, EaseFunc.CubicEaseOut)
                .Y(LidOpens, down - 160, Ease.Hold).Y(lands - .12f, 60, EaseFunc.QuadraticEaseOut).Y(lands, 0, EaseFunc.QuadraticEaseIn)
                .Scale(LidOpens, .3f, Ease.Hold).Scale(lands, 1);
        }
        return new Choreography().Start("Shut", shut).On(CHEST_OPEN, opens);
    }
}
