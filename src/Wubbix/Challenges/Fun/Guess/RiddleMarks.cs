/*
 * Hangs a question mark on the jelly for each entry of a fixed table, as child slimes of the
 * slimer it is given. The constructor only adds a hidden node below the slimer. Enabling that node
 * builds the marks and disabling it takes them down, so each showing starts afresh. In between,
 * one call makes the marks sink and fade.
 */
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>Question marks that float on the jelly, until it is stirred.</summary>
internal sealed class RiddleMarks : Component
{
    // On the drawing board, from the middle of the bowl: across, up, size, turn.
    private static readonly (float X, float Y, float Size, float Turn)[] Places =
        [(12, 12, 236, 0), (-136, 74, 106, 9), (132, 108, 112, -12), (-82, -92, 104, 12), (136, -62, 102, -10)];

    private static readonly Clip Floats = new Clip().Y(0, 0).Y(1.1f, 6, EaseFunc.SineEaseInOut).Y(2.2f, 0, EaseFunc.SineEaseInOut).Loop();
    /// <summary>
    /// The mark keeps full opacity for the first .2 seconds, then fades out by .45, just as it has
    /// shrunk and dropped by 22.
    /// </summary>
    private static readonly Clip Sinks = new Clip().Scale(.45f, .3f, EaseFunc.QuadraticEaseIn).Y(.45f, -22, EaseFunc.QuadraticEaseIn).Opacity(.2f, 1).Opacity(.45f, 0);

    private readonly Slimer slimer;
    private readonly List<ChildSlime> riders = [];

    public RiddleMarks(Slimer slimer)
    {
        this.slimer = slimer;
        var node = new Node("RiddleMarks") { this }.Hidden();
        slimer.Node.Add(node);
    }

    /// <summary>The spoon comes.</summary>
    public void Sink()
    {
        // The clip plays on the inner mark, because the outer node is the one that the jelly
        // carries.
        foreach (var rider in riders) rider.Go!.Find("Mark")!.Play(Sinks);
    }

    protected override void OnEnable()
    {
        foreach (var (x, y, size, turn) in Places)
        {
            var mark = new Node("Mark", Rect.Centre(size, size)) { new Image("signs/question") { Style = PictureStyle.Plain } };
            var place = new Node("Place") { mark };
            Node.Add(place);
            place.Scale = Kitchen.Pixel;
            // The position must be set before the rider is made, since the vertex it hangs on is
            // looked up from it.
            place.Position = new(x * Kitchen.Pixel, y * Kitchen.Pixel, 0);
            var rider = new ChildSlime(place, Slimer.VertexBelow(place.Position), scale: 1, allow3dRotation: false, zDelta: 0, zRotation: turn, noStretch: false);
            slimer.AddExternalChild(rider, startDelta: true);
            riders.Add(rider);
            mark.Play(Floats);
        }
    }

    protected override void OnDisable()
    {
        // Each rider is taken off the slimer before it is destroyed, and the emptied list lets the
        // next enabling start from none.
        foreach (var rider in riders)
        {
            slimer.RemoveExternalChild(rider);
            rider.Destroy();
        }
        riders.Clear();
    }
}
