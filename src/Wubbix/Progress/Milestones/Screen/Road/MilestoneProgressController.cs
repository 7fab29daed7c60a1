namespace Wubbix.Progress;

/// <summary>The road from one milestone to the next. Jelly fills it, and the pet rides on the tip.</summary>
public sealed class MilestoneProgressController : Component, IProgressFillTarget
{
    /// <summary>The share of the road that lies behind the rewards box: there the filling begins.</summary>
    private const float StartOffset = .04f;

    /// <summary>Where the pet waits at first, and looks over the box.</summary>
    private const float FirstPlace = .095f;

    private const float PointsPerUnit = .1f;

    private readonly RoadShape shape;
    private RoadPet? pet;

    private MilestoneProgressController(RoadShape shape)
    {
        this.shape = shape;
        SplinePath = new(shape.Spline, shape.Bed) { Thickness = RoadShape.Thickness, SegmentsPerUnit = PointsPerUnit };
        SplineFiller = new(shape.Spline, shape.Bed) { Thickness = RoadShape.Thickness, SegmentsPerUnit = PointsPerUnit };
    }

    public UISplineRenderer SplinePath { get; }
    public UISplineRenderer SplineFiller { get; }

    public static MilestoneProgressController Build(string name, RoadShape shape)
    {
        var road = new MilestoneProgressController(shape);
        _ = new Node(name, Rect.Top(0, 0)) { road, new Node("Path", Rect.Fill()) { road.SplinePath }, new Node("Filler", Rect.Fill()) { road.SplineFiller } };
        return road;
    }

    public void SetProgress(float fillProgress)
    {
        SplineFiller.Show(StartOffset, float.Lerp(StartOffset, 1, fillProgress));
        CarryPet();
    }

    public float GetProgress() => (SplineFiller.Range.Y - StartOffset) / (1 - StartOffset);

    /// <summary>Takes the pet onto this road, or lets it go.</summary>
    public void SetPet(RoadPet? rider)
    {
        pet = rider;
        CarryPet();
    }

    private void CarryPet()
    {
        if (pet is null) return;
        shape.Spline.TryEvaluate(Math.Clamp(SplineFiller.Range.Y, FirstPlace, shape.Tip), out var tip, out var direction);
        pet.RideTo(new(tip.X, tip.Y), new(direction.X, direction.Y));
    }
}
