/*
 * Builds and redraws a mission's strip, either as a row of the list or as the larger main strip
 * above it. Build and BuildMain place the same fields in different trees, and isMain steers the
 * drawing from then on. Init calls ShowContent, ShowProgress and ShowStatus in that order; later
 * changes call only the part they touch. These methods read the mission's status, reward and
 * progress but never change them.
 */
using System.Globalization;
using SkiaSharp;

namespace Wubbix.Collections;

/// <summary>A strip of paper that changes its colour with the mission's status.</summary>
public sealed partial class DailyMission
{
    public const float Width = 492;

    private const float Height = 100, Taken = .5f;

    /// <summary>
    /// Shared by all strips: ShowStatus swaps whole styles and doesn't alter one. A taken strip has
    /// no thickness and so lies flat.
    /// </summary>
    private static readonly PaperStyle
        OpenPaper = Strip(Palette.Paper, new(0xFFF3E4DA), 7),
        DonePaper = PaperStyle.Banner(Palette.CoinTint, new(0xFFFFD267), new(0xFFFFF0C6), 186, 26),
        TakenPaper = Strip(Palette.Sand, Palette.Sand, 0),
        MainPaper = PaperStyle.Banner(Palette.Plum, Palette.DeepPlum, new(0xFFA0619A), 176, 30),
        MainDonePaper = PaperStyle.Banner(Palette.Marigold, Palette.DeepMarigold, new(0xFFFFD768), 176, 30),
        OpenSpot = Spot(new(0xFFFFE9DA)), DoneSpot = Spot(Palette.Paper), TakenSpot = Spot(new(0xFFEBCFAF));

    private static readonly TextStyle Words = new(15) { Weight = 140, Align = TextAlign.Left, SmallestSize = 11 };
    private static readonly TextStyle MainWords = new(20) { Weight = 150, Align = TextAlign.Left };
    private static readonly TextStyle Numbers = new(12.5f) { Weight = 150 };

    private readonly bool isMain;
    private readonly Paper paper, spot = new(OpenSpot);
    private readonly Label message, progressText, rewardText = new(new TextStyle(13.5f) { Weight = 150 });
    private readonly Image icon = new(), prize = new();
    private readonly Bar bar = new() { Color = Palette.Marigold };
    private readonly Group content = new();
    private readonly Node progressSlider, goButton, claimedOverlay;

    private DailyMission(bool isMain)
    {
        this.isMain = isMain;
        paper = new(isMain ? MainPaper : OpenPaper);
        message = new(isMain ? MainWords : Words);
        progressText = new(isMain ? Numbers with { Size = 14.5f } : Numbers);
        // The main strip's bar and its take button share the same place at the lower left, so
        // ShowStatus must hide the bar when the button appears.
        progressSlider = new("ProgressSlider", isMain ? At(-74, 21, 296, 34) : At(-66, 16, 176, 28)) { bar, new Node("ProgressText", Rect.Fill()) { progressText } };
        TakeButton = PaperButton.Primary("TakeButton", isMain ? At(-126, 20, 184, 52) : At(176, -2, 114, 58), "Take!", ClaimMission);
        TakeButton.Get<Button>()!.FeelsEveryTap = true;
        // In a row, this button, the take button and the check mark all sit at x = 176; ShowStatus
        // shows the one that fits the status.
        goButton = PaperButton.Secondary("GoButton", At(176, -2, 98, 52), "Go", GoToMission);
        claimedOverlay = new("ClaimedOverlay", At(176, -2, 62, 62)) { new Image("marks/check") };
    }

    public Node TakeButton { get; }

    /// <summary>
    /// The node isn't returned: the row is added to it as a component, and callers reach it through
    /// the row's Node.
    /// </summary>
    public static DailyMission Build()
    {
        var row = new DailyMission(isMain: false);
        _ = new Node("DailyMission", Rect.Top(Width, Height).PivotAt(.5f, .5f))
        {
            row, new Node("Paper", Rect.Fill()) { row.paper },
            new Node("Content", Rect.Fill())
            {
                row.content,
                new Node("Spot", At(-200, -3, 70, 70)) { row.spot },
                new Node("Icon", At(-200, -3, 62, 62)) { row.icon },
                new Node("Message", At(-59, -23, 190, 30)) { row.message },
                row.progressSlider,
                new Node("Reward", At(68, -3, 64, 64)) { row.prize },
                new Node("RewardText", At(68, 29, 70, 20)) { row.rewardText },
            },
            row.goButton, row.TakeButton, row.claimedOverlay,
        };
        return row;
    }

