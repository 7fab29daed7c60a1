/*
 * Builds and animates the scene in which the pet swallows gems, brings forth a capsule from its
 * head and lets two cards shoot out of it. For a bought capsule EatGems comes first; ShowClosed
 * then sets up the closed capsule and runs BringForth, ShowWaiting fills a delay before the
 * opening, and PlayOpening bursts it. The clips and the coroutines share the same time constants,
 * so that moods and sounds meet the movements; change a time there and both follow. The pieces are
 * built once and reused, which is why HideAll clears the stage before each new start.
 */
using System.Numerics;
using Wubbix.Gallery;

namespace Wubbix.Collections;

/// <summary>The pet is the machine: it eats gems, and a capsule comes out of its head.</summary>
public sealed partial class GachaOpenPanel
{
    // On the drawing board, counted down from the top.
    private const float HillTop = 748, CardsMiddle = 352, Mouth = 1046;

    private const float CapsuleSize = 400, CardScale = 1.45f;
    /// <summary>
    /// The last of seven gems starts at 6 * .04 = .24 and arrives at .69. GachaBuyPanel calls Show
    /// after .7 seconds, so more gems or a slower flight would still be in the air by then.
    /// </summary>
    private const int GemCount = 7;

    // Seconds.
    private const float GemFlight = .45f, GemsApart = .04f, Swallowed = .5f, Lands = Swallowed + .4f, Bursts = .55f, SecondCard = .18f, CardFlight = .76f;

    /// <summary>
    /// Waits one full height below its place until the gems are swallowed at .5, shoots up to 60
    /// above it by .72 and drops back to 0 at .9. It is narrow and tall on the way, is squashed by
    /// the landing and has its own shape again at 1.1.
    /// </summary>
    private static readonly Clip ComesOut = new Clip()
        .Y(0, -CapsuleSize).Y(Swallowed, -CapsuleSize).Y(Swallowed + .22f, 60, EaseFunc.CubicEaseOut).Y(Lands, 0, EaseFunc.QuadraticEaseIn)
        .ScaleX(Swallowed, .8f).ScaleY(Swallowed, 1.15f).ScaleX(Swallowed + .22f, .94f).ScaleY(Swallowed + .22f, 1.08f)
        .ScaleX(Lands + .04f, 1.08f).ScaleY(Lands + .04f, .88f).ScaleX(Lands + .2f, 1).ScaleY(Lands + .2f, 1);

    /// <summary>It wobbles on the soft head.</summary>
    private static readonly Clip Waits = new Clip().Turn(.5f, 4).Turn(1.5f, -4).Turn(2, 0).Loop();

    private static readonly Clip Shakes = new Clip().Turn(.045f, 7).Turn(.135f, -7).Turn(.18f, 0).Loop();

    /// <summary>
    /// Ducks until .45 and springs up at .55, the very moment at which the closed picture gives way
    /// to the open one, so that the stretch covers the swap.
    /// </summary>
    private static readonly Clip BurstsOpen = CardBurst.Tremble(Bursts)
        .ScaleY(Bursts - .1f, .82f, EaseFunc.QuadraticEaseOut).ScaleX(Bursts - .1f, 1.1f, EaseFunc.QuadraticEaseOut)
        .ScaleY(Bursts, 1.1f).ScaleX(Bursts, .95f).ScaleY(Bursts + .14f, .94f).ScaleX(Bursts + .14f, 1.03f)
        .Of("Closed").Show().Hide(Bursts).Of("Opened").Hide().Show(Bursts);

    /// <summary>
    /// Played on the hollow around the chest and not on the chest itself, whose own scale is busy
    /// with BurstsOpen. It holds still until .85 and has shrunk to .62 at 1.17.
    /// </summary>
    private static readonly Clip MakesRoom = new Clip().Scale(Bursts + .3f, 1).Scale(Bursts + .62f, .62f, EaseFunc.BackEaseOut);

