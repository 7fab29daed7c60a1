using Engine;
using Wubbix.App;

namespace Wubbix.Progress;

/// <summary>The cards from which players choose when they mix a slime.</summary>
public sealed partial class CreateElementButton
{
    private const float CardWidth = 114, NameMargin = 5, NameHeight = 30, PictureSize = 82, SwatchSize = 44, SwatchDistance = 30;

    private static readonly TextStyle Name = new(13.5f) { Weight = 135, SmallestSize = 10 };

    private static readonly PaperStyle Strip = new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 25), new Cut(new(0xFFFFE2DA)) { Edge = 5, Lift = 4, ShadowOpacity = .28f }));

    private static readonly PaperStyle Frame = new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 34), Palette.Marigold));

    /// <summary>A card for a body or a decoration.</summary>
    public static CreateElementButton Build(CreateElement.ElemType kind, Rect rect, Action press) =>
        Build(rect, kind == CreateElement.ElemType.proto ? PaperStyle.SmallCoinCard : PaperStyle.SmallFoodCard, press, Picture("Image"), NameStrip());

    public static CreateElementButton BuildColor(Rect rect, Action press) =>
        Build(rect, PaperStyle.SmallColorCard, press, Picture("ColorNone", "colours/none"), Picture("ColorBottle"), Picture("Color", style: PictureStyle.Plain), NameStrip());

    public static CreateElementButton BuildDecoColor(Rect rect, Action press) =>
        Build(rect, Strip, press, Swatch(2), Swatch(1), Swatch(0));

    private static CreateElementButton Build(Rect rect, PaperStyle paper, Action press, params Node[] parts)
    {
        var button = new CreateElementButton();
        var node = new Node("ElementButton", rect)
        {
            button, new Button(press), new ButtonSound(),
            new Node("TutorialBG", Rect.Fill(-11)) { new Paper(Frame) },
            new Node("Card", Rect.Fill()) { new Paper(paper) },
        };
        foreach (var part in parts) node.Add(part);
        button.ShowTutorialBG = false;
        return button;
    }

    private static Node Picture(string name, string? picture = null, PictureStyle? style = null) =>
        new(name, Rect.Centre(PictureSize, PictureSize).Shift(0, NameHeight / 2 - 2)) { new Image(picture) { Style = style ?? PictureStyle.Sticker } };

    private static Node NameStrip() => new("Text", Rect.Bottom(CardWidth - 2 * NameMargin, NameHeight)) { new Label(Name) };

    private static Node Swatch(int place) =>
        new("Color" + place, Rect.Centre(SwatchSize, SwatchSize).Shift((place - 1) * SwatchDistance, 0)) { new Image("colours/swatch") };
}
