/*
 * Shows one level as a numbered star with a bar towards the level before it. Build puts the parts
 * held in the fields into one node tree, and LevelMap then sets the number and the two fillings.
 * Whether the rewards panel appears depends on LevelUpRewards.AreShown, which is asked at the
 * start and again whenever rewards are set.
 */
namespace Wubbix.Progress;

/// <summary>One level of the strip: its star, the way that leads there, and perhaps what it brings.</summary>
public sealed class LevelMapBadge : Component
{
    /// <summary>
    /// The setters write 1 or 0, but the getters count anything above .9 as full.
    /// </summary>
    private const float Full = .9f, Size = 84;

    private static readonly TextStyle Number = new(17) { Weight = 160 };

    private readonly Label levelNumber = new(Number);
    private readonly Bar slider = new() { Color = Palette.DeepRose };
    private readonly Image badgeFill = new("marks/star") { Fill = ImageFill.FromBottom };
    private readonly LevelUpRewards rewards = LevelUpRewards.Build();

    public int Level { get; private set; }

    public bool IsBarFull
    {
        get => slider.Value > Full;
        set => slider.Value = value ? 1 : 0;
    }

    public bool IsBadgeFull
    {
        get => badgeFill.Amount > Full;
        set => badgeFill.Amount = value ? 1 : 0;
    }

    /// <param name="distance">To the badge before, which the way comes from.</param>
    public static LevelMapBadge Build(string name, float distance)
    {
        var badge = new LevelMapBadge();
        // The new node need not be kept, since callers reach it through badge.Node. At distance
        // 116 the bar is 116 - 84 + 24 = 56 wide and centred 58 to the left, halfway to the badge
        // before. The gap there is only 32, so the bar reaches 12 under each disc.
        _ = new Node(name, Rect.Centre(Size, Size))
        {
            badge,
            new Node("Slider", Rect.Centre(distance - Size + 24, 18).Shift(-distance / 2, 0)) { badge.slider },
            new Node("Disc", Rect.Fill()) { new Paper(PaperStyle.Disc) },
            new Node("Badge", Rect.Centre(62, 62)) { new Image("marks/star-empty") },
            new Node("BadgeFill", Rect.Centre(62, 62)) { badge.badgeFill },
            new Node("LevelNumber", Rect.Fill(0, 6, 0, 0)) { badge.levelNumber },
            badge.rewards.Node,
        };
        return badge;
    }

    public void SetLevel(int level)
    {
        // Zero is refused as well, before anything is changed.
        if (level <= 0) throw new ArgumentException("Level cannot be less than zero");
        Level = level;
        levelNumber.Show(level);
        // No way leads to level 1, so its bar is hidden.
        slider.Node.Active = level > 1;
    }

    /// <returns>Whether levels show what they bring.</returns>
    public bool TryEnableRewards() => rewards.Node.Active = LevelUpRewards.AreShown;

    /// <summary>
    /// Cards are made only while rewards are switched on; otherwise the panel is hidden and the
    /// elements are not looked at.
    /// </summary>
    public void SetLevelRewards(IReadOnlyList<CreateElement> elements)
    {
        if (TryEnableRewards()) rewards.UpdateRewardCards(elements);
    }

    /// <summary>
    /// Holds only until TryEnableRewards runs again, which decides anew by the setting.
    /// </summary>
    public void HideRewardsPanel() => rewards.Node.Active = false;

    protected override void OnStart() => TryEnableRewards();
}