    /// <summary>
    /// Unseen until the burst, as the closed picture is still showing. Then it rises to 190 by .79,
    /// falls to -80 at 1.05, hops once to -52 and comes to rest at -84, while it shrinks to .45 and
    /// seems to fly away.
    /// </summary>
    private static readonly Clip LidFliesOff = new Clip()
        .Opacity(0, 0).Opacity(Bursts, 1, Ease.Hold)
        .X(Bursts, 0).X(Bursts + .5f, 184, EaseFunc.SineEaseOut)
        .Y(Bursts, 0).Y(Bursts + .24f, 190, EaseFunc.QuadraticEaseOut).Y(Bursts + .5f, -80, EaseFunc.QuadraticEaseIn).Y(Bursts + .62f, -52).Y(Bursts + .74f, -84)
        .Turn(Bursts, 0).Turn(Bursts + .5f, -508, EaseFunc.Linear)
        .Scale(Bursts, 1).Scale(Bursts + .5f, .45f);

    private static readonly Clip LightAppears = CardBurst.Flash(Bursts), FadesOut = new Clip().Opacity(.2f, 0, EaseFunc.Linear);

    private readonly Image closedPicture = new(), openPicture = new(), lidPicture = new();
    private readonly AlbumCard prizeCard1 = BuildPrize(), prizeCard2 = BuildPrize();
    private readonly Bar loadSlider = new() { Color = Palette.Marigold };
    private readonly Particles paperBits = new("celebration");
    private readonly Node[] gems = new Node[GemCount];
    private readonly Node chest, hollow, lid, cardTransform, light, scene, openButton, claimButton, doublePanel, openDelayPanel, questOverlay;
    private readonly Node[] cardPlaces;
    private readonly JellyHill pet;

    private GachaOpenPanel()
    {
        closedPicture.Style = openPicture.Style = lidPicture.Style = PictureStyle.WithEdge(8, CapsuleSize);
        // The pivot is at its foot, so that squashing and stretching leave it standing on the
        // head. The whole chest is a button too and does the same as openButton.
        chest = new("Chest", Rect.Centre(CapsuleSize, CapsuleSize).PivotAt(.5f, 0).Shift(0, -52))
        {
            new Button(Open), new Node("Closed", Rect.Fill()) { closedPicture }, new Node("Opened", Rect.Fill()) { openPicture }.Hidden(),
        };
        lid = new("Lid", JellyHill.At(0, -CapsuleSize / 2 + 72, CapsuleSize, CapsuleSize)) { lidPicture };
        hollow = Hollow.Build(JellyHill.At(0, 30, 250, 48), chest);
        pet = JellyHill.Build(HillTop, faceDown: 212, faceSize: .76f, "eager", hollow, lid).Get<JellyHill>()!;
        cardPlaces = [BuildCard("PrizeCard1", 170, 5, prizeCard1), BuildCard("PrizeCard2", 430, -5, prizeCard2)];
        // BuildCard returns the turning card, so its parent, the place that carries scale and
        // tilt, is what has to be added here.
        cardTransform = new("CardTransform", Rect.Fill()) { cardPlaces[0].Parent!, cardPlaces[1].Parent! };
        light = new("Light", Rect.OnBoard(300, 440, 680, 560).PivotAt(.5f, 0).Shift(0, -280)) { new Paper(CardBurst.Light) };
        scene = new("Scene", Rect.Fill()) { light, cardTransform, new Node("PaperBits", Rect.OnBoard(300, 640, 0, 0)) { paperBits }, pet.Node };
        // They all rest at the mouth, hidden, and FliesToMouth moves them by offsets that end at
        // 0.
        for (int i = 0; i < GemCount; i++) scene.Add(gems[i] = new Node("Gem", Rect.OnBoard(300, Mouth, 72, 72)) { new Image("marks/credit") }.Hidden());

        openButton = PaperButton.Primary("OpenButton", Rect.OnBoard(300, 1172, 290, 92), "Open!", Open);
        // Shares its spot with openButton, and the two panels below reach into the same area, so
        // only one of these may be active at a time.
        claimButton = PaperButton.Primary("ClaimButton", Rect.OnBoard(300, 1172, 300, 90), "Take both!", Claim);
        var noThanks = PaperButton.Quiet("NoThanksButton", Rect.OnBoard(300, 1240, 200, 56), "No, thanks", SkipDouble);
        noThanks.Add(new AndroidBackHandler());
        doublePanel = new("DoublePanel", Rect.Fill())
        {
            PaperButton.Video("DoubleButton", Rect.OnBoard(300, 1150, 330, 86), "One more!", TakeDouble), noThanks,
        };
        openDelayPanel = new("OpenDelayPanel", Rect.Fill())
        {
            new Node("LoadSlider", Rect.OnBoard(300, 1150, 330, 28)) { loadSlider },
            new Node("Text", Rect.OnBoard(300, 1196, 400, 30)) { new Label("Tickle, tickle...", TextStyle.OnJelly with { Size = 18 }) },
        };
        questOverlay = new("QuestOverlay", Rect.OnBoard(300, 150, 380, 74))
        {
            new Paper(PaperStyle.Ribbon), new Node("Text", Rect.Fill(12, 0, 12, 8)) { new Label("Great cooking!", TextStyle.Ribbon) },
        };
    }

