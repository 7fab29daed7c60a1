/*
 * Lays out a slime recipe as a row of cards: body, colour, and up to two decorations with their
 * colours below them. Build creates the cards and the tree around them, hidden, and Show fills
 * them from the catalogue and then centres the row. The cards are the same buttons that a slime is
 * made with, but they are switched off and serve as pictures.
 */
using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>What a slime is made of, on the cards that it is made with.</summary>
public sealed class RecipePanel : Component
{
    /// <summary>
    /// Columns are counted from the middle in steps of 128, so columns -1.5 to 1.5 lie at -192,
    /// -64, 64 and 192 with gaps of 16 between the cards.
    /// </summary>
    private const float Width = 112, Apart = 128, Tall = 196, Low = 124, PictureSize = 98;

    private readonly CreateElementButton protoButton = Card(CreateElement.ElemType.proto, "ProtoButton", -1.5f, 16, Tall);
    private readonly CreateElementButton colorButton = Card(CreateElement.ElemType.color, "ColorButton", -.5f, 16, Tall);
    private readonly (CreateElementButton Deco, CreateElementButton Colors)[] decoButtons =
    [
        (Card(CreateElement.ElemType.deco, "DecoButton1", .5f, -20, Low, 78), Colours("DecoColorButton1", .5f)),
        (Card(CreateElement.ElemType.deco, "DecoButton2", 1.5f, -20, Low, 78), Colours("DecoColorButton2", 1.5f)),
    ];
    private readonly Node decos = new("Decos", Rect.Fill()), cards = new("Cards", Rect.Fill());

    public static RecipePanel Build()
    {
        var panel = new RecipePanel();
        foreach (var (deco, colors) in panel.decoButtons)
        {
            panel.decos.Add(deco.Node);
            panel.decos.Add(colors.Node);
        }
        foreach (var node in (Node[])[panel.protoButton.Node, panel.colorButton.Node, panel.decos]) panel.cards.Add(node);
        _ = new Node("RecipePanel", Rect.OnBoard(300, 954, 560, 302).FromBelow())
        {
            panel, new TouchArea(), new Paper(PaperStyle.Panel), new Node("Title", Rect.Centre(300, 40).Shift(0, 112)) { new Label("Recipe", new TextStyle(20) { Weight = 150 }) },
            panel.cards,
        }.Hidden();
        return panel;
    }

    /// <summary>A recipe that can't be read changes nothing.</summary>
    public void Show(SlimeRecipeData? data)
    {
        // Returns before the node is touched, so a visible panel stays visible with its old
        // recipe. Whoever wants it gone has to hide it before the call.
        if (data is null || !data.IsValid()) return;
        var catalogue = CreateData.Instance;
        Node.Active = true;
        protoButton.SetElementData(catalogue.AllProtos[data.Proto], "");
        colorButton.SetProtoColorData(catalogue.AllProtoColors[data.Color], "");
        decos.Active = data.Decos.Count > 0;
        for (int i = 0; i < decoButtons.Length; i++) ShowDeco(data, i);
        // A short recipe stands in the middle, too.
        cards.Rect!.Position = new(Apart / 2 * Math.Max(0, decoButtons.Length - data.Decos.Count), 0);
    }

    private void ShowDeco(SlimeRecipeData data, int index)
    {
        var (button, colors) = decoButtons[index];
        // Sets both cards in either direction, as they still carry the state of the recipe shown
        // before.
        button.Node.Active = colors.Node.Active = index < data.Decos.Count;
        if (!button.Node.Active) return;
        var deco = CreateData.Instance.AllDecos[data.Decos[index]];
        button.SetElementData(deco, "");
        // A decoration of a single colour has nothing to list, so its colour card is taken away
        // again.
        colors.Node.Active = !deco.ChildSingleColor;
        if (colors.Node.Active) colors.SetDecoColorData([.. data.DecoColorsList(index).Select(static color => (SKColor)color)]);
    }

    private static CreateElementButton Card(CreateElement.ElemType kind, string name, float column, float down, float height, float pictureSize = PictureSize) =>
        Named(name, CreateElementButton.Build(kind, Rect.Centre(Width, height).Shift(column * Apart, -down), static () => { }, pictureSize));

    private static CreateElementButton Colours(string name, float column) =>
        Named(name, CreateElementButton.BuildDecoColor(Rect.Centre(Width, 58).Shift(column * Apart, -84), static () => { }));

    private static CreateElementButton Named(string name, CreateElementButton button)
    {
        button.Node.Name = name;
        // The handlers are empty; this also keeps the card from reacting to a press.
        button.Node.Get<Button>()!.Interactable = false;
        return button;
    }
}
