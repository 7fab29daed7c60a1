/*
 * Builds the controls of the creator into one hidden tree and opens or closes them together. The
 * constructor joins the drawers, the panels, the two corner buttons, the back key and the question
 * whether to stop; Open resets them for a new slime, and Close hides them. The close button and
 * the back key both call the creator's OnCreateCancel, while the question is built with
 * OnCreateCancelConfirm.
 */
namespace Wubbix.Slime;

/// <summary>The creator's screen: everything that lies over the bowl.</summary>
internal sealed class CreatePanel
{
    private readonly Node closeButton, undoButton, backKey, question;
    private readonly Group group = new();

    public CreatePanel(SlimeCreator creator)
    {
        // These four need the creator, so they cannot have initializers like the other panels.
        // They must be set before Node is built, which takes in their nodes.
        DecoColors = new(creator);
        Canisters = new(creator);
        Label = new(creator);
        Done = new(creator);
        question = StopQuestion.Build("CreateCancelPanel", creator.OnCreateCancelConfirm);
        closeButton = Corner("CreateCloseButton", 1, PaperStyle.RoundQuiet, "signs/close", creator.OnCreateCancel);
        undoButton = Corner("CreateUndoButton", 0, PaperStyle.RoundButton, "signs/undo", creator.OnUndoClick);
        backKey = new("BackKey") { new AndroidBackHandler(creator.OnCreateCancel) };
        Node = new Node("CreatePanel", Rect.Fill())
        {
            group, new ResizeBySafeAreaBottom { ResizeBottom = true },
            Actions.Node, Stir.Node, Protos.Node, Colors.Node, Decos.Node, DecoColors.Node, Canisters.Node, Label.Node, Done.Node,
            closeButton, undoButton, backKey,
            new Node("Dialogs", Rect.Fill()) { question },
        }.Hidden();
    }

    public Node Node { get; }
    public ElementDrawer Protos { get; } = new(CreateElement.ElemType.proto, "CreateProtoPanel", "Choose Slime Type", 350);
    public ElementDrawer Colors { get; } = new(CreateElement.ElemType.color, "CreateColorPanel", "Choose Slime Color", 350);
    public ElementDrawer Decos { get; } = new(CreateElement.ElemType.deco, "CreateChildrenPanel", "Choose Decorations", 350);
    public DecoColorPanel DecoColors { get; }
    public StirPanel Stir { get; } = new();
    public ActionsPanels Actions { get; } = new();
    public CanisterPanel Canisters { get; }
    public LabelPanel Label { get; }
    public DonePanel Done { get; }

    public bool CanUndo { set => undoButton.Active = value; }

    /// <summary>None for a kind that has no drawer.</summary>
    public ElementDrawer? DrawerOf(CreateElement.ElemType kind) => kind switch
    {
        CreateElement.ElemType.proto => Protos,
        CreateElement.ElemType.color => Colors,
        CreateElement.ElemType.deco => Decos,
        _ => null,
    };

    /// <summary>Empty, for a new slime.</summary>
    /// <param name="showsClose">The back button asks to stop in any case.</param>
    public void Open(bool showsClose)
    {
        // Hides what the last slime left open; a panel that is added to the tree must be added
        // here too. The undo button is not in the list: CanUndo sets it separately.
        foreach (var panel in (Node[])[Actions.Node, Stir.Node, Protos.Node, Colors.Node, Decos.Node, DecoColors.Node, Canisters.Node, Label.Node, Done.Node, question])
            panel.Active = false;
        Label.Input.Text = "";
        Label.Show("");
        closeButton.Active = showsClose;
        // EndCooking switched the key off and Close blocked the group, so both are turned on again
        // here.
        backKey.Active = true;
        group.Interactable = Node.Active = true;
    }

    public void Close()
    {
        group.Interactable = false;
        Node.Active = false;
    }

    /// <summary>The slime is kept: there is nothing to stop any more.</summary>
    public void EndCooking() => closeButton.Active = backKey.Active = false;

    public void AskToStop() => question.Active = true;

    /// <summary>
    /// A side of 0 is the left edge and 1 the right. The middle of the button lies 52 inwards from
    /// that edge and 66 below the upper one.
    /// </summary>
    private static Node Corner(string name, int side, PaperStyle paper, string sign, Action press) =>
        new(name, Rect.At(new(side, 1), 56, 56).PivotAt(.5f, .5f).Shift(side == 0 ? 52 : -52, -66))
        {
            new Paper(paper), new Button(press), new ButtonSound(),
            new Node("Sign", Rect.Centre(40, 40).Shift(0, 2)) { new Image(sign) { Style = PictureStyle.Plain } },
        };
}
