namespace Wubbix.Ui;

/// <summary>On what comes up by itself, maybe under a tapping finger: its buttons wait until the player has had time to read it.</summary>
public sealed class ReadFirst : Component
{
    /// <summary>Seconds: until all pieces lie there, and a moment more.</summary>
    private const float Reading = 1;

    private readonly Group buttons = new();

    protected override void OnCreate() => Node.Add(buttons);

    protected override void OnEnable()
    {
        buttons.Interactable = false;
        Run(Read());
    }

    private IEnumerator<Wait> Read()
    {
        yield return Wait.Seconds(Reading);
        buttons.Interactable = true;
    }
}
