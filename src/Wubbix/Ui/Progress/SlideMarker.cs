namespace Wubbix.Ui;

/// <summary>A star on a progress bar: pale until it pops.</summary>
public sealed class SlideMarker : Component
{
    private const float EndScale = 1.5f, PopScale = 1.35f, PopTime = 0.26f;

    private readonly Node fill = Star("Fill", "marks/star");
    private readonly Node end = Star("End", "marks/star-empty");
    private readonly Node vfx = new("VFX", Rect.Fill()) { new Rays() };
    private bool done;

    public static SlideMarker Build(string name, float size)
    {
        var marker = new SlideMarker();
        _ = new Node(name, Rect.Centre(size, size)) { marker, Star("Rest", "marks/star-empty"), marker.end, marker.vfx, marker.fill };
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
        Tween.Run(Node, PopTime, share => Node.Scale = 1 + (PopScale - 1) * MathF.Sin(share * MathF.PI), EaseFunc.Linear);
    }

    private static Node Star(string name, string picture) => new(name, Rect.Fill()) { new Image(picture) };
}
