/*
 * Shows one day as a paper sticker and translates its amount into a kind of reward. Build makes
 * the nodes, Init then fills in day, amount and size, and SetState, which reads that size, picks
 * the papers and the movement. Tick turns the day into a past one when its reward is taken.
 */
using System.Globalization;
using SkiaSharp;

namespace Wubbix.Collections;

/// <summary>One day of the daily reward: its number, and what it brings.</summary>
public sealed class DailyRewardItem : Component
{
    private const float Height = 150;

    private static readonly SKColor Faded = new(0xFFB08F78);

    /// <summary>
    /// A past day has thickness 0 and lies flat, while a later one stands out by 7.
    /// </summary>
    private static readonly PaperStyle PastPaper = Sheet(Palette.Sand, new(0xFFEFD3B4), 0), LaterPaper = Sheet(Palette.Paper, new(0xFFF3E4DA), 7);
    private static readonly PaperStyle TodayPaper = PaperStyle.Tile(new(0xFFFFE08A), new(0xFFFFEBB4), radius: 22, middle: 0);
    private static readonly PaperStyle GrandPaper = PaperStyle.Tile(new(0xFFEBD5EA), new(0xFFF5E8F4), radius: 22, middle: 0);
    private static readonly PaperStyle PastNumber = PaperStyle.Round(new(0xFFD9B692), new(0xFFC29A74)), TodayNumber = PaperStyle.Round(Palette.Tomato, Palette.DeepTomato);

    /// <summary>
    /// Ends at the scale it began with, 1.12, so the loop runs on without a jump.
    /// </summary>
    private static readonly Clip Breathes = new Clip().Turn(0, 2).Scale(0, 1.12f).Scale(.8f, 1.16f).Scale(1.6f, 1.12f).Loop();
    /// <summary>
    /// Brings a day that has been breathing back to its straight, plain size.
    /// </summary>
    private static readonly Clip Rests = new Clip().Turn(.2f, 0).Scale(.2f, 1);

    private readonly Paper paper = new(LaterPaper), numberPaper = new(PaperStyle.RoundQuiet);
    private readonly Label dayNumber = new(TextStyle.Small with { Color = Palette.Paper, Weight = 155 }), amountText = new(TextStyle.Number with { Size = 18 });
    private readonly Image icon = new();
    /// <summary>
    /// Holds everything visible, so that Breathes and Rests turn and scale it without touching the
    /// outer node, whose place and size Init sets.
    /// </summary>
    private readonly Node sticker = new("Sticker", Rect.Fill()), iconPlace = new("Icon", Rect.Centre(0, 0)), check;

    private DailyRewardItem()
    {
        iconPlace.Add(icon);
        check = new Node("Check", Rect.Centre(66, 66).Shift(0, 10)) { new Image("marks/check") }.Hidden();
    }

    /// <summary>What a reward is. The names are part of analytics.</summary>
    public enum RewardType
    {
        Coins = 0,
        SmallBag = 1,
        BigBag = 2,
        Sticker = 3,
        Asset = 4,
        LuckyWheelSpin = 5,
    }

    public enum RewardState
    {
        prev = 0,
        current = 1,
        next = 2,
    }

    /// <summary>Coins, or a number below 0 that stands for something else.</summary>
    public int Amount { get; private set; }

    public RewardType Type { get; private set; }

    /// <summary>Where its coins fly from.</summary>
    public Node CoinIconPos => iconPlace;

    public static DailyRewardItem Build()
    {
        var item = new DailyRewardItem();
        item.sticker.Add(item.paper);
        item.sticker.Add(item.iconPlace);
        item.sticker.Add(new Node("Amount", Rect.Bottom(40)) { item.amountText });
        item.sticker.Add(item.check);
        item.sticker.Add(new Node("DayNumber", Rect.At(new(0, 1), 30, 30).PivotAt(.5f, .5f).Shift(11, -9)) { item.numberPaper, new Node("Number", Rect.Fill(0, 0, 0, 3)) { item.dayNumber } });
        // The new node needs no variable: the item is in it and reaches it through Node.
        _ = new Node("DailyRewardItem", Rect.Centre(110, Height)) { item, item.sticker };
        return item;
    }

    /// <summary>
    /// Whatever has no code is Coins, even 0 or -9; DailyRewardAmounts sorts those out. A new code
    /// below -4 must also move LowestCode there, or a reward that can't be given is logged as a
    /// wrong parameter.
    /// </summary>
    public static RewardType GetRewardTypeFromInt(int amount) => amount switch
    {
        -1 => RewardType.SmallBag,
        -2 => RewardType.BigBag,
        -3 => RewardType.Sticker,
        -4 => RewardType.LuckyWheelSpin,
        _ => RewardType.Coins,
    };

    /// <param name="place">On the sheet of the popup.</param>
    public void Init(int day, int amount, CoinsTier tier, Rect place)
    {
        (Amount, Type) = (amount, GetRewardTypeFromInt(amount));
        (Node.Rect!.Position, Node.Rect.SizeDelta) = (place.Position, place.SizeDelta);
        dayNumber.Text = day.ToString(CultureInfo.InvariantCulture);
        bool hasCoins = Type == RewardType.Coins;
        // Only coins show a number, such as 1,500; a code like -2 must not be seen by the player.
        amountText.Text = hasCoins ? amount.ToString("N0", CultureInfo.InvariantCulture) : "";
        icon.Name = hasCoins ? tier.Picture() : Type.Picture();
        // IsWide reads the node's width, so the size has to be set before this. Coins get 80, or
        // 96 on a wide day; other rewards 92 or 126, having no amount to leave room for.
        iconPlace.Rect!.SizeDelta = new(hasCoins ? (IsWide ? 96 : 80) : IsWide ? 126 : 92);
        iconPlace.Rect.Position = new(0, hasCoins ? 8 : 0);
    }

    /// <summary>
    /// Past goes before today, and today before the grand paper, so a wide day looks grand only
    /// while it is still to come. Call it after Init, since the choice depends on the width.
    /// </summary>
    public void SetState(RewardState state)
    {
        bool isPast = state == RewardState.prev, isToday = state == RewardState.current;
        paper.Style = isPast ? PastPaper : isToday ? TodayPaper : IsWide ? GrandPaper : LaterPaper;
        numberPaper.Style = isPast ? PastNumber : isToday ? TodayNumber : PaperStyle.RoundQuiet;
        // Copies the style with another colour, which keeps the size of 18.
        amountText.Style = amountText.Style with { Color = isPast ? Faded : Palette.Ink };
        (check.Active, iconPlace.Active) = (isPast, !isPast);
        sticker.Play(isToday ? Breathes : Rests);
    }

    /// <summary>It has just been taken.</summary>
    public void Tick()
    {
        // Goes first because it makes the check visible, which the next line then moves.
        SetState(RewardState.prev);
        check.Play(Motions.SlapOn);
        AudioManager.Instance.Play("StickerSlap");
    }

    /// <summary>
    /// The usual 110 isn't wide; only a place wider than 150 is.
    /// </summary>
    private bool IsWide => Node.Rect!.Width > Height;

    /// <summary>
    /// Within this class the name Sheet means this method, so the engine's type has to be written
    /// as Engine.Sheet. The corner of 22 matches the radius of the tiles above.
    /// </summary>
    private static PaperStyle Sheet(SKColor face, SKColor shade, float thickness) => new(sheet =>
        sheet.Cut(Engine.Sheet.Round(sheet.Width, sheet.Height, 22), new Cut(face, shade) { Edge = 4.5f, Thickness = thickness, Lift = 3, ShadowOpacity = .22f }));
}
