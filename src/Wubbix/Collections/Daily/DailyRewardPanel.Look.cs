/*
 * Lays out the daily reward popup and fills it with the days' rewards. Build creates the panel
 * with its seven cells, button and frame; ShowCells then only refills those same cells and hides
 * the ones past the end of the amounts. It picks today's cell by the claim count in Times and
 * leaves it in LastReward, which the claim and the celebration work from.
 */
namespace Wubbix.Collections;

/// <summary>The days lie on the sheet in rows of four.</summary>
public sealed partial class DailyRewardPanel
{
    private const int CellCount = 7, PerRow = 4;
    /// <summary>
    /// WideCell spans two places: Across + CellWidth = 124 + 110 = 234, so it has to follow a
    /// change to either.
    /// </summary>
    private const float CellWidth = 110, WideCell = 234, CellHeight = 150, Across = 124, Down = 182, FirstRow = 188;
    private const float UntilLeave = .9f;

    private static readonly PopupLook Look = new("Welcome back!", 494, 536) { Width = 528, RibbonWidth = 376, IsFestive = true, PetMood = "eager", ComesByItself = true };

    private readonly DailyRewardItem[] rewardItems = [.. Enumerable.Range(0, CellCount).Select(static _ => DailyRewardItem.Build())];
    private readonly Node cells = new("Cells", Rect.Fill()), claimButton;
    private readonly Particles paperBits = new("celebration");

    private DailyRewardPanel()
    {
        foreach (var item in rewardItems) cells.Add(item.Node);
        claimButton = PaperButton.Primary("ClaimButton", Look.At(300, Look.Height + 4, 290, 88), "Take it!", OnClaim);
    }

    public static Node Build()
    {
        var panel = new DailyRewardPanel();
        var node = PopupFrame.Build("DailyRewardPanel", Look, panel,
            new("Text", Look.At(300, 74, 420, 30)) { new Label("Come every day!", new TextStyle(16) { Weight = 130 }) },
            panel.cells, panel.claimButton);
        node.Add(new CoinsInFront());
        // Behind the pet and the sheet.
        node.Insert(1, new("PaperBits", Look.At(300, 0, 0, 0)) { panel.paperBits });
        return node;
    }

    /// <summary>
    /// Today is the number of rewards claimed so far, wrapped round: with seven amounts, Times = 9
    /// gives index 2, the third cell. The list needs at least one amount, as count is the divisor.
    /// </summary>
    private void ShowCells(List<int> amounts)
    {
        int count = Math.Min(CellCount, amounts.Count), today = Times % count;
        for (int i = 0; i < CellCount; i++)
        {
            var item = rewardItems[i];
            item.Node.Active = i < count;
            if (i >= count) continue;
            item.Init(i + 1, amounts[i], DailyRewardAmounts.TierOf(amounts[i], amounts), PlaceOf(i, count));
            // Rests on the numeric order of RewardState: 0 for the cells before today's, 1 for
            // today's, 2 for those ahead.
            item.SetState((DailyRewardItem.RewardState)(1 + Math.Sign(i - today)));
        }
        LastReward = rewardItems[today];
        LastReward.Node.BringToFront();
        SlapOn();
    }

    /// <summary>The days are slapped on in their order, today's last.</summary>
    private void SlapOn()
    {
        // Of seven cells the last starts at .34 + 6 * .04 = .58 s at the latest, but today's waits
        // for .34 + 10 * .04 = .74 s.
        const float First = .34f, Apart = .04f;
        for (int i = 0; i < CellCount; i++)
            rewardItems[i].Node.Play(Motions.SlapOnAfter(First + Apart * (rewardItems[i] == LastReward ? CellCount + 3 : i)));
    }

    private void Greet(bool isNewPlayer) => Get<PopupFrame>()!.Title = isNewPlayer ? "Nice to meet you!" : Look.Title;

    /// <summary>The last day takes what is left of its row, if that is two places.</summary>
    private static Rect PlaceOf(int index, int count)
    {
        // With seven days, index 6 is at place 2 of row 1 and so is wide; its middle lies (2 - 1.5
        // + .5) * 124 = 124 right of the board's, halfway between the last two places.
        int row = index / PerRow, inRow = index % PerRow;
        bool isWide = index == count - 1 && inRow == PerRow - 2;
        float x = Canvas.BoardWidth / 2 + (inRow - (PerRow - 1) / 2f + (isWide ? .5f : 0)) * Across;
        return Look.At(x, FirstRow + row * Down, isWide ? WideCell : CellWidth, CellHeight);
    }
}
