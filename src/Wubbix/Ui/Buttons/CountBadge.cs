namespace Wubbix.Ui;

/// <summary>A red mark that tells how many things wait there; gone when there are none.</summary>
public sealed class CountBadge : Component
{
    private readonly Label number = new(TextStyle.Small with { Color = Palette.Paper, Weight = 150 });

    private CountBadge() { }

    public static CountBadge Build(Rect place, string name = "CountNew")
    {
        var badge = new CountBadge();
        _ = new Node(name, place) { badge, new Paper(PaperStyle.Alert), new Node(name + "Text", Rect.Fill(0, 0, 0, 2)) { badge.number } }.Hidden();
        return badge;
    }

    public void Show(int count)
    {
        number.Show(count);
        Node.Active = count > 0;
    }
}
