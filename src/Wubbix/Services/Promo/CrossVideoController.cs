/*
 * Plays a made-up film: a still picture as the world, and a creature in front of it that is moved
 * by the Jumps clip. Build puts the nodes together, and Update adds up playTime, which alone
 * decides how full the ring is, when the cross appears and when the film ends. Both the button and
 * the end of the film go through Close, which fades the node out.
 */
namespace Wubbix.Services;

/// <summary>A short film about a game: its creature jumps about in its world. It can be closed after a few seconds.</summary>
public sealed class CrossVideoController : Component, IUpdated
{
    /// <summary>Seconds</summary>
    private const float ClosableAfter = 5, Length = 9;

    /// <summary>Where the creature stands, from the middle of the picture down, and how large it is.</summary>
    private static readonly Dictionary<CrossCampaign, (float Down, float Size)> Creatures = new()
    {
        [CrossCampaign.Plonkit] = (105, 441), [CrossCampaign.Tessivo] = (253, 492), [CrossCampaign.Quibbet] = (104, 492),
        [CrossCampaign.Sproingle] = (84, 429), [CrossCampaign.Zandrel] = (219, 466),
    };

    /// <summary>
    /// All tracks are back at their first values by 2.8 seconds and the loop lasts 3, so it repeats
    /// without a jerk, three times in the 9 seconds of the film. The body is pressed flat at .16
    /// before the leap, is highest at .55 and is pressed flat again at .98 after landing.
    /// </summary>
    private static readonly Clip Jumps = new Clip()
        .ScaleY(0, 1).ScaleY(.16f, .86f, EaseFunc.QuadraticEaseOut).ScaleY(.3f, 1.1f).ScaleY(.6f, 1).ScaleY(.86f, 1.06f).ScaleY(.98f, .88f).ScaleY(1.2f, 1.03f).ScaleY(1.35f, 1)
        .ScaleX(0, 1).ScaleX(.16f, 1.1f, EaseFunc.QuadraticEaseOut).ScaleX(.3f, .93f).ScaleX(.6f, 1).ScaleX(.98f, 1.09f).ScaleX(1.2f, .98f).ScaleX(1.35f, 1)
        .Y(0, 0).Y(.16f, -22).Y(.55f, 150, EaseFunc.QuadraticEaseOut).Y(.94f, 0, EaseFunc.QuadraticEaseIn).Y(.98f, -18).Y(1.2f, 0)
        .Turn(.2f, 0).Turn(.55f, 7).Turn(.94f, 0).Turn(1.8f, 0).Turn(2.1f, -6).Turn(2.5f, 6).Turn(2.8f, 0)
        .Lasting(3).Loop();

    private static readonly Clip Fades = new Clip().Opacity(.25f, 0, EaseFunc.Linear);

    private readonly Gauge circleFilling = new(8);
    private readonly Node cross = new Node("Cross", Rect.Fill()) { new Paper(PaperStyle.Close) }.Hidden();
    private float playTime;

    public static Node Build(CrossCampaign campaign, Creative film)
    {
        var controller = new CrossVideoController();
        // Throws for a game without a row in Creatures, so a game needs one before it can have a
        // film here.
        var (down, size) = Creatures[campaign];
        return new("CrossVideo", Rect.Fill())
        {
            controller, new TouchArea(),
            new Node("VideoTexture", Rect.Fill()) { new Image(film.Picture) { Style = PictureStyle.Plain, Covers = true } },
            new Node("Creature", Rect.OnBoard(300, 650 + down, size, size))
            {
                new Node("Picture", Rect.Fill()) { new Image($"other-games/{campaign.ToString().ToLowerInvariant()}") { Style = PictureStyle.WithEdge(7, size) }, new Animator(new Choreography().Start("Jumps", Jumps)) },
            },
            new Node("CloseButton", Rect.OnBoard(546, 66, 70, 70))
            {
                new Button(controller.CloseClicked), new ButtonSound("PopupClose"), new AndroidBackHandler(),
                new Paper(PaperStyle.Disc), new Node("CircleFilling", Rect.Centre(62, 62)) { controller.circleFilling }, controller.cross,
            },
        };
    }

    public void Update()
    {
        playTime += Clock.Delta;
        // Half full after 2.5 seconds and full after 5. Without the limit it would reach 1.8 by
        // the end of the film.
        circleFilling.Value = Math.Min(1, playTime / ClosableAfter);
        cross.Active = playTime >= ClosableAfter;
        if (playTime >= Length) Close();
    }

    public void CloseClicked()
    {
        // The button is there from the start, only its cross is hidden, so a press that comes too
        // early has to be dropped here.
        if (playTime >= ClosableAfter) Close();
    }

    private void Close() => Farewell.Hide(Node, Fades);
}
