namespace Wubbix.Ui;

/// <summary>Presses the button beside it when the back button is pressed. Without one it keeps the back button from what lies beneath.</summary>
/// <param name="answer">For a way out that has no button.</param>
public sealed class AndroidBackHandler(Action? answer = null) : Component
{
    public void OnPressBack()
    {
        if (answer is not null) answer();
        else if (Get<Button>() is { IsInteractable: true } button) button.Click();
    }

    protected override void OnEnable() => AndroidBackListener.Add(OnPressBack);
    protected override void OnDisable() => AndroidBackListener.Remove(OnPressBack);
}
