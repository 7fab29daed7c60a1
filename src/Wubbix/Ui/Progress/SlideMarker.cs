/*
 * Shows a progress stop by stacking pictures in one node and switching them on and off. Build
 * assembles the stack and resets it; ShowFill reveals the full picture silently, while Pop adds
 * sound, rays and a bounce, and needs a Reset before it works again.
 */
namespace Wubbix.Ui;

/// <summary>A stop on a progress bar: pale until it pops.</summary>
public sealed class SlideMarker : Component
{
    private const float EndScale = 1.5f, PopScale = 1.35f, PopTime = 0.26f;

    private readonly Node fill, end;
    private readonly Node vfx = new("VFX", Rect.Fill()) { new Rays() };
    private bool done;

    private SlideMarker(MarkerLook look) => (fill, end) = (Picture("Fill", look.Full), Picture("End", look.Rest));

    public static SlideMarker Build(string name, float size, MarkerLook look)
    {
        var marker = new SlideMarker(look);
        _ = new Node(name, Rect.Centre(size, size)) { marker, Picture("Rest", look.Rest), marker.end, marker.vfx, marker.fill };
        marker.end.Scale = EndScale;
        marker.Reset();
        return marker;
    }

    /// <summary>The last marker of a bar is larger.</summary>
    public bool ShowEnd
    {
        set
        {
            end.Active = value;
            fill.Scale = value ? EndScale : 1;
        }
    }

    /// <summary>
    /// Switching the rays off matters too: only a fresh activation in Pop starts their burst from
    /// the beginning.
    /// </summary>
    public void Reset() => done = fill.Active = vfx.Active = false;

    public void ShowFill() => fill.Active = true;

    /// <summary>Once until the next reset.</summary>
    public void Pop()
    {
        if (done) return;
        done = true;
        AudioManager.Instance.Play("PackageAppear");
        ShowFill();
        vfx.Active = true;
        // Half a sine wave: scale 1 at the start, 1.35 after 0.13 seconds, and 1 again at the end.
        Tween.Run(Node, PopTime, share => Node.Scale = 1 + (PopScale - 1) * MathF.Sin(share * MathF.PI), EaseFunc.Linear);
    }

    private static Node Picture(string name, string picture) => new(name, Rect.Fill()) { new Image(picture) };
}
