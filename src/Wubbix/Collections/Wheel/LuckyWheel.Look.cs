/*
 * Builds the picture of the lucky wheel and keeps it in step with the state of the game. Build
 * makes the whole tree and hands it out as one node; ShowState then sets what is visible from
 * CurrentState and starts what a state calls for, Invite when idle and Celebrate after a spin. The
 * number of spins left comes by subscription to Manager.SpinsLeft. Celebrate and Disappear let
 * time pass, so each looks at the state again before it goes on.
 */
using System.Numerics;
using SkiaSharp;
using static System.FormattableString;

namespace Wubbix.Collections;

/// <summary>An evening at the fair: the wheel stands on the pet's head under a striped awning.</summary>
public sealed partial class LuckyWheel
{
    // On the drawing board, counted down from the top.
    private const float Middle = 452, HillTop = 796, PrizeMiddle = 440;

    private const float UntilMessage = .7f;

    private static readonly SKColor Evening = new(0xFF6E3A6B), EveningRays = new(0xFF7C4578), Lamplight = new(0x8C925988);

    private static readonly PaperStyle Foot = new(DrawFoot), Glow = new(static sheet =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Lamplight };
        sheet.Canvas.DrawCircle(0, 0, sheet.Width / 2, paint);
    });

    private static readonly TextStyle Amount = TextStyle.Ribbon with { Size = 50, Weight = 165, Outline = Palette.Ink };

    /// <summary>
    /// Over after .13 seconds, so up to seven ticks a second can each be seen in full.
    /// </summary>
    private static readonly Clip Knock = new Clip().Turn(.025f, -14).Turn(.09f, 3, EaseFunc.QuadraticEaseOut).Turn(.13f, 0);

    /// <summary>The prize leaves its place under the pointer and grows towards the player.</summary>
    private static readonly Clip ComesOff = new Clip()
        .Y(0, PrizeMiddle - 290).Y(.3f, 0, EaseFunc.BackEaseOut)
        .Scale(0, .34f).Scale(.3f, 1.08f, EaseFunc.CubicEaseOut).Scale(.42f, 1)
        .Turn(0, 0).Turn(.16f, -10).Turn(.34f, 5).Turn(.5f, 0);

    /// <summary>
    /// Stays at a tenth of its size for the first .1 seconds, so that the prize, which moves from 0
    /// on, is ahead of the sheet behind it.
    /// </summary>
    private static readonly Clip SheetOpens = new Clip().Scale(0, .1f).Scale(.1f, .1f).Scale(.34f, 1.06f, EaseFunc.QuadraticEaseOut).Scale(.44f, 1);
    /// <summary>
    /// One turn in 40 seconds, 9 degrees a second. As -360 looks the same as 0 and the speed is
    /// even, the loop shows no seam.
    /// </summary>
    private static readonly Clip Turns = new Clip().Turn(0, 0).Turn(40, -360, EaseFunc.Linear).Loop();
    private static readonly Clip FadesIn = new Clip().Opacity(0, 0).Opacity(.15f, 1, EaseFunc.Linear);
    private static readonly Clip FadesOut = new Clip().Opacity(.15f, 0, EaseFunc.Linear);
    private static readonly Clip Disappears = new Clip().Scale(.1f, 1.12f).Scale(.4f, 0, Ease.Leave);

    private readonly Node rotatingPart = new("RotatingPart", Rect.Centre(448, 448)) { new Image("wheel/disc") { Style = PictureStyle.Plain } };
    /// <summary>
    /// Hangs by its top edge, 298 above the wheel's middle. Being 73 high, it ends at 225, just
    /// outside the disc with its radius of 224, and Knock swings that lower end.
    /// </summary>
    private readonly Node pointer = new("Pointer", Rect.Centre(54, 73).PivotAt(.5f, 1).Shift(0, 298)) { new Image("wheel/pointer") { Style = PictureStyle.WithEdge(7, 73) } };
    /// <summary>
    /// The index is the one that targetBonus holds. The slots become children of rotatingPart and
    /// so turn with the disc.
    /// </summary>
    private readonly UILuckyWheelSlot[] slots = [.. Enumerable.Range(0, LuckyWheelCreateData.SlotCount).Select(UILuckyWheelSlot.Build)];
    private readonly Node? screen;
    private readonly WheelBulbs bulbs = new();
    private readonly JellyHill pet;
    private readonly Label spinsAmountText = new(TextStyle.Number with { Size = 17, Color = Palette.Paper });
    private readonly Node idleButtons, spinButton, goodbyeButton, winMessage, winSheet, respinButton, winButtons, closeButton;
    private readonly Node coinsInFront = new Node("CoinsInFront") { new CoinsInFront() }.Hidden();
    private readonly Image winIcon = new() { Style = PictureStyle.WithEdge(8, 262) };
    private readonly Label winAmount = new(Amount);
    private readonly Particles paperBits = new("celebration");
    private readonly LuckyWheelAnimatorStateBehaviour moves = new();
    /// <summary>
    /// True from OnEnable until the opening animation has finished; as long as it is, PointAtSpin
    /// does nothing.
    /// </summary>
    private bool isAppearing = true;

    private LuckyWheel(Node? screen)
    {
        this.screen = screen;
        foreach (var slot in slots) rotatingPart.Add(slot.Node);
        var foot = new Node("Foot", Rect.Centre(208, 60).Shift(0, 8)) { new Paper(Foot) };
        pet = JellyHill.Build(HillTop, faceDown: 178, faceSize: .66f, "eager", Hollow.Build(JellyHill.At(0, 26, 268, 44), foot)).Get<JellyHill>()!;

        spinButton = PaperButton.Primary("SpinButton", Rect.OnBoard(300, 1196, 300, 92), "Spin!", Spin);
        // The hand leaves the pet's face free.
        spinButton.Add(new Node("FingerPos", Rect.Centre(0, 0).Shift(-92, 10)));
        // Has the very place of the spin button: ShowState shows one or the other, depending on
        // whether spins are left.
        goodbyeButton = PaperButton.Secondary("GoodbyeButton", Rect.OnBoard(300, 1196, 300, 92), "See you soon!", CloseWithAd);
        idleButtons = new("CTA_Buttons", Rect.Fill())
        {
            spinButton, goodbyeButton,
            new Node("LimitText", Rect.OnBoard(432, 1150, 92, 40)) { new Paper(PaperStyle.RoundQuiet), new Node("Number", Rect.Fill(0, 0, 0, 4)) { spinsAmountText } },
        };
        closeButton = PaperButton.Close(Rect.At(Vector2.One, 66, 66).PivotAt(.5f, .5f).Shift(-52, -66), CloseWithAd);

        WinIcon = new("ItemIcon", Rect.OnBoard(300, PrizeMiddle - 42, 262, 262)) { winIcon };
        winSheet = new("Sheet", Rect.OnBoard(300, PrizeMiddle, 480, 480)) { new Node("Rays", Rect.Fill()) { new Image("milestones/burst") { Style = PictureStyle.Plain } } };
        winMessage = new Node("WinMessage", Rect.Fill())
        {
            new Node("Dim", Rect.Fill()) { new RoomDimmer() }, winSheet,
            new Node("PaperBits", Rect.OnBoard(300, PrizeMiddle, 0, 0)) { paperBits },
            WinIcon, new Node("MoneyAmount", Rect.OnBoard(300, PrizeMiddle + 146, 400, 80)) { winAmount },
            new Node("Ribbon", Rect.OnBoard(300, 212, 320, 74)) { new Paper(PaperStyle.Ribbon), new Node("Title", Rect.Fill(12, 0, 12, 8)) { new Label("You won!", TextStyle.Ribbon) } },
        }.Hidden();
        respinButton = PaperButton.Offer("RespinButton", Rect.OnBoard(300, 1248, 250, 62), "marks/play-video", new("Spin again", TextStyle.Button), Respin);
        winButtons = new Node("WinButtons", Rect.Fill()) { PaperButton.Primary("Button_Claim", Rect.OnBoard(300, 1158, 300, 86), "Take it!", Claim), respinButton }.Hidden();
    }

    /// <summary>The prize that has been won.</summary>
    public Node WinIcon { get; }

    /// <param name="screen">What appears and disappears with the wheel, such as its camera.</param>
    public static Node Build(Node? screen = null)
    {
        // The order of the children below matters, as later ones lie over earlier ones: the
        // message with its dimmer covers the wheel, but the pet, the buttons and the coins stay in
        // front of it.
        var wheel = new LuckyWheel(screen);
        return new("LuckyWheel", Rect.Fill())
        {
            wheel, wheel.moves, new ModalPanel(), new TouchArea(), new Colour(Evening),
            new Node("Rays", Rect.OnBoard(300, Middle, 0, 0)) { new Beams(EveningRays) },
            new Node("Lamplight", Rect.OnBoard(300, Middle, 660, 660)) { new Paper(Glow) },
            BuildAwning(),
            new Node("Stand", Rect.OnBoard(300, 660, 152, 380)) { new Image("wheel/stand") { Style = PictureStyle.WithEdge(8, 380) } },
            new Node("Wheel", Rect.OnBoard(300, Middle, 516, 516))
            {
                new Node("Rim", Rect.Fill()) { new Image("wheel/rim") { Style = PictureStyle.WithEdge(9, 516) } },
                new Node("Bulbs", Rect.Centre(0, 0)) { wheel.bulbs },
                wheel.rotatingPart,
                new Node("Hub", Rect.Centre(80, 80)) { new Image("wheel/hub") { Style = PictureStyle.WithEdge(7, 80) } },
                new Node("Star", Rect.Centre(58, 58).Shift(0, 3)) { new Image("marks/star") },
                wheel.pointer,
            },
            wheel.winMessage, wheel.pet.Node, wheel.idleButtons, wheel.winButtons, wheel.closeButton, wheel.coinsInFront,
        };
    }

    /// <summary>What has been won goes to where it belongs.</summary>
    public void DismissPrize()
    {
        // Only sound and movement: neither the state nor the prize itself changes here.
        AudioManager.Instance.Play("BuyDIYElement");
        WinIcon.Play(Disappears);
    }

    protected override void OnCreate()
    {
        Manager.SpinsLeft.Subscribe(ShowSpins);
        moves.OnAnimationFinished += () =>
        {
            isAppearing = false;
            PointAtSpin();
        };
    }

    protected override void OnEnable() => isAppearing = true;
    protected override void OnDestroy() => Manager.SpinsLeft.Unsubscribe(ShowSpins);

    private void ShowSpins(int spins) => spinsAmountText.Text = $"{spins}/{totalNumberOfSpins}";

    /// <summary>
    /// Brings everything visible in line with CurrentState. Meant to run once for each change of
    /// state: a second run in FINISHED would start a second Celebrate.
    /// </summary>
    private void ShowState()
    {
        (screen ?? Node).Active = IsOpen;
        // The room shows through as the wheel fades away.
        if (screen?.Get<Camera>() is { } camera) camera.HidesOthers = CurrentState != State.HIDING;
        FingerPanel.Instance?.Hide();
        // A wheel that is fading away keeps the look it had, so nothing below may touch its
        // buttons or its message.
        if (CurrentState is State.OFF or State.HIDING) return;
        bool isIdle = CurrentState == State.IDLE, isWon = CurrentState is State.FINISHED or State.BONUS_RECEIVE, hasSpins = Manager.SpinsLeft.Value > 0;
        (idleButtons.Active, spinButton.Active, goodbyeButton.Active) = (isIdle, hasSpins, !hasSpins);
        closeButton.Active = isIdle;
        // Off in FINISHED too, like the close button: Celebrate switches both on when the message
        // comes.
        winButtons.Active = false;
        respinButton.Active = !hasSpins && LuckyWheelManager.HasFilms;
        // FINISHED also clears what an earlier spin left, before Celebrate shows the new message.
        // In BONUS_RECEIVE the prize has to stay in view.
        if (CurrentState != State.BONUS_RECEIVE) Farewell.Hide(winMessage, FadesOut);
        // Won is asked only while the message is active, because && stops before it otherwise.
        coinsInFront.Active = winMessage.Active && Won.IsCoins;
        bulbs.Now = isIdle ? WheelBulbs.Rhythm.Calm : isWon ? WheelBulbs.Rhythm.Blinking : WheelBulbs.Rhythm.Running;
        pet.Interest = isIdle ? null : pointer;
        switch (CurrentState)
        {
            case State.IDLE: Invite(); break;
            case State.SPINNING: pet.Mood = "wow"; break;
            case State.FINISHED: Run(Celebrate()); break;
        }
    }

    private void Invite()
    {
        pet.Mood = "eager";
        ShowSpins(Manager.SpinsLeft.Value);
        PointAtSpin();
    }

    /// <summary>Not before the button is where it belongs.</summary>
    private void PointAtSpin()
    {
        // Invite and the end of the opening animation both come here. When Invite is first,
        // isAppearing turns it away and the animation's end makes up for it.
        if (isAppearing || CurrentState != State.IDLE || !spinButton.Active) return;
        GameUtils.DelayedInvoke(this, () => FingerPanel.Instance?.Point(spinButton, 2, FingerPanel.PointType.PointDownFromLeft, allowInPopup: true), 1);
    }

    private IEnumerator<Wait> Disappear()
    {
        yield return moves.Perform(LuckyWheelAnimatorStateBehaviour.DialogDisappear);
        // The state may have changed during the animation, and a wheel that is no longer hiding
        // must not be switched off.
        if (CurrentState == State.HIDING) SetState(State.OFF);
    }

    private void Tick()
    {
        AudioManager.Instance.Play("AgeChange");
        pointer.Play(Knock);
    }

    /// <summary>First everyone sees where the wheel has stopped.</summary>
    private IEnumerator<Wait> Celebrate()
    {
        slots[targetBonus].Beckon();
        pet.Dip();
        AudioManager.Instance.Play("Shine");
        yield return Wait.Seconds(UntilMessage);
        // The wheel may have left FINISHED during the pause; without this check the message would
        // appear over whatever came next.
        if (CurrentState != State.FINISHED) yield break;

        slots[targetBonus].CleanUI();
        Won.ShowOn(winIcon);
        winAmount.Text = Won.Text;
        // A prize with an amount moves up by 42, from 440 to 398, to leave room for the text at
        // 586. One without text sits in the middle of the sheet. It is set at each win, as the
        // last prize may have been of the other kind.
        WinIcon.Rect!.Position = Rect.OnBoard(300, Won.Text.Length > 0 ? PrizeMiddle - 42 : PrizeMiddle, 0, 0).Position;
        winMessage.Active = winButtons.Active = closeButton.Active = true;
        coinsInFront.Active = Won.IsCoins;
        if (Won.IsCoins) CoinsPanel.Instance?.Show();
        winMessage.Play(FadesIn);
        winSheet.Play(SheetOpens);
        winSheet.Find("Rays")!.Play(Turns);
        WinIcon.Play(ComesOff);
        // The buttons come half a second later, when the prize has settled: ComesOff ends at .5.
        foreach (var button in winButtons.Children) button.Play(Motions.SlapOnAfter(.5f));
        paperBits.Play();
        pet.Mood = "joy";
        AudioManager.Instance.Play("MagicPrize");
    }

    /// <summary>As wide as the widest window.</summary>
    private static Node BuildAwning()
    {
        // Five cloths at -1200, -600, 0, 600 and 1200 cover about 3000 units. Each is one unit
        // wider than its step, so that neighbours overlap and no gap shows between them, and the
        // mask cuts the picture of 638 down to that width.
        const float Width = 600;
        var awning = new Node("Awning", Rect.Top(161));
        for (int i = -2; i <= 2; i++)
            awning.Add(new Node("Cloth", Rect.Top(Width + 1, 161).Shift(i * Width, 0)) { new Mask(), new Node("Picture", Rect.Centre(638, 161).Shift(0, 10)) { new Image("wheel/awning") { Style = PictureStyle.Plain } } });
        return awning;
    }

    private static void DrawFoot(Sheet sheet)
    {
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 18), new Cut(Palette.Marigold, Palette.DeepMarigold) { Edge = 7, Thickness = 9, Lift = 3 });
        // Five studs at -76, -38, 0, 38 and 76, within the 104 to each side that a foot 208 wide
        // has. Each is a stroke only .1 long but 13 thick.
        for (int i = -2; i <= 2; i++) sheet.Line(Invariant($"M{i * 38} -8v.1"), Palette.CoinTint, 13);
    }
}
