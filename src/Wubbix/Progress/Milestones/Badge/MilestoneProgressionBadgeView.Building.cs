/*
 * Builds the node tree of the badge. The constructor hangs the ring, icon, effects and cards in
 * badgeHolder, which starts hidden until Show turns it on; Build then puts that holder, the
 * component and the tutorial's pointer under one outer node. Cards follow the order of the reward
 * thresholds, and RefreshCards relies on that when it pairs card i with path reward i.
 */
namespace Wubbix.Progress;

/// <summary>What the badge is made of.</summary>
public sealed partial class MilestoneProgressionBadgeView
{
    private const float Size = 130, RingSize = 121, RingThickness = 14, IconSize = 88, FromTop = 84;

    // The cards stand on the ring, at 3, 6 and 9 o'clock.
    private const float CardsRadius = 67;

    private readonly MPBadgeCard[] cards = [.. MPRewardsService.Thresholds.Select((threshold, i) => new MPBadgeCard(i, threshold, CardsRadius))];
    private readonly Gauge slider = new(RingThickness) { Color = Palette.DeepRose };
    private readonly Image icon = new();
    private readonly Particles tipSparkles = new("badge-filling"), landing = new("coin-landed");
    private readonly Node badgeHolder, tip, flyPosition;

    public MilestoneProgressionBadgeView()
    {
        // RingSize less RingThickness is 107, so the sparkles at the top edge lie 53.5 from the
        // centre, halfway through the ring's stroke. FillTo turns this node to carry them round.
        tip = new("Tip", Rect.Centre(RingSize - RingThickness, RingSize - RingThickness)) { new Node("Sparkles", Rect.Top(0, 0)) { tipSparkles } };
        flyPosition = new("FlyPosition", Rect.Centre(0, 0)) { landing };
        badgeHolder = new Node("BadgeHolder", Rect.Fill())
        {
            new Paper(PaperStyle.Disc), new Button(OnPress) { Margin = 10 }, new ButtonSound(),
            new Node("Slider", Rect.Centre(RingSize, RingSize)) { slider },
            tip,
            new Node("BadgeIconHolder", Rect.Centre(IconSize, IconSize)) { new Node("Icon", Rect.Fill()) { icon } },
            flyPosition,
        }.Hidden();
        foreach (var card in cards) badgeHolder.Add(card.Node);
    }

    public static Node Build()
    {
        var badge = new MilestoneProgressionBadgeView();
        // The component sits beside badgeHolder, not inside it, so hiding the holder doesn't
        // switch off the node on which SetProgress runs its tween.
        return new("MilestoneBadge", Rect.Top(Size, Size).PivotAt(.5f, .5f).Shift(0, -FromTop)) { badge, badge.badgeHolder, badge.PointerPosition };
    }
}
