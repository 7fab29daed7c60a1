namespace Wubbix.Gallery;

/// <summary>Points something out: its double lies over everything around it until it is tapped.</summary>
public static class Duplicator
{
    /// <param name="copy">Looks like the original, and does the same when it is tapped.</param>
    public static Node DuplicateUIObject(Node origin, Node copy, Action? onClick = null)
    {
        copy.Rect!.SizeDelta = origin.Rect!.SizeDelta;
        copy.With(new Follower()).Follow(origin);
        copy.GetBelow<Button>()!.Clicked += () =>
        {
            onClick?.Invoke();
            copy.Destroy();
        };
        origin.Parent!.Add(copy);
        return copy;
    }
}
