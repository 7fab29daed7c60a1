namespace Wubbix.Progress;

/// <summary>Keeps the stickers of sheets that have gone out of sight for those that come.</summary>
/// <param name="container">A hidden place for what isn't used.</param>
public sealed class MilestoneItemsPool(Node container)
{
    private readonly Dictionary<string, Queue<PooledItem>> idle = [];

    public PooledItem Acquire(string picture, Node parent, float scale)
    {
        if (idle.TryGetValue(picture, out var queue) && queue.TryDequeue(out var item)) item.Node.MoveTo(parent, keepWorldPlace: false);
        else parent.Add((item = PooledItem.Build(picture)).Node);
        item.Node.LocalPosition = default;
        item.Node.Scale = scale;
        return item;
    }

    public void Release(PooledItem item)
    {
        item.Node.MoveTo(container, keepWorldPlace: false);
        if (!idle.TryGetValue(item.Picture, out var queue)) idle[item.Picture] = queue = new();
        queue.Enqueue(item);
    }
}
