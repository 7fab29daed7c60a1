/*
 * Lets the player try colour sets on a decoration that lies in a DecoTray, all inside a sliding
 * drawer. The constructor makes a button for each of CreateData's DecoColors and passes taps,
 * letters and confirmation on to the creator. Show lays the panel out for one decoration and opens
 * it, and Select marks the chosen set. The default set is rewritten on each Show, since its
 * colours are those of the decoration at hand.
 */
namespace Wubbix.Slime;

/// <summary>Where the player chooses the colours of a decoration and, for letters, what they say.</summary>
internal sealed class DecoColorPanel
{
    private const float Height = 500, SetWidth = 116, SetHeight = 72;

    // Of the button, below the colours or in their place.
    private const float ConfirmDown = 436, ConfirmDownAlone = 326;

    private readonly Drawer drawer;
    private readonly Grid grid = new(SetWidth, SetHeight) { GoesDown = true, Spacing = new(22, 20), FitsWidth = true, FitsHeight = true, Padding = new(18, 0) };
    private readonly Node sets = new("Sets", Rect.Centre(0, 0));
    private readonly ScrollView scroll;
    private readonly Node setArea;
    private readonly Node letterField, confirmButton;
    private readonly Button rewrite;
    private readonly List<CreateElementButton> buttons = [];

    public DecoColorPanel(SlimeCreator creator)
    {
        sets.Add(grid);
        scroll = new(sets) { Horizontal = true, Vertical = false };
        setArea = new("ChildColorScollRect", Rect.Top(164)) { scroll, sets };
        LetterInput = CreatorField.Build("LetterInput", Rect.Top(220, 68).PivotAt(.5f, .5f).Shift(0, -250), "ABC");
        LetterInput.Changed = _ => creator.OnLettersChange(ended: false);
        LetterInput.Done = _ => creator.OnLettersChange(ended: true);
        letterField = LetterInput.Node;
        // Lies on the tray itself, so a tap on the preview calls for the letter input; Show lets
        // it react only when the decoration has letters.
        rewrite = new(creator.ShowLetterInput);
        Tray.Node.Add(rewrite);
        confirmButton = PaperButton.Primary("ConfirmButton", Rect.Top(250, 74).PivotAt(.5f, .5f), "Add them!", creator.OnCreateChildColorDone);
        drawer = new("CreateChildrenColorPanel", "Choose Colors", Height, 350, Tray.Node, letterField, setArea, confirmButton,
            PaperButton.Close(Rect.Top(62, 62).PivotAt(.5f, .5f).Shift(256, -2), creator.OnCancelChildColor));
        // One of these sets must have DefaultColor: DefaultButton searches for it, and Show uses
        // the result without a null check.
        foreach (var set in CreateData.Instance.DecoColors) AddSet(set, creator);
    }

    public Node Node => drawer.Node;
    public bool IsOpen => Node.Active;
    public InputField LetterInput { get; }

    public DecoTray Tray { get; } = new(Rect.Top(428, 130).Shift(0, -63));

    /// <summary>The decoration's own colours.</summary>
    public CreateElementButton DefaultButton => buttons.Find(static button => button.DecoColor!.DefaultColor)!;

    /// <summary>Shows a decoration in its own colours.</summary>
    /// <param name="isOneColoured">There is nothing to choose.</param>
    public void Show(DecoElement deco, bool isOneColoured, bool hasLetters, bool isAutoColoured)
    {
        drawer.Title = hasLetters ? "Choose Letters" : isOneColoured ? "Nice choice!" : "Choose Colors";
        letterField.Active = rewrite.Interactable = hasLetters;
        setArea.Active = !isOneColoured;
        // The button moves up from 436 to 326 only when there are neither colours nor letters to
        // choose. A one-coloured decoration with letters keeps the lower place, as the letter
        // field takes up the room above.
        confirmButton.Rect!.Position = new(0, isOneColoured && !hasLetters ? -ConfirmDownAlone : -ConfirmDown);
        // With letters the sets shrink from two rows to one, and their area starts at -264 instead
        // of -215, to leave room for the letter field.
        grid.Rows = hasLetters ? 1 : 2;
        setArea.Rect!.Position = new(0, hasLetters ? -264 : -215);
        var colours = Tray.Show(deco, isAutoColoured);
        // The default set has no fixed colours, so it takes those that Tray.Show has just read
        // from the decoration.
        DefaultButton.DecoColor!.Colors = colours;
        DefaultButton.SetDecoColorData(colours);
        drawer.Open();
        grid.Rebuild();
        scroll.Position = default;
    }

    public void Select(CreateElementButton chosen)
    {
        // Runs through all buttons, so marking one also takes the check mark off the one chosen
        // before.
        foreach (var button in buttons) button.ShowTutorialBG = button.Node.Find("Selector")!.Active = button == chosen;
    }

    public void Close() => drawer.Close();

    private void AddSet(CreateElementDecoColor set, SlimeCreator creator)
    {
        // Declared before it is built because the lambda captures the variable; it is read only at
        // a tap, when the button exists.
        CreateElementButton button = null!;
        button = CreateElementButton.BuildDecoColor(Rect.Centre(SetWidth, SetHeight), () => creator.OnChangeChildColor(button));
        button.SetDecoColorData(set, "CreateDecoColorButton");
        button.Node.Add(new Node("Selector", Rect.At(new(1, 1), 38, 38).PivotAt(.5f, .5f)) { new Image("marks/check") }.Hidden());
        buttons.Add(button);
        sets.Add(button.Node);
    }
}
