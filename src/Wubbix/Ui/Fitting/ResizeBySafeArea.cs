/*
 * Shifts the chosen edges of its node by an inset that the subclass measures. OnStart remembers
 * the first offsets, and Fix counts from these each time, so repeated fixes don't add up.
 */
using System.Numerics;

namespace Wubbix.Ui;

/// <summary>Moves the upper edge, the lower one or both away from what covers one side of the screen.</summary>
public abstract class ResizeBySafeArea : ResizerBase
{
    private Vector2 origOffsetMin, origOffsetMax;
    private bool ready;

    public bool ResizeTop { get; init; }
    public bool ResizeBottom { get; init; }
    public bool IgnoreBanner { get; init; }

    public override void Fix()
    {
        // The base calls Fix from OnEnable too, when the first offsets may not be known yet.
        if (!ready) return;
        float inset = Inset;
        if (inset < 0) Log.Error(FaultOf(inset));
        // 50 pixels at .5 units each move an edge by 25; a negative inset is logged and counts as
        // 0.
        var shift = new Vector2(0, inset < 0 ? 0 : Direction * inset * ScreenInsets.UnitsPerPixel(Node));
        if (ResizeBottom) Node.Rect!.OffsetMin = origOffsetMin + shift;
        if (ResizeTop) Node.Rect!.OffsetMax = origOffsetMax + shift;
    }

    protected override void OnStart()
    {
        (origOffsetMin, origOffsetMax) = (Node.Rect!.OffsetMin, Node.Rect.OffsetMax);
        ready = true;
        Fix();
    }

    protected abstract float Inset { get; }

    /// <summary>1 up, -1 down.</summary>
    protected abstract int Direction { get; }

    protected abstract string FaultOf(float inset);
}
