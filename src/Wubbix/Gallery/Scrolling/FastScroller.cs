using System.Numerics;

namespace Wubbix.Gallery;

/// <summary>
/// The content of a vertical list of any length. Headings and buttons are nodes; the rows between them are records of one
/// height, and only those in view have a node.
/// </summary>
/// <param name="scrollItemProto">Builds a row: a node with an <see cref="IScrollItem"/>.</param>
public sealed class FastScroller(Func<Node> scrollItemProto) : Component, ILateUpdated
{
    private const int UsualCount = 500;

    private sealed class ItemInfo(object data, float top, float bottom)
    {
        public object Data => data;

        /// <summary>Counted down from the upper edge of the content.</summary>
        public float Top => top;
        public float Bottom => bottom;

        public Node? DisplayItem;
    }

    private readonly List<ItemInfo> items = new(UsualCount);
    private readonly Stack<Node> pool = [];
    private (Vector2 Place, float Window)? last;
    private float size, itemHeight;
    private int first, count;

    /// <summary>Room above the first and below the last item.</summary>
    public float MarginMin { get; init; } = 5;
    public float MarginMax { get; init; } = 5;

    public int RowCount => items.Count;

    /// <summary>How high all items are together.</summary>
    public float Size => Math.Max(size, MarginMin) + MarginMax;

    /// <param name="isFloating">It keeps its own place and takes no room.</param>
    public Node AddStaticItem(Node item, bool isFloating = false)
    {
        if (!isFloating)
        {
            Begin();
            item.Rect!.Position = item.Rect.Position with { Y = -size };
            Grow(item.Rect.Height * item.LocalScale.Y);
        }
        else if (size > 0) throw new ArgumentException("Floating item addition only allowed for empty scrollers");
        Node.Add(item);
        return item;
    }

    public void AddDynamicItem(object data)
    {
        ArgumentNullException.ThrowIfNull(data);
        Begin();
        if (itemHeight == 0) itemHeight = MeasureRow();
        items.Add(new(data, size, size + itemHeight));
        Grow(itemHeight);
    }

    public void Clear()
    {
        items.Clear();
        pool.Clear();
        Node.DestroyChildren();
        (first, count, size, last) = (0, 0, 0, null);
        Node.Rect!.Size = Node.Rect.Size with { Y = Size };
    }

    /// <summary>Shows every row in view anew, after its record has changed.</summary>
    public void Refresh()
    {
        Show(0, 0);
        last = null;
        ShowRowsInView();
    }

    /// <summary>How far a record lies below the upper edge of the content; 0 for one that isn't in the list.</summary>
    public float GetItemPosition(object data) => items.Find(item => item.Data == data)?.Top ?? 0;

    /// <summary>0 for a record that isn't in the list.</summary>
    public float GetItemHeight(object data) => items.Exists(item => item.Data == data) ? itemHeight : 0;

    public void LateUpdate() => ShowRowsInView();

    private void Begin()
    {
        if (size == 0) size = MarginMin;
    }

    private void Grow(float height)
    {
        size += height;
        last = null;
        Node.Rect!.Size = Node.Rect.Size with { Y = Size };
    }

    private float MeasureRow()
    {
        var row = NewRow();
        pool.Push(row);
        return row.Rect!.Height * row.LocalScale.Y;
    }

    // ---- the window

    private void ShowRowsInView()
    {
        var now = (Node.Rect!.Position, Node.Parent!.Rect!.Height);
        if (now == last) return;
        last = now;
        float scale = Node.LocalScale.Y, top = now.Position.Y / scale, bottom = top + now.Height / scale;
        int from = FirstThatEndsBelow(top), to = from;
        while (to < items.Count && items[to].Top <= bottom) to++;
        Show(from, to - from);
    }

    private int FirstThatEndsBelow(float top)
    {
        int low = 0, high = items.Count;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (items[middle].Bottom >= top) high = middle;
            else low = middle + 1;
        }
        return low;
    }

    private void Show(int from, int length)
    {
        for (int i = first; i < first + count; i++)
            if (i < from || i >= from + length) PutAway(items[i]);
        (first, count) = (from, length);
        for (int i = from; i < from + length; i++)
            if (items[i].DisplayItem is null) Show(items[i]);
    }

    private void Show(ItemInfo item)
    {
        var row = pool.TryPop(out var free) ? free : NewRow();
        row.Rect!.Position = row.Rect.Position with { Y = -item.Top };
        item.DisplayItem = row;
        row.Get<IScrollItem>()!.SetData(item.Data);
    }

    private void PutAway(ItemInfo item)
    {
        item.DisplayItem!.Get<IScrollItem>()!.Hide();
        pool.Push(item.DisplayItem);
        item.DisplayItem = null;
    }

    /// <summary>Behind the headings, which may reach over their neighbours.</summary>
    private Node NewRow()
    {
        var row = scrollItemProto().Hidden();
        Node.Insert(0, row);
        return row;
    }
}
