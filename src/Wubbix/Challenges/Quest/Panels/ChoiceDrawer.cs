/*
 * Keeps a drawer with a scrollable row of cards for one kind of element. Fill builds the cards,
 * Open shows those that a level offers, and ScrollTo brings one into view. Fill has to come before
 * Open, which only switches existing cards on and off.
 */
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>The cards of one step: the player picks what they have seen in the target.</summary>
internal sealed class ChoiceDrawer
{
    public const float PictureSize = 116;

    private const float Height = 356, CardWidth = 124, CardHeight = 200;

    private readonly QuestHorizontalList list;
    private readonly Drawer drawer;
    private readonly CreateElement.ElemType kind;

    public ChoiceDrawer(CreateElement.ElemType kind, string panel, string listName, string title)
    {
        this.kind = kind;
        list = new(listName, Rect.Top(600, CardHeight + 40).Shift(0, -78)) { SpaceForTwo = 44, SpaceForMore = 20 };
        drawer = new(panel, title, Height, 340, list.Node);
    }

    public Node Node => drawer.Node;
    public string Title { set => drawer.Title = value; }
    public List<CreateElementButton> Buttons { get; } = [];

    /// <summary>A card for every element, once; each level shows some of them.</summary>
    public void Fill(IEnumerable<CreateElement> elements, string prefix, Action<CreateElementButton> pick)
    {
        // A second call changes nothing, even with other elements or another pick.
        if (Buttons.Count > 0) return;
        foreach (var element in elements)
        {
            // The press handler captures this variable, not its value, so it is null only until
            // Build returns.
            CreateElementButton button = null!;
            button = CreateElementButton.Build(kind, Rect.Centre(CardWidth, CardHeight), () => pick(button), PictureSize);
            button.SetElementData(element, prefix);
            // OptionCards looks this group up to refuse a card and to make it fresh again.
            button.Node.Add(new Group());
            list.List.Add(button.Node);
            Buttons.Add(button);
        }
    }

    public void Open(IReadOnlyList<string> options)
    {
        // Cards are switched on first, since FixList counts the active ones for its spacing and
        // SlapOn moves only those.
        OptionCards.InitElements(Buttons, options);
        drawer.Open();
        list.FixList();
        OptionCards.SlapOn(Buttons);
    }

    public void Close() => drawer.Close();
    public void ScrollTo(CreateElementButton button) => list.ScrollToElement(button.Node);
}
