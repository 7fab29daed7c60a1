namespace Wubbix.Progress;

/// <summary>A sticker of the road, used again and again on other sheets. Around the present milestone they breathe.</summary>
public sealed class PooledItem : Component
{
    public const float Size = 100;

    private const string Idle = "idle";

    private static readonly Choreography Moves = new Choreography()
        .While(Idle, new Clip().Scale(0, 1).Scale(1.2f, 1.04f).Scale(2.4f, 1).Loop());

    private readonly Animator animator = new(Moves) { KeepsState = true };

    private PooledItem(string picture, Image image) => (Picture, Badge) = (picture, new(image));

    public string Picture { get; }
    public BadgeComponent Badge { get; }

    public static PooledItem Build(string picture)
    {
        var image = new Image(picture);
        var item = new PooledItem(picture, image);
        _ = new Node(picture, Rect.Centre(Size, Size)) { item, item.Badge, item.animator, image };
        return item;
    }

    /// <param name="pace">Neighbours that breathe at slightly different paces don't look like a choir.</param>
    public void OnAcquire(MilestoneState state, float pace)
    {
        animator.Speed = pace;
        animator.Set(Idle, state == MilestoneState.Active);
    }

    public void OnRelease() => animator.Set(Idle, false);
}