    public static Node Build()
    {
        var panel = new GachaOpenPanel();
        return new("GachaOpenPanel", Rect.Fill())
        {
            panel, new ModalPanel(), new TouchArea(),
            new Node("Dim", Rect.Fill()) { new RoomDimmer() }, new Node("Beams", Rect.OnBoard(300, 600, 0, 0)) { new Beams() },
            panel.scene, panel.questOverlay, panel.openButton, panel.claimButton, panel.doublePanel, panel.openDelayPanel,
        };
    }

    /// <summary>The pet opens its mouth for the gems that a capsule costs. <see cref="Show"/> goes on from there.</summary>
    public void EatGems()
    {
        Node.Active = true;
        HideAll();
        pet.Mood = "ah";
        pet.Interest = gems[0];
        var counter = Stage.Scenes.Get<CreditsPanel>()!.Node.Find("CreditIcon")!;
        // The clip moves a gem relative to where it rests, so the counter's place is brought into
        // the scene's coordinates and the resting place taken off. One gem can stand for all,
        // since they rest at the same point.
        var from = scene.FromWorld(Node.GetInParents<Canvas>()!.Over(counter)) - gems[0].LocalPosition;
        for (int i = 0; i < GemCount; i++)
        {
            gems[i].Active = true;
            gems[i].Play(FliesToMouth(new(from.X, from.Y), i * GemsApart));
        }
        AudioManager.Instance.Play("GemClick");
    }

    private static AlbumCard BuildPrize()
    {
        var card = AlbumCard.Build(Rect.Centre(AlbumCard.Width, AlbumCard.Height));
        card.SetAsZoomed();
        return card;
    }

    /// <summary>
    /// Scale and tilt sit on the outer place, so that clips played on the returned card do not
    /// overwrite them.
    /// </summary>
    private static Node BuildCard(string name, float x, float angle, AlbumCard prize)
    {
        var card = TurningCard.Build(name, Rect.Centre(AlbumCard.Width, AlbumCard.Height), prize.Node, new Image("prizes/card-back") { Stretches = true, Style = PictureStyle.WithEdge(6, AlbumCard.Height) });
        var place = new Node("Place", Rect.OnBoard(x, CardsMiddle, 0, 0)) { card };
        (place.Scale, place.Angle) = (CardScale, angle);
        return card;
    }

    /// <summary>
    /// A gem stays invisible until its start, drifts 24 aside and then swings in. At seven tenths
    /// of the flight it is still 20 above the mouth, and it drops in from there, shrinking to .4
    /// before it hides itself.
    /// </summary>
    private static Clip FliesToMouth(Vector2 from, float start) => new Clip()
        .Opacity(0, 0).Opacity(start, 1, Ease.Hold)
        .X(0, from.X).X(start, from.X).X(start + GemFlight * .55f, from.X + 24).X(start + GemFlight, 0, EaseFunc.SineEaseOut)
        .Y(0, from.Y).Y(start, from.Y).Y(start + GemFlight * .7f, 20, EaseFunc.SineEaseIn).Y(start + GemFlight, 0, EaseFunc.SineEaseOut)
        .Scale(start, .8f).Scale(start + GemFlight * .7f, 1.1f).Scale(start + GemFlight, .4f)
        .Turn(start, -10).Turn(start + GemFlight, 60)
        .ThenHide();

