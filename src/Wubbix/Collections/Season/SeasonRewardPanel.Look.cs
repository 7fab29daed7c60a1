/*
 * Lays out the season's card game and plays its scenes. ShowLook dresses the panel for a season
 * and keeps the card back; Deal then puts all cards face down and can run again for new cards
 * without another ShowLook. Reveal follows a pick: the chosen card comes to the middle, the others
 * turn over at the sides, and Celebrate brings the buttons once that can be seen. Which rewards
 * lie on the cards is settled before Deal.
 */
using System.Numerics;

namespace Wubbix.Collections;

/// <summary>Four cards over the dressed-up pet.</summary>
public sealed partial class SeasonRewardPanel
{
    private const float HillTop = 938, RiseForButtons = 72;

    private static readonly Vector2 Middle = new(300, 490);

    private static readonly (Vector2 Place, float Angle)[] Places = [(new(195, 402), 4), (new(405, 396), -3), (new(195, 644), -3), (new(405, 650), 4)];
    /// <summary>
    /// Runs parallel to Places: the same index is the same card, so both need the same number of
    /// entries. Lost cards go to the edge on their own side and leave the middle free.
    /// </summary>
    private static readonly Vector2[] LostPlaces = [new(82, 372), new(518, 372), new(82, 640), new(518, 640)];

    private static readonly Clip MakesRoom = new Clip().Y(.3f, RiseForButtons).Of("Face").Scale(.3f, .78f).Y(.3f, 22);
    private static readonly Clip Leaves = new Clip().Opacity(.2f, 0, EaseFunc.Linear).Scale(.2f, 1.04f);

    private readonly SeasonRewardItem[] rewardItems;
    private readonly Label title = new(TextStyle.Ribbon with { SmallestSize = 18 }), datesText = new(TextStyle.Small with { Size = 15.5f, Color = Palette.Paper, Weight = 140 });
    private readonly Node ground = new("Ground", Rect.Fill()), loose = new("Loose", Rect.Fill()), cardsHolder = new("CardsHolder", Rect.Fill()), claimButton, anotherButton;
    /// <summary>
    /// Given to the hill when it is built and filled only by ShowLook, so that the season can
    /// change what the pet wears.
    /// </summary>
    private readonly Node wornPlace = new("Worn", JellyHill.At(0, 0, 0, 0));
    private readonly Particles paperBits = new("celebration");
    private readonly JellyHill pet;
    private string cardBack = "";

    private SeasonRewardPanel()
    {
        // The phases are 0, .25, .5 and .75, which spreads the hovering of four cards evenly.
        rewardItems = [.. Places.Select((p, i) => SeasonRewardItem.Build(p.Place, LostPlaces[i], p.Angle, i / (float)Places.Length, OnSelectReward))];
        foreach (var item in rewardItems) cardsHolder.Add(item.Node);
        pet = JellyHill.Build(HillTop, faceDown: 162, faceSize: .74f, "eager", wornPlace).Get<JellyHill>()!;
        claimButton = PaperButton.Primary("ClaimButton", Rect.OnBoard(300, 1164, 300, 84), "Take it!", OnClaim);
        anotherButton = PaperButton.Offer("AnotherButton", Rect.OnBoard(300, 1254, 250, 62), "marks/play-video", new("New cards", TextStyle.Button), TakeAnother);
    }

    public static Node Build()
    {
        var panel = new SeasonRewardPanel();
        return new("SeasonRewardPanel", Rect.Fill())
        {
            panel, new ModalPanel(), new CoinsInFront(), new TouchArea(), panel.ground,
            new Node("Ribbon", Rect.OnBoard(300, 174, 386, 74)) { new Paper(PaperStyle.Ribbon), new Node("Title", Rect.Fill(12, 0, 12, 8)) { panel.title } },
            new Node("DatesText", Rect.OnBoard(300, 246, 180, 40)) { new Paper(PaperStyle.RoundQuiet), new Node("Text", Rect.Fill(0, 0, 0, 4)) { panel.datesText } },
            panel.loose, panel.pet.Node, new Node("PaperBits", Rect.OnBoard(Middle.X, Middle.Y, 0, 0)) { panel.paperBits }, panel.cardsHolder,
            panel.claimButton, panel.anotherButton,
        };
    }

    public override void Hide() => Farewell.Hide(Node, Leaves);

    private void ShowLook(SeasonLook look)
    {
        // These three hold what the season brings. They are emptied first, or a second showing
        // would pile its scenery on top of the old one.
        foreach (var place in (Node[])[ground, loose, wornPlace]) place.DestroyChildren();
        ground.Add(SeasonScenery.Build(look));
        loose.Add(SeasonScenery.BuildThings(look));
        wornPlace.Add(new Node("Picture", Rect.Centre(look.Worn.Size, look.Worn.Size).Shift(0, -look.Worn.Y)) { new Image(look.Worn.Picture) { Style = PictureStyle.WithEdge(6, look.Worn.Size) } });
        title.Text = look.Title;
        cardBack = look.CardBack;
    }

    private void Deal()
    {
        claimButton.Active = anotherButton.Active = false;
        pet.Mood = "eager";
        pet.Interest = null;
        // Brings the pet back down, as Reveal had raised it to make room for the buttons. On the
        // first deal it is there already.
        pet.Node.Play(new Clip().Y(.3f, 0));
        // The cards come one after another, at .2, .29, .38 and .47 seconds.
        for (int i = 0; i < rewardItems.Length; i++) rewardItems[i].Reset(cardBack, .2f + .09f * i);
        AudioManager.Instance.Play("CardsDraw");
    }

    private void Reveal(SeasonRewardItem picked)
    {
        // Without this, cards that were added later would cover the picked one on its way to the
        // middle. The order in rewardItems doesn't change.
        picked.Node.BringToFront();
        picked.Select(Middle);
        int lost = 0;
        foreach (var item in rewardItems)
            if (item != picked) item.Lose(.8f + .2f * ++lost);
        pet.Interest = picked.Node;
        pet.Node.Play(MakesRoom);
        Run(Celebrate(picked));
    }

    private IEnumerator<Wait> Celebrate(SeasonRewardItem picked)
    {
        // The card has turned its face to the player at .25 seconds, so sound and paper come just
        // after. The buttons follow when a full second has passed.
        yield return Wait.Seconds(.3f);
        AudioManager.Instance.Play("GoldCardJump");
        paperBits.Play();
        pet.Mood = "joy";
        yield return Wait.Seconds(.7f);
        claimButton.Appear();
        // Decided anew for each pick, since it depends on the kind of reward and on how many deals
        // there were.
        anotherButton.Active = MayTakeAnother(picked);
        anotherButton.Play(Motions.SlapOnAfter(.15f));
    }
}
