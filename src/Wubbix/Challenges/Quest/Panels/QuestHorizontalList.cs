namespace Wubbix.Challenges;

/// <summary>A row of cards in the middle of its panel. One that is too wide can be scrolled.</summary>
internal sealed class QuestHorizontalList : Component
{
    private const float MaxWidth = 610;

    private readonly Row row = new() { FitsWidth = true, FitsHeight = true, Align = new(.5f, .5f), Padding = new(20, 0) };
    private readonly ScrollView scroll;

    public QuestHorizontalList(string name, Rect place)
    {
        List = new("List", Rect.Centre(0, 0)) { row };
        scroll = new(List) { Horizontal = true, Vertical = false };
        _ = new Node(name, place) { this, scroll, List };
    }

    public Node List { get; }
    public float SpaceForTwo { get; init; } = -1;
    public float SpaceForMore { get; init; } = -1;

    /// <summary>Makes room for the cards that are shown.</summary>
    public void FixList()
    {
        if (SpaceForTwo > 0) row.Spacing = List.Children.Count(static card => card.Active) == 2 ? SpaceForTwo : SpaceForMore;
        row.Rebuild();
        var rect = Node.Rect!;
        rect.SizeDelta = new(MathF.Min(MaxWidth, List.Rect!.Width), rect.SizeDelta.Y);
        scroll.Position = default;
    }

    /// <summary>Brings a card into view.</summary>
    public void ScrollToElement(Node card) => scroll.Show(card);
}
