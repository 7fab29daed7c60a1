/*
 * Gives Layout the size of a line of items along one axis and then puts them there; Column, for
 * one, passes axis 1.
 */
using System.Numerics;

namespace Engine;

/// <summary>Children one after the other. One whose anchors span the parent across the line goes on doing so.</summary>
public abstract class LineLayout(int axis, float spacing) : Layout
{
    private readonly int across = 1 - axis;

    public float Spacing { get; set; } = spacing;

    protected override int Settings => Spacing.GetHashCode();

    protected override Vector2 Measure(List<Rect> items)
    {
        var size = Vector2.Zero;
        // Gaps lie only between items: three with a spacing of 10 need 20, and none need 0 instead
        // of -10.
        size[axis] = Math.Max(0, items.Count - 1) * Spacing;
        foreach (var item in items)
        {
            size[axis] += item.Size[axis];
            if (!Spans(item)) size[across] = Math.Max(size[across], item.Size[across]);
        }
        return size;
    }

    protected override void Place(List<Rect> items, Vector2 from)
    {
        float next = from[axis];
        foreach (var item in items)
        {
            Put(item, axis, next);
            // Aligned by its own size: 40 wide in a room of 100 with Align.X at .5, it starts 30
            // in.
            if (!Spans(item)) Put(item, across, Aligned(item.Size)[across]);
            next += item.Size[axis] + Spacing;
        }
    }

    private bool Spans(Rect item) => item.AnchorMin[across] != item.AnchorMax[across];
}
