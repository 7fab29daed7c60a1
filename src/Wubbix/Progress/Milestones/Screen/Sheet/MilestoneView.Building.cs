/*
 * Builds the nodes of a milestone's sheet and lays them out for either side. Build adds them from
 * back to front and makes a road for both sides; Setup later sets isMirrored and calls
 * ApplyLayout, which shows one road and places everything else to suit it. Board places count from
 * the left and downwards, sheet places from the middle of the upper edge and upwards.
 */
using System.Numerics;

namespace Wubbix.Progress;

/// <summary>What lies on the sheet, and where. Places are those of the drawing board on which the sheet begins at 75.</summary>
public sealed partial class MilestoneView
{
    public const float RegularHeight = 1150, BottomHeight = 1225;

    private const float BoardTop = 75, CardTurn = 5;

    /// <summary>
    /// The index is a theme's PositionIndex. DecoTurns is read with the same index, so a new place
    /// needs a turn as well.
    /// </summary>
    private static readonly Vector2[] DecoPlaces = [new(496, 764), new(100, 576), new(498, 396), new(166, 206)];
    private static readonly float[] DecoTurns = [-6, 6, -6, 4];
    private static readonly Vector2 IconPlace = new(470, 158);

    private readonly MilestoneReplay replay;
    private readonly MilestoneItemsPool itemsPool;
    private readonly RoadPet pet;

    private readonly MilestoneBackgroundView background = MilestoneBackgroundView.Build();
    private readonly MilestoneProgressController leftProgress = MilestoneProgressController.Build("LeftProgress", RoadShape.Left);
    private readonly MilestoneProgressController rightProgress = MilestoneProgressController.Build("RightProgress", RoadShape.Right);
    private readonly MilestoneCardView[] pathRewards = [MilestoneCardView.Build("PathReward0"), MilestoneCardView.Build("PathReward1"), MilestoneCardView.Build("PathReward2")];
    private readonly Node[] decoPositions = [.. DecoPlaces.Select((_, i) => new Node("DecoPosition" + i, Rect.Top(0, 0)))];
    private readonly Node petPlace = new("PathVFX", Rect.Top(0, 0));
    private readonly Node iconPlace = new("NextMilestoneIcon", Rect.Top(0, 0));
    /// <summary>
    /// Also decides which road Road returns, so it must be set before ApplyLayout runs.
    /// </summary>
    private bool isMirrored;

    private MilestoneView(MilestoneReplay replay, MilestoneItemsPool itemsPool, RoadPet pet)
    {
        (this.replay, this.itemsPool, this.pet) = (replay, itemsPool, pet);
        RewardsView = MilestoneRewardsView.Build(OnSheet(new(300, 950)));
        NextMilestoneIcon = MilestoneIconView.Build("Icon");
        iconPlace.Add(NextMilestoneIcon.Node);
    }

    /// <param name="isBottom">The road begins in a sea of jelly.</param>
    public static MilestoneView Build(bool isBottom, MilestoneReplay replay, MilestoneItemsPool itemsPool, RoadPet pet)
    {
        var view = new MilestoneView(replay, itemsPool, pet);
        var node = new Node("Milestone", Rect.Top(isBottom ? BottomHeight : RegularHeight)) { view, view.background.Node };
        var decorations = new Node("Decorations", Rect.Fill());
        foreach (var place in view.decoPositions) decorations.Add(place);
        node.Add(decorations);
        node.Add(view.leftProgress.Node);
        node.Add(view.rightProgress.Node);
        node.Add(view.iconPlace);
        // The pet looks out from behind a card that it has just reached.
        node.Add(view.petPlace);
        foreach (var card in view.pathRewards) node.Add(new Node("PathRewardPlace", Rect.Top(0, 0)) { card.Node });
        // Comes after the roads to cover the beginning of the road, and before the box, which lies
        // on top of the jelly.
        if (isBottom) node.Add(JellySea.Build());
        node.Add(view.RewardsView.Node);
        return view;
    }

    /// <summary>What the roads are filled with.</summary>
    public void Dye((PaperStyle Left, PaperStyle Right) jelly) =>
        (leftProgress.SplineFiller.Paper, rightProgress.SplineFiller.Paper) = jelly;

    /// <summary>
    /// The board's middle is at 300, so the box at (300, 950) comes to (0, -875). Lying in the
    /// middle, it needs no other place on a mirrored sheet.
    /// </summary>
    private static Rect OnSheet(Vector2 board) => Rect.Top(0, 0).PivotAt(.5f, .5f).Shift(board.X - 300, BoardTop - board.Y);

    /// <summary>Everything changes sides, but no picture is turned round.</summary>
    private void ApplyLayout()
    {
        float side = isMirrored ? -1 : 1;
        rightProgress.Node.Active = isMirrored;
        leftProgress.Node.Active = !isMirrored;
        // A negative scale flips the ground, its bands and its pattern as a whole; the other
        // things are moved and turned instead, as flipping would reverse their pictures.
        background.Node.LocalScale = new(side, 1, 1);
        RewardsView.ApplyLayout(isMirrored);
        Put(iconPlace, IconPlace);
        for (int i = 0; i < decoPositions.Length; i++)
        {
            Put(decoPositions[i], DecoPlaces[i]);
            decoPositions[i].Angle = DecoTurns[i] * side;
        }
        for (int i = 0; i < pathRewards.Length; i++)
        {
            // No side is needed here, since Road already has the mirrored spline, and its points
            // count from the same middle of the upper edge. Thresholds must have an entry for each
            // card. The place moves, and the card within it only turns.
            pathRewards[i].Node.Parent!.Rect!.Position = Road.SplinePath.Evaluate(MPRewardsService.Thresholds[i]);
            // The middle card leans against its neighbours: 5, -5, 5, or -5, 5, -5 when mirrored.
            pathRewards[i].Node.Angle = side * (i == 1 ? -CardTurn : CardTurn);
        }

        // The icon at (470, 158) comes to (170, -83), or to (-170, -83) when mirrored.
        void Put(Node node, Vector2 board) => node.Rect!.Position = new(side * (board.X - 300), BoardTop - board.Y);
    }
}
