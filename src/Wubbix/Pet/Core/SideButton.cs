using Engine;
using Wubbix.App;

namespace Wubbix.Pet;

/// <summary>A sticker at the side of a room that leads somewhere, with its name below it.</summary>
public static class SideButton
{
    private const float FromSide = 58, FromTop = 200, RowHeight = 122, IconSize = 82;

    /// <param name="row">0 is the uppermost.</param>
    public static Rect Left(int row) => Side(0, row);
    public static Rect Right(int row) => Side(1, row);

    /// <param name="icon">It gets this name, so that an animator may move it.</param>
    /// <param name="turn">In degrees, as if stuck on by hand.</param>
    public static Node Build(string name, Rect rect, string icon, string label, float turn, Action? press)
    {
        var picture = new Node("Icon", Rect.Top(IconSize, IconSize).PivotAt(.5f, .5f)) { new Image(icon) };
        picture.Angle = turn;
        return new(name, rect)
        {
            new Button(press), new ButtonSound(), picture,
            new Node("Label", Rect.Bottom(110, 24)) { new Label(label, TextStyle.OnJelly) },
        };
    }

    /// <summary>A number or an exclamation mark at the upper right corner.</summary>
    public static Node Mark(string name, Label text) => new(name, Rect.At(new(.5f, 1), 26, 26).PivotAt(.5f, .5f).Shift(33, -9))
    {
        new Paper(PaperStyle.Alert), new Node(name + "Text", Rect.Fill()) { text },
    };

    public static float Place(int row) => -FromTop - row * RowHeight;

    private static Rect Side(int side, int row)
    {
        var rect = Rect.At(new(side, 1), IconSize + 8, 110).PivotAt(.5f, .63f);
        return rect.Shift(side == 0 ? FromSide : -FromSide, Place(row));
    }
}
