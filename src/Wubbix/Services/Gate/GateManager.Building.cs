/*
 * Builds the gate's three panels and switches between them. The constructor makes them all once,
 * and Build hangs them, hidden, in one node together with the component. Show then brings up the
 * panel it is given, in place of the last, or takes the whole gate away. The buttons lead to the
 * methods that take the answers: OnAgeApproved, SetGDPRStatus and OnPrivacyPanelApproved.
 */
namespace Wubbix.Services;

public sealed partial class GateManager
{
    /// <summary>Left free in the middle of the sheet when nobody has to tick a box.</summary>
    private const float RoomOfToggle = 110;

    private static readonly Clip Clears = new Clip().Opacity(.25f, 0, EaseFunc.Linear);

    private readonly AgeSelector ageSelector;
    private readonly Node checkmark = new Node("Checkmark", Rect.Fill()) { new Image("icons/check-box") }.Hidden();
    private readonly Node ageGate, gdprGate, privacyGate;
    private readonly AgreeButton privacyButton;
    private Node promises = null!, agreeToggle = null!;
    private bool isPrivacyToggleChecked;

    private GateManager()
    {
        // The selector and the privacy button must exist before the panels are built from them.
        // The toggle is made later still, which works because TooEarly reads it only when pressed.
        ageSelector = new(new("AgreeButton", OnAgeApproved));
        privacyButton = new("ContinueButton", OnPrivacyPanelApproved) { TooEarly = () => agreeToggle.Play(Motions.Nod) };
        (ageGate, gdprGate, privacyGate) = (BuildAgeGate(), ConsentPanel.Build("GDPRGate", SetGDPRStatus), BuildPrivacyGate());
    }

    /// <summary>Hidden until there is something to ask.</summary>
    public static Node Build()
    {
        var gate = new GateManager();
        return new Node("GatePanel", Rect.Fill())
        {
            gate, new TouchArea(), PinnedPanel.BuildJelly(),
            gate.ageGate.Hidden(), gate.gdprGate.Hidden(), gate.privacyGate.Hidden(),
        }.Hidden();
    }

    private void Show(Node? panel)
    {
        var last = Array.Find([ageGate, gdprGate, privacyGate], static one => one.ActiveInScene);
        if (panel is null)
        {
            Farewell.Hide(Node, Clears);
            // Left active, this panel would come back beside the next one when the gate is shown
            // again.
            last?.Active = false;
            return;
        }
        Node.Active = true;
        // The first panel simply appears, and a later one takes the place of the last. Asking for
        // the same panel again changes nothing.
        if (last is null) panel.Active = true;
        else if (last != panel) PinnedPanel.Change(last, panel);
    }

    public void ShowPrivacyGate()
    {
        agreeToggle.Active = gateMode == GateMode.PrivacyCheckbox;
        // Without the box, the picture, text and links move down by 55, half of the room it
        // leaves.
        promises.Rect!.Position = new(0, agreeToggle.Active ? 0 : -RoomOfToggle / 2);
        Show(privacyGate);
        // Takes away an earlier tick and sets the button for the current mode.
        CheckPrivacy(false);
    }

    public void OnPrivacyToggle() => CheckPrivacy(!isPrivacyToggleChecked);

    private void CheckPrivacy(bool isChecked)
    {
        isPrivacyToggleChecked = checkmark.Active = isChecked;
        // Only the mode with the box holds the button back. Until the tick the waiting button is
        // there, and pressing it makes the toggle nod.
        privacyButton.IsReady = isChecked || gateMode != GateMode.PrivacyCheckbox;
    }

    private Node BuildAgeGate()
    {
        const float Top = 540;
        var face = new PinnedFace(324, .8f);
        face.PutOn("accessories/party-hat", 220);
        // The selector makes this face look surprised when the player tries to go on without a
        // year.
        ageSelector.Pet = face;
        // The two Build calls in here make the nodes that the selector's Refresh writes to, and
        // the selector's also sets what the agree button does when pressed too early.
        return PinnedPanel.Build("AgeGate", "Hello!", Top, 620, face,
            new("MessageYear", Rect.OnBoard(300, Top + 74, 460, 36)) { new Label("Which year were you born?", PinnedPanel.Question) },
            ageSelector.Build(Rect.OnBoard(258, Top + 358, 344, 420), later: Rect.OnBoard(484, Top + 310, 72, 72), earlier: Rect.OnBoard(484, Top + 406, 72, 72)),
            ageSelector.Agree.Build(Rect.OnBoard(300, Top + 620, 290, 86), "That's me!"));
    }

    private Node BuildPrivacyGate()
    {
        const float Top = 520;
        // One node holds all of these, so that ShowPrivacyGate can move them together.
        promises = new("Promises", Rect.Fill())
        {
            new Node("Picture", Rect.OnBoard(300, Top + 130, 128, 128)) { new Image("icons/privacy") },
            new Node("Text", Rect.OnBoard(300, Top + 230, 460, 36)) { new Label("How we treat your data:", PinnedPanel.Question) },
            PinnedPanel.BuildLink("Privacy policy", 196, Top + 288, 1), PinnedPanel.BuildLink("Terms of use", 404, Top + 288, 2),
        };
        agreeToggle = new("AgreeToggle", Rect.OnBoard(300, Top + 386, 424, 92))
        {
            new Paper(PaperStyle.Round(new(0xFFFFE9CF), new(0xFFFFE9CF))), new Button(OnPrivacyToggle), new ButtonSound(),
            new Node("Box", Rect.Left(72, 72).Shift(20, 0)) { new Image("icons/check-empty"), checkmark },
            new Node("Text", Rect.Fill(112, 0, 20, 0)) { new Label("I agree to both", new TextStyle(21) { Weight = 140, Align = TextAlign.Left }) },
        };
        return PinnedPanel.Build("PrivacyGate", "Welcome!", Top, 520, new(284, .86f), promises, agreeToggle, privacyButton.Build(Rect.OnBoard(300, Top + 520, 290, 86), "Continue"));
    }
}
