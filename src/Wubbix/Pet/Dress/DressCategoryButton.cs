/*
 * Builds one tab of the drawer and lets its owner change it afterwards. Build creates the
 * component together with its nodes, and the owner places the tab's Node in its own tree. A press
 * only runs the action passed in, so the owner has to call SetSelected on the tabs to mark one as
 * open and the others as closed. SetCount reads the number for the badge from CreateData.
 */
using SkiaSharp;

namespace Wubbix.Pet;

/// <summary>A tab that sticks out of the drawer. The open one stands higher and is one sheet with it.</summary>
public sealed class DressCategoryButton : Component
{
    public const float Width = 116, Height = 68;

    private const string SELECTED = "Selected";
    public const float Face = 110;

    /// <summary>
    /// Has to stay below Hidden: a tab risen by 24 still reaches 60 - 24 = 36 behind the drawer, so
    /// no gap opens under it.
    /// </summary>
    private const float Rise = 24;

    /// <summary>How far the tab goes on behind the drawer.</summary>
    private const float Hidden = 60;

    /// <summary>
    /// The icon sinks 12 inside a holder that rises 24, so on the open tab it ends up 12 higher.
    /// </summary>
    private static readonly Choreography Moves = new Choreography().Start("Closed", new Clip().Of("Open").Hide()).While(SELECTED, new Clip()
        .Y(.16f, Rise, Ease.Appear)
        .Of("Open").Show()
        .Of("Icon").Y(.16f, -12, Ease.Appear).Scale(.16f, 1.24f, Ease.Appear));

    private readonly Animator buttonHolder = new(Moves) { KeepsState = true };
    private readonly CountBadge countNew = CountBadge.Build(Rect.Centre(30, 30).Shift(40, Hidden / 2 + 24));

    private DressCategoryButton() { }

    public static DressCategoryButton Build(string name, string icon, SKColor tint, Action press)
    {
        var tab = new DressCategoryButton();
        // The holder is 68 + 60 = 128 high and its centre lies 4 above the tab's bottom, so it
        // spans -60 to 68: flush at the top, with the rest below.
        _ = new Node(name, Rect.Centre(Width, Height))
        {
            tab, new Button(press) { GivesWay = false }, new ButtonSound("TabChange"),
            new Node("ButtonHolder", Rect.Bottom(Face, Height + Hidden).PivotAt(.5f, .5f).Shift(0, (Height - Hidden) / 2))
            {
                tab.buttonHolder,
                new Node("Closed", Rect.Fill()) { new Paper(Sheet(tint)) },
                new Node("Open", Rect.Fill()) { new Paper(Sheet(Palette.Cream)) },
                new Node("Icon", Rect.Centre(58, 58).Shift(0, Hidden / 2 - 6)) { new Image(icon) },
                tab.countNew.Node,
            },
            new Node("FingerPos", Rect.Top(0, 0)),
        };
        return tab;
    }

    public void SetSelected(bool val) => buttonHolder.Set(SELECTED, val);

    /// <summary>Counts what is new behind the tab.</summary>
    public void SetCount(CreateElement.ElemType type) => countNew.Show(CreateData.Instance.GetNewCount(all: false, type));

    private static PaperStyle Sheet(SKColor face) => new(sheet =>
        sheet.Cut(Engine.Sheet.Round(sheet.Width, sheet.Height, 26), new Cut(face) { Edge = 6 }.Floating(5)));
}
