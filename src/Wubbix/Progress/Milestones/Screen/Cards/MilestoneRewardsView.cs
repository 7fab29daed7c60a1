/*
 * Builds and drives the box at a milestone, with a pooled icon on one side and up to three cards
 * on the other. Build makes the nodes once; Setup, ApplyTheme and ApplyLayout then fill, colour
 * and mirror them, and can be called again. For the opening, PrepareCardsReveal comes before
 * AnimateCardsReveal. Cards with nothing to show stay in the array but are inactive, so the
 * lookups skip them.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>The box at a milestone: its icon, and the cards that the player gets on arrival.</summary>
public sealed class MilestoneRewardsView : Component
{
    private const float Width = 560, Height = 210, Border = 13, CardScale = .92f, CardDistance = 110, IconScale = 1.98f;
    private const int MostCards = 3;

    private static readonly Vector2 IconPosition = new(-176, 16), CardsPosition = new(97, 0);

    /// <summary>
    /// Frame, Ground and Dent are drawn in the plain paper colour, because ApplyTheme colours them
    /// through Tint.
    /// </summary>
    private static readonly PaperStyle Frame = new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 42), Palette.Paper));
    private static readonly PaperStyle Edge = new(sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 42), new Cut(Palette.Paper) { Edge = 8 }.Floating(9, .4f)));
    private static readonly PaperStyle Ground = new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 30), Palette.Paper));
    private static readonly PaperStyle Dent = new(sheet => sheet.Fill(Sheet.Round(sheet.Width - 4, sheet.Height - 4, 20), Palette.Paper));

    /// <summary>Rays that come from the icon, a little lighter than the ground.</summary>
    private static readonly PaperStyle Shine = new(sheet =>
    {
        var canvas = sheet.Canvas;
        using var inside = SKPath.ParseSvgPathData(Sheet.Round(sheet.Width, sheet.Height, 30));
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Paper.WithAlpha(100) };
        canvas.ClipPath(inside, SKClipOperation.Intersect, true);
        // Twelve wedges of 15 degrees, with gaps as wide. The radius of 700 reaches past the far
        // side of the box, which is 456 from the icon.
        for (int angle = 0; angle < 360; angle += 30)
            canvas.DrawArc(new(IconPosition.X - 700, -700, IconPosition.X + 700, 700), angle, 15, true, paint);
    });

    private static readonly Clip CatchesIcon = new Clip().Y(.07f, -6, EaseFunc.QuadraticEaseOut).Y(.3f, 0, EaseFunc.BackEaseOut);

    private readonly Paper border = new(Frame), fill = new(Ground);
    private readonly Node shine = new("Shine", Rect.Fill()) { new Paper(Shine) };
    /// <summary>
    /// CardsContainer is scaled by .92, so distances in it are divided by that: 110 / .92 - 100
    /// leaves a gap of about 19.6, and the cards end up 110 apart.
    /// </summary>
    private readonly Grid grid = new(MilestoneCardView.Width, MilestoneCardView.Height)
    {
        Columns = MostCards, Align = new(.5f), Spacing = new(CardDistance / CardScale - MilestoneCardView.Width, 0),
    };

    private readonly MilestoneCardView[] cards = new MilestoneCardView[MostCards];
    private readonly Paper[] dents = new Paper[MostCards];
    private PooledItem? icon;

    private MilestoneRewardsView() { }

    public Node IconContainer { get; } = new("IconContainer", Rect.Centre(0, 0));
    public Node CardsContainer { get; } = new("CardsContainer", Rect.Centre(MostCards * CardDistance / CardScale, MilestoneCardView.Height));

    public static MilestoneRewardsView Build(Rect place)
    {
        var box = new MilestoneRewardsView();
        place.Size = new(Width, Height);
        _ = new Node("RewardsBox", place)
        {
            box, new Paper(Edge),
            new Node("PanelBorder", Rect.Fill()) { box.border, new Node("Fill", Rect.Fill(Border)) { box.fill, box.shine } },
            box.CardsContainer, box.IconContainer,
        };
        box.CardsContainer.Add(box.grid);
        box.CardsContainer.Scale = CardScale;
        for (int i = 0; i < MostCards; i++)
        {
            box.cards[i] = MilestoneCardView.Build("Card" + i);
            box.CardsContainer.Add(new Node("Place" + i, Rect.Centre(MilestoneCardView.Width, MilestoneCardView.Height)) { (box.dents[i] = new(Dent)), box.cards[i].Node });
        }
        return box;
    }

    /// <summary>Cards whose reward is hidden leave no gap.</summary>
    public void Setup(MilestoneRewardData?[] rewards, MilestoneReplay shown)
    {
        for (int i = 0; i < MostCards; i++)
        {
            // Missing entries count as null and hide their card; entries after the third are left
            // out.
            cards[i].Setup(rewards.ElementAtOrDefault(i), shown);
            // The place is hidden with its card, because the dent belongs to the place.
            cards[i].Node.Parent!.Active = cards[i].Node.Active;
        }
        grid.Rebuild();
    }

    public void ApplyTheme(ThemeData theme, ThemeColorData colors, MilestoneItemsPool pool)
    {
        if (icon is not null) pool.Release(icon);
        icon = pool.Acquire(theme.MilestoneIcon, IconContainer, IconScale);
        // MilestoneIconView greys the pooled icons that it shows, so a reused one may still be
        // grey.
        icon.Badge.SetGrayedOut(false);
        border.Tint = colors.RewardsBorderColor;
        fill.Tint = colors.RewardsBackgroundColor;
        foreach (var dent in dents) dent.Tint = colors.RewardsBorderColor.WithAlpha(102);
    }

    /// <summary>The icon stands at the side where the road comes in.</summary>
    public void ApplyLayout(bool mirrored)
    {
        // Positions come from the constants and aren't flipped in place, so a repeated call
        // changes nothing. Mirrored, the icon goes from -176 to 176 and the cards from 97 to -97.
        var mirror = new Vector2(mirrored ? -1 : 1, 1);
        IconContainer.Rect!.Position = IconPosition * mirror;
        CardsContainer.Rect!.Position = CardsPosition * mirror;
        shine.LocalScale = new(mirror, 1);
        // On either side, the first card lies farthest from the icon.
        grid.StartCorner = mirrored ? Corner.UpperLeft : Corner.UpperRight;
    }

    /// <summary>
    /// Gives the first visible card from index on, or null: with card 0 hidden, GetCard(0) gives
    /// card 1 if that is visible.
    /// </summary>
    public MilestoneCardView? GetCard(int index) => Array.Find(cards[index..], card => card.Node.Active);
    public MilestoneCardView? GetCard(MilestoneRewardData reward) => Array.Find(cards, card => card.Node.Active && reward.Equals(card.RewardData));

    /// <summary>An icon has dropped into the box.</summary>
    public void CatchIcon() => Node.Play(CatchesIcon);

    public void PrepareCardsReveal()
    {
        foreach (var card in cards) card.PrepareReveal(MPAnimationType.MilestoneReward);
    }

    /// <summary>One card after the other.</summary>
    public async Task AnimateCardsReveal(RevealStage stage, CancellationToken stop)
    {
        // Each card is awaited, because they share the middle of the stage and its sun.
        foreach (var card in cards)
            if (card.Node.Active) await card.PlayRevealAnimation(MPAnimationType.MilestoneReward, stage, stop);
    }
}
