/*
 * Builds the chest's screen and plays its two acts, the arrival and the opening. Build makes the
 * panel and hangs its pieces into one tree. Arrive calls ShowClosed, which hides light, cards and
 * buttons, resets the scene and drops the chest; after OnOpen, Open waits for PlayOpening and only
 * then brings up the next buttons. The clips for the opening count from the press and lean on
 * Bursts, so chest, hollow, pet, light and cards stay in step because they are started together.
 */
using static System.FormattableString;

namespace Wubbix.Collections;

/// <summary>The chest drops onto the pet's head, shakes, and bursts open.</summary>
public sealed partial class ChestPanel
{
    // On the drawing board, counted down from the top.
    private const float HillTop = 724, ChestMouth = 560, CardsMiddle = 372, ButtonsMiddle = 1212;

    // Seconds after the press on the open button.
    private const float Bursts = .85f, CardsLand = Bursts + .95f, CardsOut = 2.4f;

    private static readonly PaperStyle Shine = new(DrawShine);

    /// <summary>
    /// Held 1000 above until .16, the chest lands at .42, is squashed to .84 at .49 and rests at
    /// .76. DropChest waits the same .42 before the pet dips, so change both together.
    /// </summary>
    private static readonly Clip Drops = new Clip()
        .Y(0, 1000).Y(.16f, 1000).Y(.42f, 0, EaseFunc.QuadraticEaseIn)
        .ScaleY(.42f, 1.08f).ScaleY(.49f, .84f).ScaleY(.62f, 1.06f).ScaleY(.76f, 1)
        .ScaleX(.42f, .94f).ScaleX(.49f, 1.1f).ScaleX(.62f, .97f).ScaleX(.76f, 1);

    /// <summary>It can't wait: every so often something inside knocks against the lid.</summary>
    private static readonly Clip Waits = new Clip()
        .ScaleY(.12f, .96f).ScaleY(.22f, 1.03f).ScaleY(.3f, 1)
        .Turn(.2f, 0).Turn(.26f, 2.4f).Turn(.34f, -2.4f).Turn(.42f, 1.8f).Turn(.5f, -1.2f).Turn(.58f, 0)
        .Lasting(2.5f).Loop();

    /// <summary>
    /// Crouches until .73, stretches at .85, hops 30 up and is back down at 1.11. The two pictures
    /// change places exactly at Bursts, when the stretch is greatest. Steps after Of move the named
    /// child, so those for the chest itself must stand before it.
    /// </summary>
    private static readonly Clip BurstsOpen = CardBurst.Tremble(Bursts)
        .ScaleY(Bursts - .12f, .8f, EaseFunc.QuadraticEaseOut).ScaleX(Bursts - .12f, 1.12f, EaseFunc.QuadraticEaseOut)
        .ScaleY(Bursts, 1.14f).ScaleX(Bursts, .92f)
        .Y(Bursts - .1f, 0).Y(Bursts + .1f, 30, EaseFunc.QuadraticEaseOut).Y(Bursts + .26f, 0, EaseFunc.QuadraticEaseIn)
        .ScaleY(Bursts + .26f, 1.04f).ScaleY(Bursts + .34f, .9f).ScaleY(Bursts + .48f, 1)
        .ScaleX(Bursts + .26f, .98f).ScaleX(Bursts + .34f, 1.06f).ScaleX(Bursts + .48f, 1)
        .Of("Closed").Show().Hide(Bursts).Of("Opened").Hide().Show(Bursts);

    /// <summary>
    /// Shrinks the hollow with the chest in it from 1.35 to 1.7 seconds, while the cards are
    /// landing; Sinks lowers the pet over the same span.
    /// </summary>
    private static readonly Clip MakesRoom = new Clip().Scale(Bursts + .5f, 1).Scale(Bursts + .85f, .62f, EaseFunc.BackEaseOut);
    private static readonly Clip Sinks = new Clip().Y(Bursts + .5f, 0).Y(Bursts + .85f, -34)
        .Of("Face").Scale(Bursts + .5f, 1).Scale(Bursts + .85f, .85f).Y(Bursts + .5f, 0).Y(Bursts + .85f, 26);

    private static readonly Clip Pulses = new Clip().Scale(.14f, .97f).Scale(.3f, 1.06f).Scale(.6f, 1).Lasting(2.5f).Loop();
    private static readonly Clip ShineAppears = new Clip().Opacity(0, 0).Opacity(.55f, 0).Opacity(.75f, 1);
    private static readonly Clip FadesOut = new Clip().Opacity(.2f, 0, EaseFunc.Linear);
    private static readonly Clip Flashes = CardBurst.Flash(Bursts);