    private void HideAll()
    {
        // The pet stays, as it is on stage from the first gem to the last card.
        foreach (var piece in (Node[])[chest, lid, light, cardTransform, openButton, claimButton, doublePanel, openDelayPanel, questOverlay, .. gems]) piece.Active = false;
    }

    private void ShowClosed()
    {
        // Has to come first, or it would switch off again what is turned on below. The lid stays
        // hidden until PlayOpening.
        HideAll();
        // The lid's name is null for a design whose lid stays on.
        var art = CapsuleArt.Now;
        (closedPicture.Name, openPicture.Name, lidPicture.Name) = (art.Closed, art.Open, art.Lid);
        chest.Active = true;
        questOverlay.Active = sourceOwner == GachaSource.Quest;
        openButton.Active = true;
        // The button is active at once but slaps on only at 1.1, when the capsule has settled.
        openButton.Play(Motions.SlapOnAfter(Lands + .2f));
        Run(BringForth());
    }

    private IEnumerator<Wait> BringForth()
    {
        pet.Interest = chest;
        pet.Mood = "chew";
        AudioManager.Instance.Play("PetGulp");
        var coming = chest.Play(ComesOut);
        yield return Wait.Seconds(Swallowed);
        pet.Mood = "surprised";
        AudioManager.Instance.Play("PetPlop");
        // Brings the time to .9, the landing in ComesOut, so the pet dips just as the weight
        // arrives.
        yield return Wait.Seconds(Lands - Swallowed);
        pet.Dip();
        pet.Mood = "eager";
        AudioManager.Instance.Play("JellyPlop");
        yield return coming;
        // The player may have opened it during the fall. Without this check the wobble would take
        // the place of the clip that the chest plays by then.
        if (openButton.Active) chest.Play(Waits);
    }

    private void ShowWaiting(bool isWaiting)
    {
        openDelayPanel.Active = isWaiting;
        // Ending the wait only takes the panel away; the shaking goes on until PlayOpening gives
        // the chest its next clip.
        if (!isWaiting) return;
        pet.Mood = "giggle";
        chest.Play(Shakes);
    }

    /// <summary>
    /// Expects both cards to be filled already, as it merely reveals them and reads from them which
    /// sound to play. The burst comes at .55, the card sounds at 1.31 and 1.49, and it ends at
    /// 1.79.
    /// </summary>
    private IEnumerator<Wait> PlayOpening()
    {
        pet.Mood = "surprised";
        chest.Play(BurstsOpen);
        hollow.Play(MakesRoom);
        // HideAll has switched these off, so they are turned on before their clips play.
        lid.Active = light.Active = cardTransform.Active = true;
        lid.Play(LidFliesOff);
        light.Play(LightAppears);
        // Both cards start from the middle of the board: their places are at 170 and 430, each 130
        // away from 300. The offsets are divided by CardScale because the place enlarges them
        // again, so 130 / 1.45, about 90, becomes 130 on the board. The second card follows .18
        // later.
        for (int i = 0; i < cardPlaces.Length; i++)
            cardPlaces[i].Play(CardBurst.ShootOut(Bursts + i * SecondCard, new((i == 0 ? 130 : -130) / CardScale, -270 / CardScale)));
        AudioManager.Instance.Play("ParcelHop");
        yield return Wait.Seconds(Bursts);
        pet.Mood = "wow";
        pet.Interest = cardPlaces[0];
        pet.Dip();
        paperBits.Play();
        AudioManager.Instance.Play("ChestOpen");
        yield return Wait.Seconds(CardFlight);
        PlayCardAudio(prizeCard1);
        yield return Wait.Seconds(SecondCard);
        PlayCardAudio(prizeCard2);
        pet.Mood = "joy";
        yield return Wait.Seconds(.3f);
    }

    private static void PlayCardAudio(AlbumCard card) => AudioManager.Instance.Play(card.IsGolden ? "GoldCardJump" : "CardJump");

    private void Leave() => Farewell.Hide(Node, FadesOut);
}