    /// <summary>The strip above the list, with its chest.</summary>
    public static DailyMission BuildMain(Rect place)
    {
        // The spot, icon, reward text, go button, check mark and content group stay out of this
        // tree, so setting them on the main strip shows nothing.
        var row = new DailyMission(isMain: true);
        var chest = new Node("Reward", At(168, -8, 124, 124)) { row.prize };
        chest.Angle = -4;
        _ = new Node("MainMission", place)
        {
            row, new Node("Paper", Rect.Fill()) { row.paper },
            new Node("Message", At(-70, -27, 300, 34)) { row.message }, row.progressSlider, chest, row.TakeButton,
        };
        return row;
    }

    /// <param name="y">Of its middle, in the list.</param>
    public void SlideTo(float y, float seconds)
    {
        // An earlier slide still under way would go on writing the position and pull the strip
        // away from its new place.
        Tween.CancelAll(Node);
        var rect = Node.Rect!;
        if (seconds > 0) Tween.Value(Node, rect.Position.Y, y, seconds, value => rect.Position = new(0, value));
        else rect.Position = new(0, y);
    }

    /// <summary>
    /// Must run before ShowStatus, which replaces the main strip's text and picture once its reward
    /// is taken.
    /// </summary>
    private void ShowContent(MissionData data)
    {
        message.Text = data.Text;
        icon.Name = data.Icon;
        // The main strip keeps its chest as built; ShowReward would shrink it from 124 to 66 or 54
        // and move it to a row's place.
        if (isMain) prize.Name = PictureOf(missionReward);
        else ShowReward();
    }

    /// <summary>
    /// Runs again when a row is enabled, as the sticker it promises may have turned into coins
    /// meanwhile. Then it shows the large coins with the amount paid in the sticker's stead.
    /// </summary>
    private void ShowReward()
    {
        int coins = Coins;
        rewardText.Text = coins < 0 ? "" : coins.ToString(CultureInfo.InvariantCulture);
        prize.Name = PictureOf(HasNoStickerLeft ? MissionReward.CoinsLarge : missionReward);
        // Coins need room for the amount below: at 54 high and y = 12 the picture ends at -15,
        // above the text's top at -19. Without an amount it is larger and sits near the middle.
        float size = coins < 0 ? 66 : 54;
        prize.Node.Rect!.Size = new(size);
        prize.Node.Rect.Position = new(68, coins < 0 ? 3 : 12);
    }

    /// <summary>
    /// The main strip passes false when it moves on a step, as Progress then lets the bar glide
    /// from its old value to the new share; setting it here would leave nothing to glide.
    /// </summary>
    private void ShowProgress(bool updateBar)
    {
        progressText.Text = string.Create(CultureInfo.InvariantCulture, $"{TimesCompleted}/{timesToComplete}");
        if (updateBar) bar.Value = Share;
    }

    private void ShowStatus()
    {
        bool isDone = Status == MissionStatus.Completed, isTaken = Status == MissionStatus.Claimed;
        TakeButton.Active = isDone;
        if (isMain)
        {
            paper.Style = isDone ? MainDonePaper : MainPaper;
            message.Style = MainWords with { Color = isDone ? Palette.Ink : Palette.Paper };
            // Only a taken main mission gets here, and a new text or chest picture comes back only
            // through ShowContent.
            if (isTaken) (message.Text, prize.Name) = ("All done!", "prizes/chest-open");
            progressSlider.Active = !isDone;
            // The rest concerns parts that only a row has in its tree, or colours that the main
            // strip keeps.
            return;
        }
        paper.Style = isDone ? DonePaper : isTaken ? TakenPaper : OpenPaper;
        spot.Style = isDone ? DoneSpot : isTaken ? TakenSpot : OpenSpot;
        bar.Color = isDone ? Palette.Leaf : Palette.Marigold;
        // Fades the content alone; the check mark lies outside it and stays at full strength.
        content.Opacity = isTaken ? Taken : 1;
        goButton.Active = Status == MissionStatus.Active;
        claimedOverlay.Active = isTaken;
    }

    /// <summary>
    /// A reward without a case of its own is drawn as a closed chest.
    /// </summary>
    private static string PictureOf(MissionReward reward) => reward switch
    {
        MissionReward.CoinsSmall => "marks/coin",
        MissionReward.CoinsMedium => "marks/coins",
        MissionReward.CoinsLarge => "marks/coins-big",
        MissionReward.Sticker => "marks/sticker",
        _ => "prizes/chest",
    };

    /// <param name="down">From the strip's middle.</param>
    private static Rect At(float x, float down, float width, float height) => Rect.Centre(width, height).Shift(x, -down);

    private static PaperStyle Strip(SKColor face, SKColor shade, float thickness) => new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 26), new Cut(face, shade) { Edge = 5, Thickness = thickness, Lift = 3, ShadowOpacity = .2f }));

    private static PaperStyle Spot(SKColor color) => new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, sheet.Height), color));
}
