/*
 * Keeps one card of the season's game, both what it holds and how it moves. A deal first sets the
 * content with SetCoins, SetAsset or SetType and then calls Reset, which lays the card down and
 * lets it be pressed. After a pick it goes one of two ways, Select or Lose, and both lock the
 * button until the next Reset. The outer node moves and tilts while the inner card hovers, scales
 * and turns over, so the two motions don't disturb each other.
 */
using System.Globalization;
using System.Numerics;
using static Wubbix.Collections.DailyRewardItem;

namespace Wubbix.Collections;

/// <summary>One of the season's cards. It lies on its face until a card has been picked.</summary>
public sealed class SeasonRewardItem : Component
{
    /// <summary>
    /// AsBack and AsLost are shares of the full card size. The card rests at AsBack, so clips that
    /// change its size divide by it: 1 / .75 brings it to full size, .52 / .75 to the size of a
    /// lost card.
    /// </summary>
    private const float Width = 244, Height = 284, AsBack = .75f, AsLost = .52f, HoverSeconds = 2.6f;

    private readonly NewItemCard face = NewItemCard.Build(Rect.Fill(), hasName: true);
    private readonly Image back = new() { Stretches = true, Style = PictureStyle.WithEdge(11, Height) };
    private readonly Node card, oldPaper;
    private readonly Clip hover;
    private readonly Vector2 place, lostPlace;
    private Button button = null!;

    private SeasonRewardItem(Vector2 place, Vector2 lostPlace, float phase)
    {
        (this.place, this.lostPlace) = (place, lostPlace);
        card = TurningCard.Build("Card", Rect.Centre(Width, Height), face.Node, back);
        oldPaper = new Node("OldPaper", Rect.Fill()) { new Paper(PaperStyle.Tile(Palette.Sand, Palette.Sand, 24)) }.Hidden();
        face.Node.Add(oldPaper);
        hover = Hover(phase);
    }

    /// <summary>
    /// Says which of the others counts: Asset is set only for RewardType.Asset and null otherwise,
    /// while CoinsAmount means something only for RewardType.Coins, since the other setters leave
    /// the old number in place.
    /// </summary>
    public RewardType Type { get; private set; }
    public int CoinsAmount { get; private set; }
    public CreateElement? Asset { get; private set; }

    /// <summary>Where its coins fly from.</summary>
    public Node CoinIconPos => card;

    /// <param name="place">On the drawing board.</param>
    /// <param name="lostPlace">Where the card goes when it hasn't been picked.</param>
    /// <param name="phase">The cards hover out of step: 0 to 1.</param>
    public static SeasonRewardItem Build(Vector2 place, Vector2 lostPlace, float angle, float phase, Action<SeasonRewardItem> press)
    {
        var item = new SeasonRewardItem(place, lostPlace, phase);
        item.card.Scale = AsBack;
        item.button = new(() => press(item));
        // The pressable area has the size of the card as it lies there, 183 by 213, not its full
        // size.
        var node = new Node("SeasonRewardItem", Rect.OnBoard(place.X, place.Y, Width * AsBack, Height * AsBack)) { item, item.button, new ButtonSound("CardJump"), item.card };
        node.Angle = angle;
        return item;
    }

    public void SetCoins(int coins, CoinsTier tier)
    {
        (Type, CoinsAmount, Asset) = (RewardType.Coins, coins, null);
        face.SetThing(tier.Picture(), coins.ToString("N0", CultureInfo.InvariantCulture), CardPaper.Coins);
    }

    public void SetAsset(CreateElement element)
    {
        (Type, Asset) = (RewardType.Asset, element);
        face.SetElement(element);
    }

    /// <param name="type">A bag or a sticker.</param>
    public void SetType(RewardType type)
    {
        (Type, Asset) = (type, null);
        face.SetThing(type.Picture(), type == RewardType.Sticker ? "Sticker" : "Big bag", CardPaper.Feature);
    }

    public void Reset(string cardBack, float after)
    {
        back.Name = cardBack;
        oldPaper.Active = false;
        button.Interactable = true;
        Node.Play(Motions.SlapOnAfter(after));
        card.Play(hover);
    }

    /// <summary>Comes to the middle while it turns over.</summary>
    public void Select(Vector2 middle)
    {
        button.Interactable = false;
        // The board counts y downwards and a clip moves upwards, so y is taken the other way
        // round: from (195, 402) to (300, 490) the way is (105, -88).
        var way = new Vector2(middle.X - place.X, place.Y - middle.Y);
        // Takes back the card's own tilt and leaves 3 degrees: a card at 4 turns by -1.
        Node.Play(new Clip().Move(.45f, way, EaseFunc.SineEaseInOut).Turn(.45f, -Node.Angle + 3));
        card.Play(Flip(0, .5f, 1 / AsBack));
    }

    /// <summary>Shows what the player could have had, and goes the way of old paper.</summary>
    public void Lose(float delay)
    {
        button.Interactable = false;
        oldPaper.Active = true;
        // The paper stays unseen until delay + .4, just after the turn has ended at delay + .35,
        // then fades in to half strength.
        oldPaper.Play(new Clip().Opacity(0, 0).Opacity(delay + .4f, 0).Opacity(delay + .9f, .5f));
        var way = new Vector2(lostPlace.X - place.X, place.Y - lostPlace.Y);
        Node.Play(new Clip().Move(.4f, way, EaseFunc.SineEaseInOut));
        card.Play(Flip(delay, .35f, AsLost / AsBack));
    }

    /// <summary>Grows or shrinks at once, and turns over later.</summary>
    private static Clip Flip(float at, float seconds, float size)
    {
        // The width is 0 at the middle, and there the back is hidden, so the change of sides isn't
        // seen. For Select the middle is .25 and the end .5. The key for the full width has to
        // come before the middle, hence the Min: .24 for Select, .4 for a card that turns later.
        float middle = at + seconds / 2, end = at + seconds;
        return new Clip()
            .ScaleY(.4f, size, EaseFunc.BackEaseOut)
            .ScaleX(MathF.Min(.4f, middle - .01f), size).ScaleX(middle, 0, EaseFunc.SineEaseIn).ScaleX(end, size, EaseFunc.SineEaseOut)
            .Of("Back").Show().Hide(middle);
    }

    private static Clip Hover(float phase)
    {
        const float Reach = 6;
        var clip = new Clip();
        // Nine points along one full sine wave. The last equals the first, so the loop has no
        // jump, and the phase only shifts where the wave begins.
        for (int i = 0; i <= 8; i++) clip.Y(i * HoverSeconds / 8, Reach * MathF.Sin((i / 8f + phase) * MathF.Tau), EaseFunc.Linear);
        return clip.Loop();
    }
}
