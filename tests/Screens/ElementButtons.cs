/*
 * Lays out one card per element of the game's data in a grid of four columns. The public methods
 * differ in the list they take, the kind of card they build and, for decoration colours, the
 * height; Fill does the rest.
 */
namespace Screens;

/// <summary>The cards from which players choose bodies, colours and decorations.</summary>
[Exhibits]
static class ElementButtons
{
    public static void Bodies(Stand stand) => Fill(stand, CreateData.Instance.Protos, rect => CreateElementButton.Build(CreateElement.ElemType.proto, rect, () => { }));
    public static void Decorations(Stand stand) => Fill(stand, CreateData.Instance.Decos, rect => CreateElementButton.Build(CreateElement.ElemType.deco, rect, () => { }));
    public static void Colours(Stand stand) => Fill(stand, CreateData.Instance.ProtoColors, rect => CreateElementButton.Build(CreateElement.ElemType.color, rect, () => { }));
    public static void DecorationColours(Stand stand) => Fill(stand, CreateData.Instance.DecoColors, rect => CreateElementButton.BuildDecoColor(rect, () => { }), 72);

    private static void Fill(Stand stand, IEnumerable<CreateElement> elements, Func<Rect, CreateElementButton> build, float height = 118)
    {
        stand.Background = Palette.Cream;
        int place = 0;
        foreach (var element in elements)
        {
            // Whole-number division gives the row and the remainder the column: place 5 is column
            // 1, row 1, so x is 234 and, at height 118, y is 238.
            var button = build(Rect.OnBoard(102 + place % 4 * 132, 100 + place / 4 * (height + 20), 114, height));
            button.SetElementData(element, "Card");
            // The comparison uses the place before it is raised, so the sixth card gets the
            // tutorial background.
            button.ShowTutorialBG = place++ == 5;
            stand.Canvas.Add(button.Node);
        }
    }
}
