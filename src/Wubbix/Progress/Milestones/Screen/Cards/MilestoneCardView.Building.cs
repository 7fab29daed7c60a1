/*
 * Builds the node tree of a card and fills it with a reward. Front and back take up the same space
 * and ShowFace leaves one of them active, so TurnsOver has only to narrow the card, swap the faces
 * and widen it again. Setup and OnClaimed call ShowReward, which picks the paper, the picture and
 * the badge.
 */
namespace Wubbix.Progress;

/// <summary>What the card shows.</summary>
public sealed partial class MilestoneCardView
{
    public const float Width = 100, Height = 124;

    private const float PictureSize = 80, CheckSize = 38, FilmSize = 46, Turning = .11f;

    private static readonly Clip TurnsOver = new Clip()
        .ScaleX(Turning, 0, EaseFunc.QuadraticEaseIn).Call(nameof(ShowFace)).ScaleX(2 * Turning, 1, EaseFunc.BackEaseOut);

    private readonly Paper paper = new(CardPaper.Food.Plain);
    private readonly Image icon = new(), check = new("marks/check"), rvBadge = new("marks/play-video");
    private readonly Node front, back;

    private MilestoneCardView()
    {
        // Checkmark and RVBadge share one place, 36 and -49 from the centre, because ShowReward
        // shows just one of them.
        front = new("Front", Rect.Fill())
        {
            paper,
            new Node("Icon", Rect.Centre(PictureSize, PictureSize)) { icon },
            new Node("Checkmark", Rect.Centre(CheckSize, CheckSize).Shift(Width / 2 - 14, 13 - Height / 2)) { check },
            new Node("RVBadge", Rect.Centre(FilmSize, FilmSize).Shift(Width / 2 - 14, 13 - Height / 2)) { rvBadge },
        };
        back = new("Back", Rect.Fill()) { new Image("milestones/card-face-down") { Style = PictureStyle.WithEdge(6, Height) } };
    }

    public static MilestoneCardView Build(string name)
    {
        var card = new MilestoneCardView();
        _ = new Node(name, Rect.Centre(Width, Height)) { card, new Button(card.OnCardClicked), new ButtonSound(), card.back, card.front, card.PointerPosition };
        return card;
    }

    /// <summary>
    /// Reads isRvLocked, so callers set that first. A reward that isn't an element gets the feature
    /// paper.
    /// </summary>
    private void ShowReward(MilestoneRewardData reward)
    {
        paper.Style = (reward.Reward is MPCreateElementReward { Element: var element } ? CardPaper.Of(element.Type) : CardPaper.Feature).Plain;
        icon.Show(reward.Reward);
        check.Node.Active = !isRvLocked;
        rvBadge.Node.Active = isRvLocked;
    }
}
