/*
 * Makes a field of the card as a picture with a text, in two layouts. Each builder creates the
 * item, hangs it with its image and label into a new node and returns the item; the card adds that
 * node through the item's Node and later sets the contents.
 */
using SkiaSharp;

namespace Wubbix.Pet;

/// <summary>One field of the pet's card.</summary>
public sealed class SlimeIdItem : Component
{
    private SlimeIdItem(TextStyle letters) => InfoText = new(letters);

    public Label InfoText { get; }
    public Image InfoImage { get; } = new();

    /// <summary>A picture over its name, on a tinted tile.</summary>
    public static SlimeIdItem BuildTile(string name, Rect rect, SKColor tint)
    {
        var item = new SlimeIdItem(new TextStyle(15) { Weight = 140, SmallestSize = 10 });
        // On a tile 128 high the picture reaches from 9 to 91 and the text starts at 92.
        _ = new Node(name, rect)
        {
            item, new Paper(new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 22), tint))),
            new Node("InfoImage", Rect.Centre(82, 82).Shift(0, 14)) { item.InfoImage },
            new Node("InfoText", Rect.Fill(6, 92, 6, 6)) { item.InfoText },
        };
        return item;
    }

    /// <summary>A picture beside its text.</summary>
    public static SlimeIdItem BuildLine(string name, Rect rect, string picture)
    {
        var item = new SlimeIdItem(new TextStyle(17) { Weight = 140, Align = TextAlign.Left, SmallestSize = 10 });
        item.InfoImage.Name = picture;
        _ = new Node(name, rect) { item, new Node("InfoImage", Rect.Left(50, 50)) { item.InfoImage }, new Node("InfoText", Rect.Fill(60, 0, 0, 0)) { item.InfoText } };
        return item;
    }
}
