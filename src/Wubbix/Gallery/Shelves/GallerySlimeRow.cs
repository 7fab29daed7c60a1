using SkiaSharp;

namespace Wubbix.Gallery;

/// <summary>A shelf with room for two jars.</summary>
public sealed class GallerySlimeRow : Component, IScrollItem
{
    public const int Places = 2;
    public const float Height = 175;

    /// <summary>From the middle of the shelf to a jar.</summary>
    public const float JarDistance = 136;

    /// <summary>From the row's lower edge to the board that the jars stand on.</summary>
    public const float BoardHeight = 31;

    private static readonly SKColor Shade = new(0x8CE9BE8E), Grain = new(0xFFEDB67D);

    private static readonly PaperStyle Board = new(static sheet =>
    {
        float x = sheet.Width / 2, y = -sheet.Height / 2;
        sheet.Fill(FormattableString.Invariant($"M{-x} {y + 14}H{x}V{y + 30}H{-x}Z"), Shade);
        sheet.Fill(FormattableString.Invariant($"M{-x} {y}H{x}V{y + 18}H{-x}Z"), Palette.DeepBiscuit);
        sheet.Fill(FormattableString.Invariant($"M{-x} {y}H{x}V{y + 11}H{-x}Z"), Palette.Biscuit);
        sheet.Line(FormattableString.Invariant($"M-230 {y + 5.5f}h50M0 {y + 5.5f}h38M170 {y + 5.5f}h60"), Grain, 3);
    });

    private readonly GallerySlimeItem[] buttons = [GallerySlimeItem.Build(-JarDistance), GallerySlimeItem.Build(JarDistance)];

    public static Node Build()
    {
        var row = new GallerySlimeRow();
        var node = new Node("GallerySlimeRow", Rect.Top(Height)) { row, BuildBoard() };
        foreach (var button in row.buttons) node.Add(button.Node);
        return node;
    }

    /// <summary>For a row that code fills by itself.</summary>
    public static Node BuildBoard() => new("Board", Rect.Bottom(BoardHeight)) { new Paper(Board) };

    public void Hide() => Node.Active = false;

    public void SetData(object data)
    {
        Node.Active = true;
        var elements = ((GallerySlimeRowData)data).Elements;
        for (int i = 0; i < Places; i++)
        {
            if (i < elements.Count && elements[i] is { } element) buttons[i].CopyParams(element);
            else buttons[i].Hide();
        }
    }
}
