/*
 * Holds the cards of one element kind in a grid that scrolls sideways inside a Drawer. The caller
 * makes cards with Add, handing in what a tap does, and then calls Open, which lays out the grid,
 * goes back to the start and slaps the visible cards on one by one. The screen's shape, read once
 * at construction, settles the rows, the card size and so the drawer's height.
 */
namespace Wubbix.Slime;

/// <summary>The drawer with the cards of one kind, to be scrolled sideways.</summary>
internal sealed class ElementDrawer
{
    private const float CardWidth = 114, CardHeight = 118, AcrossGap = 18, DownGap = 16, Above = 67, Below = 22;

    // Wide screens have room for more columns.
    private const int Rows = 3, WideRows = 2;
    private const float WideScale = .8f;

    private const float Apart = .03f; // seconds between two cards that are slapped on

    private readonly Grid grid;
    private readonly Node cards = new("Cards", Rect.Centre(0, 0));
    private readonly ScrollView scroll;
    private readonly Drawer drawer;
    private readonly float scale = GameUtils.IsDeviceTabletAspectRatio() ? WideScale : 1;

    public ElementDrawer(CreateElement.ElemType kind, string name, string title, float ribbonWidth)
    {
        Kind = kind;
        int rows = scale == 1 ? Rows : WideRows;
        grid = new(CardWidth * scale, CardHeight * scale)
        {
            Rows = rows, GoesDown = true, Spacing = new(AcrossGap, DownGap), FitsWidth = true, FitsHeight = true, Padding = new(21, 0),
        };
        cards.Add(grid);
        scroll = new(cards) { Horizontal = true, Vertical = false };
        // Three full-size rows give 3 * 118 + 2 * 16 = 386; two rows at .8 give 188.8 + 16 =
        // 204.8. The gaps aren't scaled. Above and Below are then added for the drawer.
        float height = rows * CardHeight * scale + (rows - 1) * DownGap;
        var area = new Node("CreateSelectionArea", Rect.Top(height).Shift(0, -Above)) { scroll, cards };
        drawer = new(name, title, Above + height + Below, ribbonWidth, area);
    }

    public CreateElement.ElemType Kind { get; }
    public Node Node => drawer.Node;
    public string Title { set => drawer.Title = value; }

    /// <summary>In the order of the catalogue.</summary>
    public List<CreateElementButton> Buttons { get; set; } = [];

    /// <summary>
    /// Puts the card into the grid only; Buttons is left for the caller to fill.
    /// </summary>
    public CreateElementButton Add(Action<CreateElementButton> pick)
    {
        // The lambda needs the variable before the button is built, and reads it only at a tap.
        CreateElementButton button = null!;
        button = CreateElementButton.Build(Kind, Rect.Centre(CardWidth, CardHeight), () => pick(button));
        cards.Add(button.Node);
        return button;
    }

    /// <summary>Cards come column by column.</summary>
    public void Open()
    {
        drawer.Open();
        grid.Rebuild();
        // Ends any scrolling still going on, which could otherwise carry the cards away from the
        // start set next.
        scroll.Stop();
        scroll.Position = default;
        // Counts only active cards, so hidden ones leave no pause: the third visible card comes
        // after .1 + 2 * .03 = .16 seconds.
        int shown = 0;
        foreach (var card in cards.Children)
            if (card.Active) card.Play(Motions.SlapOnAfter(.1f + Apart * shown++));
    }

    public void Close() => drawer.Close();

    /// <summary>Brings a card into view.</summary>
    public void ShowCard(Node card) => scroll.Show(card);
}
