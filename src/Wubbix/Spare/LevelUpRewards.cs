/*
 * Shows a framed card with one randomly chosen element that a level brings. Build sets up the
 * frame and an empty container, and UpdateRewardCards fills the container and tints the frame.
 * LevelMapBadge owns the panel and asks AreShown before it has a card made.
 */
using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>A card above a level with one of the things that it brings.</summary>
public sealed class LevelUpRewards : Component
{
    private static readonly SKColor[] CARDS_COLORS = [new(0xFFE8270F), new(0xFFFF9000), new(0xFF984DFF), new(0xFF00C100), new(0xFF00A8F7)];

    private static readonly PaperStyle Frame = new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 30), SKColors.White));

    private readonly Paper outline = new(Frame);
    private readonly Node container = new("Rewards", Rect.Fill(12));

    /// <summary>
    /// Read afresh on each call. Only the value 1 shows rewards, so the default of 0 keeps them
    /// hidden.
    /// </summary>
    public static bool AreShown => FirebaseHelper.GetInt("LevelUpShowRewardsMode", 0) == 1;

    public static LevelUpRewards Build()
    {
        var rewards = new LevelUpRewards();
        _ = new Node("LevelUpRewards", Rect.Centre(100, 100).Shift(0, 108)) { rewards, new Node("Outline", Rect.Fill()) { rewards.outline }, rewards.container };
        return rewards;
    }

    public void UpdateRewardCards(IReadOnlyList<CreateElement> elements)
    {
        // The earlier card is removed first, so that repeated updates don't pile up cards.
        container.DestroyChildren();
        var card = NewItemCard.Build(Rect.Fill());
        container.Add(card.Node);
        card.SetElement(ChooseReward(elements));
        outline.Tint = GameUtils.RandomItem(CARDS_COLORS);
    }

    /// <summary>Anything but a colour, if luck will have it.</summary>
    private static CreateElement ChooseReward(IReadOnlyList<CreateElement> elements)
    {
        // Makes as many draws as there are elements, and the same one can come up again. With one
        // non-colour among four and even draws, all four miss it with a chance of .75 to the
        // fourth, about .32.
        for (int i = 0; i < elements.Count; i++)
            if (GameUtils.RandomItem(elements) is { Type: not CreateElement.ElemType.color } element) return element;
        // Reached when no draw gave a non-colour; the first element is then taken, whatever its
        // type. The list must not be empty, or this access fails.
        return elements[0];
    }
}
