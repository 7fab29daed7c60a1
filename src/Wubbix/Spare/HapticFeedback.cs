namespace Wubbix.Ui;

/// <summary>Lets the button beside it be felt.</summary>
public sealed class HapticFeedback(HapticType type) : Component
{
    protected override void OnCreate()
    {
        if (Get<Button>() is { } button) button.Clicked += () => VibrationManager.PlayHaptic(type);
    }
}
