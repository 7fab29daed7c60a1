namespace Wubbix.Pet;

/// <summary>One kind of thing that the pet can wear or be: its tab, and its stickers in the drawer.</summary>
internal sealed class DressShelf : Component
{
    private const float Across = 14, Down = 15, Margin = 20;

    /// <summary>Seconds between two stickers that are slapped on.</summary>
    private const float Apart = .025f;

    private readonly CreateElement.ElemType type;
    private readonly Func<string> worn;
    private readonly List<CustomizeElementButton> buttons = [];
    private readonly List<CreateElement> hidden = [];
    private readonly Node content = new("Content", Rect.Centre(0, 0));
    private readonly Grid grid = new(CustomizeElementButton.SlotSize, CustomizeElementButton.SlotSize)
    {
        Rows = 2, GoesDown = true, Spacing = new(Across, Down), FitsWidth = true, FitsHeight = true, Padding = new(Margin, 0),
    };
    private readonly ScrollView scroller;

    private DressShelf(CreateElement.ElemType type, Func<string> worn)
    {
        (this.type, this.worn) = (type, worn);
        content.Add(grid);
        scroller = new(content) { Horizontal = true, Vertical = false };
    }

    /// <summary>By which everybody calls the kind.</summary>
    public required string Category { get; init; }

    public required string Header { get; init; }
    public required DressCategoryButton Tab { get; init; }

    public CreateElement.ElemType Type => type;

    /// <summary>In the order of the catalogue; the one that takes everything off comes first.</summary>
    public IReadOnlyList<CustomizeElementButton> Buttons => buttons;

    /// <param name="worn">Names what the pet wears of the kind.</param>
    public static DressShelf Build(string name, CreateElement.ElemType type, Func<string> worn, string category, string header, DressCategoryButton tab)
    {
        var shelf = new DressShelf(type, worn) { Category = category, Header = header, Tab = tab };
        _ = new Node(name, Rect.Fill()) { shelf, new Mask(), shelf.scroller, shelf.content }.Hidden();
        return shelf;
    }

    /// <param name="isShown">Tells which elements get a sticker now; the others may follow when the player owns them.</param>
    public void Populate(IEnumerable<CreateElement> elements, Func<CreateElement, bool> isShown)
    {
        if (type is CreateElement.ElemType.deco or CreateElement.ElemType.accessory) AddButton().SetEmpty(type);
        foreach (var element in elements)
        {
            if (element.IsNone) continue;
            if (isShown(element)) AddButton().SetElement(element);
            else hidden.Add(element);
        }
    }

    /// <summary>Brings every sticker up to date: what can be worn comes first, what is worn is marked.</summary>
    /// <returns>What is worn.</returns>
    public CustomizeElementButton? Refresh(Func<CreateElement, bool> isUnlocked)
    {
        foreach (var element in hidden.FindAll(element => isUnlocked(element)))
        {
            AddButton().SetElement(element);
            hidden.Remove(element);
        }
        string id = worn();
        foreach (var button in buttons)
        {
            button.Refresh();
            button.SetSelected(button.GetID() == id);
        }
        var selected = buttons.Find(button => button.GetID() == id);
        int place = 0;
        foreach (var button in buttons.OrderBy(button => button.ElemState != CreateElement.ElemState.LevelLock ? 0 : button == selected ? 1 : 2))
            button.Node.Index = place++;
        return selected;
    }

    /// <summary>Begins with what the player hasn't seen yet.</summary>
    public void ScrollToNews()
    {
        if (buttons.Count == 0) return;
        grid.Rebuild();
        scroller.Show((buttons.Find(static button => button.IsNew) ?? buttons[0]).Node);
    }

    /// <summary>The stickers are slapped on, column by column.</summary>
    public void SlapOn()
    {
        int place = 0;
        foreach (var button in content.Children) button.Play(Motions.SlapOnAfter(Apart * place++));
    }

    private CustomizeElementButton AddButton()
    {
        var node = CustomizeElementButton.BuildWorn();
        content.Add(node);
        var button = node.Get<CustomizeElementButton>()!;
        buttons.Add(button);
        return button;
    }
}
