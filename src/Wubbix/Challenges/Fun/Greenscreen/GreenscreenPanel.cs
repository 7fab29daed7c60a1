/*
 * Builds the node tree of the picture game and switches its two drawers; every decision stays with
 * the game. Buttons call straight back into Greenscreen, whose SetState then turns WorkingPanel,
 * Waiting, GreenScreenUI and the drawers on or off. The finished tree starts hidden.
 */
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>Asks for a picture, waits for it, and leaves the player alone with it.</summary>
internal sealed class GreenscreenPanel
{
    private readonly Drawer instructions, noPermission;

    public GreenscreenPanel(Greenscreen game)
    {
        instructions = new("InstructionsPanel", "Wear a picture!", 396, 420,
            new Node("Photo", Rect.Top(150, 150).PivotAt(.5f, .5f).Shift(0, -122)) { new Image("icons/photo") },
            new Node("Text", Rect.Top(480, 40).PivotAt(.5f, .5f).Shift(0, -222)) { new Label("Your pet puts on any picture you like", new TextStyle(19) { Weight = 140 }) },
            PaperButton.Primary("SelectButton", Rect.Top(364, 88).PivotAt(.5f, .5f).Shift(0, -306), "Choose picture", game.OnSelectClick));
        noPermission = new("NoPermissionPanel", "I can't see them!", 396, 400,
            new Node("Text", Rect.Top(480, 80).PivotAt(.5f, .5f).Shift(0, -96)) { new Label("Your pictures are locked. Let the game look into their folder!", new TextStyle(19) { Weight = 140, Wrap = true, LineHeight = 1.6f }) },
            PaperButton.Secondary("SettingsButton", Rect.Top(330, 80).PivotAt(.5f, .5f).Shift(0, -198), "Show me where", game.OnOpenSettings),
            PaperButton.Primary("SelectButton", Rect.Top(330, 88).PivotAt(.5f, .5f).Shift(0, -306), "Try again", game.OnSelectClick));
        // Made before Waiting, which takes it in as a child. SetState turns it off on each change,
        // and the game's Update shows it once loading has lasted over 3 seconds and the picker
        // isn't live.
        WorkingCloseBtn = PaperButton.Close(Rect.Centre(66, 66).Shift(190, 64), game.OnCancelPicking);
        Waiting = new Node("Waiting", Rect.Centre(400, 120))
        {
            new Paper(PaperStyle.Panel), new Node("Text", Rect.Fill(20)) { new Label("Just a moment...", TextStyle.Speech) }, WorkingCloseBtn,
        };
        WorkingPanel = new("WorkingPanel", Rect.Fill())
        {
            instructions.Node, noPermission.Node, Waiting, Close("CloseButton", game.OnClose),
        };
        var buttons = new Group();
        // Two ways out: LeaveButton drops the picture without a photo, while DoneButton goes
        // through OnClose, which shows the photo panel first.
        GreenScreenUI = new("GreenScreenUI", Rect.Fill())
        {
            buttons, Close("LeaveButton", game.OnCancel),
            PaperButton.Round("AnotherButton", Rect.Bottom(92, 92).PivotAt(.5f, .5f).Shift(0, 84), PaperStyle.RoundButton, "icons/photo", game.OnSelectClick),
            PaperButton.Primary("DoneButton", Rect.At(new(1, 1), 170, 70).PivotAt(.5f, .5f).Shift(-107, -66), "Done", game.OnClose),
        };
        var picker = PicturePicker.Build();
        // Build returns the popup's whole node, so the component has to be looked up in it. The
        // game needs it for Pick and IsLive.
        Picker = picker.Get<PicturePicker>()!;
        Node = new Node("GreenscreenPanel", Rect.Fill())
        {
            new ResizeBySafeAreaBottom { ResizeBottom = true }, new HandsOff(buttons, fall: .2f), GreenScreenUI, WorkingPanel, picker,
        }.Hidden();
    }

    public Node Node { get; }

    /// <summary>There while no picture is on the slime.</summary>
    public Node WorkingPanel { get; }
    public Node Waiting { get; }
    public Node WorkingCloseBtn { get; }
    public Node GreenScreenUI { get; }
    public PicturePicker Picker { get; }

    public void ShowInstructions(bool isShown) => Show(instructions, isShown);
    public void ShowNoPermission(bool isShown) => Show(noPermission, isShown);

    /// <summary>
    /// SetState calls this for both drawers on each change, so Close also reaches a drawer that
    /// isn't open: going from Init to Loading closes both.
    /// </summary>
    private static void Show(Drawer drawer, bool isShown)
    {
        if (isShown) drawer.Open();
        else drawer.Close();
    }

    /// <summary>
    /// WorkingPanel and GreenScreenUI each get such a button with its own back handler. SetState
    /// never turns both panels on together, so the two handlers don't compete.
    /// </summary>
    private static Node Close(string name, Action press)
    {
        var button = PaperButton.Round(name, Rect.At(new(0, 1), 64, 64).PivotAt(.5f, .5f).Shift(52, -66), PaperStyle.RoundQuiet, "signs/close", press);
        button.Add(new AndroidBackHandler());
        return button;
    }
}