    /// <summary>
    /// Each start is seen from the card's own place: 168 + 132 and 432 - 132 both give 300, the
    /// chest's middle, and 372 - 560 - 20 = -208 lies 20 below its mouth. Moving a card in the
    /// constructor means changing its 132 here. The second follows .12 later.
    /// </summary>
    private static readonly Clip[] CardMoves = [CardBurst.ShootOut(Bursts, new(132, CardsMiddle - ChestMouth - 20)), CardBurst.ShootOut(Bursts + .12f, new(-132, CardsMiddle - ChestMouth - 20))];

    private readonly Node darkPanel = new("DarkPanel", Rect.Fill())
    {
        new Node("Dim", Rect.Fill()) { new RoomDimmer() },
        new Node("Beams", Rect.OnBoard(300, ChestMouth, 0, 0)) { new Beams() },
    };

    /// <summary>
    /// The strokes are a child of their own so that Pulses can scale them while ShineAppears and
    /// FadesOut change the opacity of the whole.
    /// </summary>
    private readonly Node shine = new("Shine", Rect.OnBoard(300, ChestMouth, 540, 540))
    {
        new Node("Strokes", Rect.Fill()) { new Paper(Shine) },
        new Node("Twinkles", Rect.Centre(0, 0).Shift(0, 90)) { new Particles("treasure-twinkles") { StartsWhenShown = true } },
    };

    /// <summary>
    /// Pivoted on its lower edge, so the ScaleY in Flash makes the shaft grow upwards out of the
    /// chest; the shift by half its height of 500 makes up for the moved pivot.
    /// </summary>
    private readonly Node light = new("Light", Rect.OnBoard(300, 330, 620, 500).PivotAt(.5f, 0).Shift(0, -250)) { new Paper(CardBurst.Light) };
    private readonly Particles paperBits = new("celebration");
    private readonly Node chest = new("Chest", Rect.Centre(320, 320).PivotAt(.5f, 0).Shift(0, -38))
    {
        new Node("Closed", Rect.Bottom(319, 319)) { new Image("prizes/chest") { Style = PictureStyle.WithEdge(8, 319) } },
        new Node("Opened", Rect.Bottom(323, 350)) { new Image("prizes/chest-open") { Style = PictureStyle.WithEdge(8, 350) } }.Hidden(),
    };

    private readonly NewItemCard card1 = NewItemCard.Build(Rect.Fill(), hasName: true), card2 = NewItemCard.Build(Rect.Fill(), hasName: true);
    private readonly Node cardsHolder = new("CardsHolder", Rect.Fill());
    private readonly Node cardPlace1, cardPlace2, hollow, scene;
    private readonly JellyHill pet;
    private readonly Node openButtonHolder, claimButtonHolder, anotherButtonHolder, laterButton;

    /// <summary>
    /// The order matters: the chest goes into the hollow, the hollow into the pet, and the pet into
    /// the scene.
    /// </summary>
    private ChestPanel()
    {
        cardsHolder.Add(cardPlace1 = BuildCard("Card1", 168, -4, card1));
        cardsHolder.Add(cardPlace2 = BuildCard("Card2", 432, 4, card2));
        // A tap on the chest does the same as the button. OnOpen ignores it while openButtonHolder
        // is off, thus during the drop and after the opening.
        chest.Add(new Button(OnOpen));
        hollow = Hollow.Build(JellyHill.At(0, 30, 316, 60), chest);
        pet = JellyHill.Build(HillTop, faceDown: 217, faceSize: .84f, "eager", hollow).Get<JellyHill>()!;
        scene = new("Scene", Rect.Fill())
        {
            light, shine, cardsHolder, new Node("PaperBits", Rect.OnBoard(300, ChestMouth, 0, 0)) { paperBits }, pet.Node,
        };
        openButtonHolder = PaperButton.Primary("OpenButtonHolder", Rect.OnBoard(300, ButtonsMiddle, 300, 90), "Open!", OnOpen);
        claimButtonHolder = PaperButton.Primary("ClaimButtonHolder", Rect.OnBoard(300, ButtonsMiddle, 320, 90), "Take both!", OnClaim);
        // Refusing another chest still claims the two cards, through the same OnClaim as "Take
        // both!". It is kept in a field because OfferAnother shows it later than the video button
        // beside it.
        laterButton = PaperButton.Quiet("LaterButton", Rect.OnBoard(300, 1240, 200, 56), "No, thanks", OnClaim);
        laterButton.Add(new AndroidBackHandler());
        anotherButtonHolder = new("AnotherButtonHolder", Rect.Fill())
        {
            PaperButton.Video("AnotherButton", Rect.OnBoard(300, 1150, 350, 86), "One more!", OnAnother), laterButton,
        };
    }

