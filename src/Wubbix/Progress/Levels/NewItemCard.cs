/*
 * Builds a paper card with an icon on it, which SetElement fills with an element and makes
 * visible.
 */
using Engine;

namespace Wubbix.Progress;

/// <summary>A card with something new on it.</summary>
public sealed partial class NewItemCard : Component
{
    private static readonly PaperStyle Face = new(sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 24), new Cut(Palette.Cream)));

    private readonly Image icon = new();

    public static NewItemCard Build(Rect rect)
    {
        var card = new NewItemCard();
        _ = new Node("NewItemCard", rect) { card, new Paper(Face), new Node("Icon", Rect.Fill(10)) { card.icon } };
        return card;
    }

    public void SetElement(CreateElement element)
    {
        // Drawn before the node is activated, so a hidden card doesn't come up with its previous
        // element.
        icon.Show(element);
        Node.Active = true;
    }
}
