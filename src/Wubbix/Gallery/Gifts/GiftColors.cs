/*
 * Shows ten wrapping colours as a grid of buttons and reports the one that is tapped. The
 * constructor builds a button and a hidden tick for each entry of Wraps; both go by that entry's
 * index, which is how Pick finds the tick and the colour that belong together. The owner places
 * Node, uses Width and Height to make room for it, and calls Clear to start without a choice. The
 * choice goes out through the callback and isn't stored here.
 */
using SkiaSharp;

namespace Wubbix.Gallery;

/// <summary>The papers and ribbons that gifts are wrapped in, to pick one by a tap.</summary>
internal sealed class GiftColors
{
    private const float Size = 64, Gap = 40, RowGap = 20;
    private const int InRow = 5;

    private static readonly SKColor[] Wraps =
    [
        Palette.Tomato, Palette.Marigold, Palette.Rose, Palette.Apricot, Palette.Plum,
        Palette.Paper, new(0xFF4FD9BC), new(0xFF63C3F7), new(0xFFA98BF5), new(0xFFB5DC5E),
    ];

    private static readonly PaperStyle Ring = new(static sheet =>
    {
        sheet.Line($"M0 {-Size * .6f}a{Size * .6f} {Size * .6f} 0 1 0 .1 0Z", Palette.DeepTomato, 5);
        sheet.Line("M-13 -4L-4 7L14 -11", Palette.Ink, 13);
        sheet.Line("M-13 -4L-4 7L14 -11", Palette.Paper, 7);
    });

    private readonly Node[] marks = new Node[Wraps.Length];
    private readonly Action<SKColor> picked;

    /// <param name="picked">Told with every tap.</param>
    public GiftColors(string name, Rect rect, Action<SKColor> picked)
    {
        this.picked = picked;
        Node = new(name, rect) { new Grid(Size, Size) { Columns = InRow, Spacing = new(Gap, RowGap) } };
        for (int i = 0; i < Wraps.Length; i++) Node.Add(BuildButton(i));
    }

    public static float Width => InRow * (Size + Gap) - Gap;
    /// <summary>
    /// Two rows, as ten colours at five in a row need: 2 * 64 + 20 = 148. An eleventh colour would
    /// start a third row that this doesn't count.
    /// </summary>
    public static float Height => 2 * Size + RowGap;

    public Node Node { get; }

    public void Clear()
    {
        foreach (var mark in marks) mark.Active = false;
    }

    private Node BuildButton(int wrap)
    {
        marks[wrap] = new Node("Selected", Rect.Fill()) { new Paper(Ring) }.Hidden();
        return new("ColorButton", Rect.Centre(Size, Size))
        {
            new Button(() => Pick(wrap)) { Margin = 8 }, new ButtonSound(),
            new Node("Color", Rect.Fill()) { new Paper(PaperStyle.Round(Wraps[wrap], Shade(Wraps[wrap]))) }, marks[wrap],
        };
    }

    private void Pick(int wrap)
    {
        // Takes the tick off the earlier choice first, so that one at most is shown. Another tap
        // on the same colour hops and reports again.
        Clear();
        marks[wrap].Active = true;
        marks[wrap].Play(Motions.Hop);
        picked(Wraps[wrap]);
    }

    /// <summary>As the boxes' own shades.</summary>
    private static SKColor Shade(SKColor color) => new((byte)(color.Red * .88f), (byte)(color.Green * .64f), (byte)(color.Blue * .72f));
}
