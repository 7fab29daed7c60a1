using SkiaSharp;

namespace Wubbix.Gallery;

/// <summary>A present on the pet's head, in front of turning rays. It covers the whole screen.</summary>
internal sealed class GiftStage
{
    public static readonly Clip FadesOut = new Clip().Opacity(.2f, 0, EaseFunc.Linear);

    // The box sinks a little into the jelly.
    private const float Sunk = 21, HollowWidth = 348, HollowHeight = 52;

    /// <param name="hillTop">On the drawing board.</param>
    public GiftStage(SKColor ground, SKColor rays, float hillTop, float faceDown, float faceSize)
    {
        Tag = GiftTag.Build(Rect.Centre(0, 0).Shift(118, 142), angle: 7);
        var hollow = Hollow.Build(JellyHill.At(0, Sunk, HollowWidth, HollowHeight), new Node("Gift", Rect.Centre(0, 0).Shift(0, -8)) { Box.Node, Tag.Node });
        Pet = JellyHill.Build(hillTop, faceDown, faceSize, "content", hollow).Get<JellyHill>()!;
        Gift = hollow.Find("Gift")!;
        Node = new("Stage", Rect.Fill())
        {
            new TouchArea(), new Colour(ground), new Node("Rays", Rect.OnBoard(Canvas.BoardWidth / 2, hillTop - 190, 0, 0)) { new Beams(rays) }, Pet.Node,
        };
    }

    public Node Node { get; }
    public GiftBox Box { get; } = GiftBox.Build();
    public GiftTag Tag { get; }
    public JellyHill Pet { get; }

    /// <summary>The present with its tag, standing on the pet.</summary>
    public Node Gift { get; }

    /// <summary>The pet looks up at what falls onto its head.</summary>
    /// <param name="seconds">Until it lands.</param>
    /// <param name="hit">The pet's mood when it is hit, and a moment later.</param>
    public IEnumerator<Wait> Land(float seconds, string hit, string later)
    {
        Pet.Mood = "curious";
        yield return Wait.Seconds(seconds);
        AudioManager.Instance.Play("ParcelHop");
        Pet.Dip();
        Pet.Mood = hit;
        if (Tag.Node.Active) Tag.Swing();
        yield return Wait.Seconds(1);
        Pet.Mood = later;
    }
}
