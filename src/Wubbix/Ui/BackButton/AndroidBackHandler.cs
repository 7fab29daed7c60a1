namespace Wubbix.Ui;

/// <summary>Presses the button beside it when the back button is pressed. Without one it keeps the back button from what lies beneath.</summary>
public sealed class AndroidBackHandler : Component
{
    public void OnPressBack()
    {
        if (Get<Button>() is { IsInteractable: true } button) button.Click();
    }

    protected override void OnEnable() => AndroidBackListener.Add(OnPressBack);
    protected override void OnDisable() => AndroidBackListener.Remove(OnPressBack);
}