    /// <summary>
    /// The component shares its node with all the pieces, so switching that node shows or hides the
    /// lot. Dimmer and buttons stay outside the scene, which ShowClosed switches off and on.
    /// </summary>
    public static Node Build()
    {
        var panel = new ChestPanel();
        return new("ChestPanel", Rect.Fill())
        {
            panel, new ModalPanel(), new CoinsInFront(), new TouchArea(), panel.darkPanel, panel.scene,
            panel.openButtonHolder, panel.claimButtonHolder, panel.anotherButtonHolder,
        };
    }

    private static Node BuildCard(string name, float x, float angle, NewItemCard card)
    {
        // ShootOut whirls the card up with its back showing and hides the back when the width
        // passes through 0, so the prize is seen only on the way down.
        var place = TurningCard.Build(name, Rect.OnBoard(x, CardsMiddle, 238, 326), card.Node, new Image("prizes/card-back") { Stretches = true, Style = PictureStyle.WithEdge(9, 326) });
        place.Angle = angle;
        return place;
    }

    private void ShowClosed()
    {
        foreach (var piece in (Node[])[light, cardsHolder, openButtonHolder, claimButtonHolder, anotherButtonHolder]) piece.Active = false;
        // Whatever a chest before this one has moved goes back.
        scene.Active = false;
        // Has to come before the clips below are started, as the switch undoes what clips have
        // moved.
        scene.Active = true;
        pet.Mood = "eager";
        pet.Interest = chest;
        shine.Play(ShineAppears);
        shine.Find("Strokes")!.Play(Pulses);
        // Runs beside Arrive, which shows the open button after .8 seconds. Drops ends at .76, so
        // Waits has begun by then; a longer drop could start Waits over BurstsOpen.
        Run(DropChest());
    }

    private IEnumerator<Wait> DropChest()
    {
        var drop = chest.Play(Drops);
        yield return Wait.Seconds(.42f);
        pet.Dip();
        AudioManager.Instance.Play("JellyPlop");
        yield return drop;
        chest.Play(Waits);
    }

    /// <summary>
    /// Lasts CardsOut, 2.4 seconds, in three waits: .85 to the burst, .95 until the cards land, .6
    /// to look at them.
    /// </summary>
    private IEnumerator<Wait> PlayOpening()
    {
        pet.Mood = "surprised";
        shine.Play(FadesOut);
        chest.Play(BurstsOpen);
        hollow.Play(MakesRoom);
        pet.Node.Play(Sinks);
        // ShowClosed has switched both off, so they are turned on before their clips play.
        light.Active = cardsHolder.Active = true;
        light.Play(Flashes);
        cardPlace1.Play(CardMoves[0]);
        cardPlace2.Play(CardMoves[1]);
        AudioManager.Instance.Play("ParcelHop");
        yield return Wait.Seconds(Bursts);
        pet.Mood = "wow";
        pet.Dip();
        paperBits.Play();
        AudioManager.Instance.Play("ChestOpen");
        yield return Wait.Seconds(CardsLand - Bursts);
        pet.Mood = "joy";
        CoinsPanel.Instance?.Show();
        AudioManager.Instance.Play("GoldCardJump");
        yield return Wait.Seconds(CardsOut - CardsLand);
    }

    /// <summary>Short strokes thrown out round the upper half of the chest.</summary>
    private static void DrawShine(Sheet sheet)
    {
        // Strokes stand 360 / 14, about 25.7 degrees, apart, clockwise from the top. Numbers 5 to
        // 9, from about 129 to 231 degrees, would lie below the chest and are left out, so nine
        // remain.
        const int Count = 14;
        for (int i = 0; i < Count; i++)
        {
            if (i is >= 5 and <= 9) continue;
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Count);
            // Invariant keeps the decimal point in the path data, whatever the device's language.
            sheet.Line(Invariant($"M{222 * sin} {-222 * cos}L{262 * sin} {-262 * cos}"), Palette.Marigold, 10);
        }
    }
}
