/*
 * Gives a cloud a looping path 52 units wide. Each time the component is enabled, it draws one of
 * four pictures, a pace and a starting point at random, so that several clouds differ in look and
 * timing.
 */
namespace Wubbix.Minigames;

/// <summary>A cloud that drifts to and fro. It has another shape each time it is seen.</summary>
public sealed class PetjumpCloud : Component
{
    private const string DRIFT = "PetjumpCloudMove";
    private const int ShapeCount = 4;

    private static readonly Choreography Moves = new Choreography().Start(DRIFT, new Clip()
        .X(0, -26).Y(0, 0).X(6, 26, EaseFunc.SineEaseInOut).Y(3, 5, EaseFunc.SineEaseInOut).Y(6, 0, EaseFunc.SineEaseInOut)
        .X(12, -26, EaseFunc.SineEaseInOut).Y(9, -5, EaseFunc.SineEaseInOut).Y(12, 0, EaseFunc.SineEaseInOut).Loop());

    private readonly Animator animator = new(Moves);
    private readonly Image picture = new();

    /// <param name="x">On the drawing board, as y.</param>
    public static Node Build(float x, float y, float width)
    {
        var cloud = new PetjumpCloud();
        cloud.picture.Style = PictureStyle.WithEdge(4, width);
        return new("Cloud", Rect.OnBoard(x, y, width, width * .45f)) { cloud.picture, cloud.animator, cloud };
    }

    protected override void OnEnable()
    {
        // Next(4) gives 0 to 3, so pictures cloud-1 to cloud-4 have to exist.
        picture.Name = $"minigames/jump/cloud-{1 + Stage.Random.Next(ShapeCount)}";
        // From half to full speed: a loop of 12 seconds takes between 12 and 24.
        animator.Speed = .5f + .5f * Stage.Random.NextSingle();
        animator.Base.Play(DRIFT, Stage.Random.NextSingle());
    }
}
