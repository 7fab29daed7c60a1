using System.Numerics;

namespace Engine;

/// <summary>
/// Places the active children of its node in their order. It works when a child or a size has changed, so that what code
/// moves stays where it was put until then. Positions of laid-out children count from the parent's upper left corner.
/// </summary>
public abstract class Layout : Component, IFitted, ILateUpdated
{
    private readonly List<Rect> items = [];
    private int? lastState;

    public Padding Padding { get; set; }

    /// <summary>Where the children gather when there is room left: x from 0 at the left, y from 0 at the bottom.</summary>
    public Vector2 Align { get; set; } = new(0, 1);

    /// <summary>The node becomes as wide or as high as its children need.</summary>
    public bool FitsWidth { get; set; }
    public bool FitsHeight { get; set; }

    /// <summary>Lays out now, whatever has changed, for code that can't wait for the end of the frame.</summary>
    public void Rebuild()
    {
        lastState = null;
        Fit();
    }

    public void Fit()
    {
        Gather();
        if (State() == lastState) return;
        var needed = Measure(items);
        Grow(needed);
        Place(items, Aligned(needed));
        lastState = State();
    }

    public void LateUpdate()
    {
        // A layout inside another one is done with it, from the inside out.
        if (Node.Parent?.Get<Layout>() is not { IsLive: true }) Fit();
    }

    /// <summary>Changes with whatever the layout has been told beyond what all layouts share.</summary>
    protected abstract int Settings { get; }

    /// <summary>The size that the items need together.</summary>
    protected abstract Vector2 Measure(List<Rect> items);

    /// <param name="from">Upper left corner of the area for the items, counted from that of the node, y down.</param>
    protected abstract void Place(List<Rect> items, Vector2 from);

    /// <summary>The size inside the padding.</summary>
    protected Vector2 Room => Node.Rect!.Size - new Vector2(Padding.Left + Padding.Right, Padding.Top + Padding.Bottom);

    /// <summary>Where something of that size goes so that the room around it is shared as <see cref="Align"/> says.</summary>
    protected Vector2 Aligned(Vector2 size) =>
        new Vector2(Padding.Left, Padding.Top) + (Room - size) * new Vector2(Align.X, 1 - Align.Y);

    /// <param name="axis">0 for x, 1 for y.</param>
    /// <param name="distance">From the node's left or upper edge to the item's.</param>
    protected static void Put(Rect item, int axis, float distance)
    {
        float size = item.Size[axis], pivot = item.Pivot[axis];
        item.AnchorMin = With(item.AnchorMin, axis, axis);
        item.AnchorMax = With(item.AnchorMax, axis, axis);
        item.SizeDelta = With(item.SizeDelta, axis, size);
        item.Position = With(item.Position, axis, axis == 0 ? distance + pivot * size : -distance - (1 - pivot) * size);
    }

    private static Vector2 With(Vector2 vector, int axis, float value)
    {
        vector[axis] = value;
        return vector;
    }

    private void Gather()
    {
        items.Clear();
        var children = Node.Children;
        for (int i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (!child.Active || child.Rect is null || child.Get<OutsideLayout>() is { Enabled: true }) continue;
            if (child.Get<IFitted>() is { IsLive: true } fitted) fitted.Fit();
            items.Add(child.Rect);
        }
    }

    private void Grow(Vector2 needed)
    {
        var (size, rect) = (Node.Rect!.Size, Node.Rect);
        if (FitsWidth) size.X = needed.X + Padding.Left + Padding.Right;
        if (FitsHeight) size.Y = needed.Y + Padding.Top + Padding.Bottom;
        rect.Size = size;
    }

    private int State()
    {
        var state = new HashCode();
        state.Add(Settings);
        state.Add(Padding);
        state.Add(Align);
        state.Add((FitsWidth, FitsHeight));
        state.Add(Node.Rect!.Size);
        foreach (var item in items)
        {
            state.Add(item);
            state.Add(item.Size);
        }
        return state.ToHashCode();
    }
}
