/*
 * Asks for the slime's name under a ribbon, with the jar on its carrier above the text field.
 * Typing goes to the creator through Input, and Show puts a text on the jar's label and picks the
 * button that fits it. Both buttons call the same creator method, so the name itself, not the
 * button, tells whether the player skipped.
 */
namespace Wubbix.Slime;

/// <summary>Where the new slime gets its name. The jar's label shows every letter at once.</summary>
internal sealed class LabelPanel
{
    private readonly JarCarrier carrier = new("CreateLabelCanisterHolder", "content", new(0, -.8f), rises: true);
    private readonly Node okButton, skipButton;

    public LabelPanel(SlimeCreator creator)
    {
        okButton = PaperButton.Primary("CreateLabelOkButton", Place(), "Stick it on!", creator.OnCreateLabelComplete);
        skipButton = PaperButton.Secondary("CreateLabelSkipButton", Place(), "Skip", creator.OnCreateLabelComplete);
        Input = CreatorField.Build("LabelInput", Rect.OnBoard(300, 1078, 390, 68), "Its name");
        Input.Limit = SlimeCreator.LongestLabel;
        Input.Changed = creator.OnChangeLabelText;
        Input.Done = creator.OnChangeCreateLabel;
        Node = new Node("CreateLabelPanel", Rect.Fill())
        {
            new TouchArea(), carrier.Node,
            new Node("Ribbon", Rect.OnBoard(300, 178, 370, 74)) { new Paper(PaperStyle.Ribbon), new Node("Title", Rect.Fill(12, 0, 12, 8)) { new Label("Name your slime", TextStyle.Ribbon with { Size = 28 }) } },
            Input.Node, okButton, skipButton,
        }.Hidden();
    }

    public Node Node { get; }
    public InputField Input { get; }
    public CanisterHolder Jar => carrier.Holder;

    /// <summary>Shows what has been written so far.</summary>
    public void Show(string label)
    {
        Jar.Label = label;
        // Just one of the two is active after this: "Mia" brings the OK button, an empty name the
        // skip button. Until Show has run, neither is switched off.
        okButton.Active = label.Length > 0;
        skipButton.Active = label.Length == 0;
    }

    /// <summary>
    /// Gives both buttons the same place, so one takes over from the other without a jump.
    /// </summary>
    private static Rect Place() => Rect.OnBoard(300, 1190, 260, 84);
}
