using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>Where the player picks the colours of the decoration that has just been chosen.</summary>
internal sealed class QuestDecoColorPanel
{
    private const float Height = 470, CardWidth = 140, CardHeight = 96;

    // Of the button, below the cards or in their place.
    private const float OkDown = 406, OkDownAlone = 326;

    private readonly QuestHorizontalList list = new("ChildColorScollRect", Rect.Top(600, CardHeight + 40).Shift(0, -222)) { SpaceForTwo = 44, SpaceForMore = 20 };
    private readonly Drawer drawer;
    private readonly Group group = new();
    private readonly Node okButton, closeButton;

    /// <param name="pick">A set of colours.</param>
    /// <param name="done">Takes the decoration as it is.</param>
    /// <param name="close">Back to the decorations.</param>
    public QuestDecoColorPanel(Action<CreateElementButton> pick, Action done, Action close)
    {
        okButton = PaperButton.Primary("OkButton", Rect.Top(264, 72).PivotAt(.5f, .5f).Shift(0, -OkDown), "Add them!", done);
        closeButton = PaperButton.Close(Rect.Top(62, 62).PivotAt(.5f, .5f).Shift(256, -2), close);
        closeButton.Name = "CloseBtn";
        drawer = new("QuestChildrenColorPanel", "Which colors?", Height, 340, Tray.Node, list.Node, okButton, closeButton);
        drawer.Node.Add(group);
        foreach (var set in CreateData.Instance.DecoColors) Buttons.Add(BuildCard(set, pick));
    }

    public Node Node => drawer.Node;
    public bool IsOpen => Node.Active;

    /// <summary>Some decorations have only their own colours.</summary>
    public bool HasChoice => list.Node.Active;
    public DecoTray Tray { get; } = new(Rect.Top(428, 136).Shift(0, -66));
    public List<CreateElementButton> Buttons { get; } = [];

    /// <summary>The decoration's own colours.</summary>
    public CreateElementButton DefaultButton => Buttons.Find(static button => button.DecoColor!.DefaultColor)!;

    /// <summary>False while the pieces change their colours.</summary>
    public bool Interactable { set => group.Interactable = value; }

    /// <param name="options">None when there is nothing to choose.</param>
    /// <param name="isOneTry">Whatever is picked is taken at once.</param>
    public void Show(DecoElement deco, bool isAutoColoured, IReadOnlyList<string> options, bool isOneTry)
    {
        DefaultButton.DecoColor!.Colors = Tray.Show(deco, isAutoColoured);
        DefaultButton.SetDecoColorData(DefaultButton.DecoColor.Colors);
        bool hasChoice = options.Count > 0;
        drawer.Title = hasChoice ? "Which colors?" : "Nice choice!";
        OptionCards.InitElements(Buttons, options);
        list.Node.Active = hasChoice;
        okButton.Active = !hasChoice || !isOneTry;
        okButton.Rect!.Position = new(0, hasChoice ? -OkDown : -OkDownAlone);
        closeButton.Active = !isOneTry;
        Interactable = true;
        drawer.Open();
        if (!hasChoice) return;
        list.FixList();
        OptionCards.SlapOn(Buttons);
    }

    /// <param name="chosen">None frames none of them.</param>
    public void Highlight(CreateElementButton? chosen)
    {
        foreach (var button in Buttons) button.ShowTutorialBG = button.Node.Find("Selector")!.Active = button == chosen;
    }

    public void Close() => drawer.Close();
    public void ScrollTo(CreateElementButton button) => list.ScrollToElement(button.Node);

    private CreateElementButton BuildCard(CreateElementDecoColor set, Action<CreateElementButton> pick)
    {
        CreateElementButton button = null!;
        button = CreateElementButton.BuildDecoColor(Rect.Centre(CardWidth, CardHeight), () => pick(button));
        // The own colours differ from decoration to decoration, so the creator's card must not share them.
        button.SetDecoColorData(set.DefaultColor ? new CreateElementDecoColor { Name = set.Name, DefaultColor = true, Colors = [.. set.Colors] } : set, "QuestDecoColorButton");
        button.Node.Add(new Group());
        button.Node.Add(new Node("Selector", Rect.At(new(1, 1), 38, 38).PivotAt(.5f, .5f)) { new Image("marks/check") }.Hidden());
        list.List.Add(button.Node);
        return button;
    }
}
