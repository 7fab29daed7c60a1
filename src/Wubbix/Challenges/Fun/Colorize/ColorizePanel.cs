/*
 * Builds the controls of the painting game: a drawer with a scrolling row of swatches, the buttons
 * and the question before leaving. ColorizeSlime creates the panel, calls Fill once, then Open at
 * each start and Select at each pick. Taps go straight back to the game's methods; the panel
 * itself knows nothing of the picture.
 */
using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>The paint box below the slime, and the ways out above it.</summary>
internal sealed class ColorizePanel
{
    /// <summary>
    /// Distance runs from middle to middle: swatches of 60 leave a gap of 78 - 60 = 18. The ring of
    /// 84 stands out 12 on each side of a swatch.
    /// </summary>
    private const float Height = 218, Distance = 78, RingSize = 84, HopSeconds = .18f;

    private static readonly PaperStyle Ring = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Height / 2), new Cut(Palette.Marigold, Palette.DeepMarigold) { Edge = 0, Thickness = 3 }.Floating(3)));

    private readonly Node swatches = new("Swatches", Rect.Centre(0, ColorSwatch.Size));
    private readonly Node colorSelector = new("ColorSelector", Rect.Centre(RingSize, RingSize)) { new Paper(Ring), new OutsideLayout() };
    private readonly Row row = new(Distance - ColorSwatch.Size) { FitsWidth = true, Padding = new(34, 0) };
    private readonly ScrollView scroll;
    private readonly Drawer drawer;

    public ColorizePanel(ColorizeSlime game)
    {
        swatches.Add(row);
        scroll = new(swatches) { Horizontal = true, Vertical = false };
        // The ring shares its parent with the swatches, so Select can use a swatch's local
        // position for it directly.
        swatches.Add(colorSelector);
        drawer = new("PaintBox", "Paint me!", Height, 290,
            new Node("Colors", Rect.Top(RingSize + 20).PivotAt(.5f, .5f).Shift(0, -122)) { scroll, swatches });
        CancelPanel = StopQuestion.Build("CancelPanel", game.OnCancelConfirm, "Stop painting?", "Your picture will be lost");
        var buttons = new Group();
        var close = PaperButton.Round("CloseButton", Rect.At(new(0, 1), 64, 64).PivotAt(.5f, .5f).Shift(52, -66), PaperStyle.RoundQuiet, "signs/close", game.OnCancel);
        close.Add(new AndroidBackHandler());
        // Built hidden; FunMode shows it after Begin has succeeded.
        Node = new Node("ColorizePanel", Rect.Fill())
        {
            new ResizeBySafeAreaBottom { ResizeBottom = true }, new HandsOff(buttons, fall: .1f),
            new Node("StartPanel", Rect.Fill())
            {
                buttons, drawer.Node, close,
                PaperButton.Primary("DoneButton", Rect.At(new(1, 1), 170, 70).PivotAt(.5f, .5f).Shift(-107, -66), "Done", game.OnDone),
            },
            new Node("Dialogs", Rect.Fill()) { CancelPanel },
        }.Hidden();
    }

    public Node Node { get; }
    public Node CancelPanel { get; }
    /// <summary>
    /// Null until Fill meets "MintGreen" among the paints. ColorizeSlime picks this swatch at each
    /// start, so the list has to contain that name.
    /// </summary>
    public ColorSwatch DefaultSwatch { get; private set; } = null!;

    /// <summary>The rainbow comes first.</summary>
    public void Fill(FunColors colors, Action<ColorSwatch> pick)
    {
        const string Default = "MintGreen";
        var all = CreateData.Instance.AllProtoColors;
        // The rainbow starts from the dye of the first paint, and the brush turns the hue on from
        // there. The list needs at least one name.
        Add(ColorSwatch.Build(ColorSwatch.Rainbow, all[colors.Paint[0]], pick));
        foreach (string name in colors.Paint)
        {
            var swatch = ColorSwatch.Build(name == Default ? "ColorBtnDefault" : "Color" + name, all[name], pick);
            Add(swatch);
            if (name == Default) DefaultSwatch = swatch;
        }
    }

    public void Open()
    {
        drawer.Open();
        // The row is laid out before the game selects a swatch, since the ring goes by the
        // swatch's position.
        row.Rebuild();
        // Stopped first, so that a scroll still under way doesn't carry the row off from its
        // beginning.
        scroll.Stop();
        scroll.Position = default;
        CancelPanel.Active = false;
    }

    /// <summary>The ring hops there.</summary>
    public void Select(ColorSwatch swatch)
    {
        // Where the ring is right now, perhaps in the middle of a hop: a quick second pick goes on
        // from there without a jump.
        var from = colorSelector.LocalPosition;
        Tween.CancelAll(colorSelector);
        // The sine lifts the ring by 22 at share .5 and by nothing at 0 and 1, so it lands on the
        // swatch. The target is read anew at each step.
        Tween.Run(colorSelector, HopSeconds, share =>
            colorSelector.LocalPosition = Vector3.Lerp(from, swatch.Node.LocalPosition, share) + new Vector3(0, 22 * MathF.Sin(MathF.PI * share), 0));
    }

    private void Add(ColorSwatch swatch) => swatches.Add(swatch.Node);
}
