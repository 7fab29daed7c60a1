namespace Wubbix.Slime;

/// <summary>Lets the player write a new label for the slime on whose node it sits. What becomes of the label is up to the screen with the field.</summary>
public sealed class SlimeRenamer : Component
{
    private InputField input = null!;
    private Slimer slimer = null!;

    private static Node RenamePanel => CanvasUtils.FindEntityInCanvas("RenamePanel");

    protected override void OnCreate()
    {
        slimer = Node.Get<Slimer>()!;
        input = CanvasUtils.FindEntityInCanvas("DummySlimeNameInput").Get<InputField>()!;
        input.Limit = 0;
        input.Changed = _ => OnRenameType();
        input.Done = _ => OnRenameDone();
    }

    public void OnRenameSlime()
    {
        input.Text = slimer.DisplayLabel.Trim();
        input.Focus();
        RenamePanel.Active = false;
    }

    public void OnRenameType()
    {
        string label = SlimeCreator.NormalizeLabelText(input.Text);
        // Setting the text moves the caret.
        if (label != input.Text) input.Text = label;
    }

    public void OnRenameDone()
    {
        input.Text = SlimeCreator.NormalizeLabelText(input.Text).Trim();
        RenamePanel.Active = true;
    }
}
