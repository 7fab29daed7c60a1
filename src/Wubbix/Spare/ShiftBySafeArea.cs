/*
 * Keeps the node's position from the start and, on each fix, sets that position plus the inset
 * turned into canvas units, so repeated fixes do not add up.
 */
using System.Numerics;

namespace Wubbix.Ui;

/// <summary>Moves its node away from what covers one side of the screen.</summary>
public sealed class ShiftBySafeArea : ResizerBase
{
    public enum Side
    {
        Top,
        Bottom,
    }

    private Vector2 origAnchoredPosition;
    private bool ready;

    public Side From { get; init; }
    public bool IgnoreBanner { get; init; }

    public override void Fix()
    {
        // Until OnStart has stored the position, fixing would place the node relative to zero.
        if (!ready) return;
        float inset = From == Side.Bottom ? ScreenInsets.Bottom(IgnoreBanner) : ScreenInsets.Top(IgnoreBanner);
        if (inset < 0) Log.Error($"ShiftBySafeArea ({From}): wrong safe area or screen dimensions.");
        float shift = Math.Max(0, inset) * ScreenInsets.UnitsPerPixel(Node);
        // Up from the bottom, down from the top.
        Node.Rect!.Position = origAnchoredPosition + new Vector2(0, From == Side.Bottom ? shift : -shift);
    }

    protected override void OnStart()
    {
        origAnchoredPosition = Node.Rect!.Position;
        ready = true;
        Fix();
    }
}
