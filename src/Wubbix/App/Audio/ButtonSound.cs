namespace Wubbix.App;

/// <summary>The click of the button that it sits on.</summary>
public sealed class ButtonSound(string sfx = "BtnClick") : Component
{
    protected override void OnCreate()
    {
        if (Get<Button>() is { } button) button.Clicked += () => AudioManager.Instance.Play(sfx);
        else Log.Error($"{this} sits on no button, so it will never be heard.");
    }
}
