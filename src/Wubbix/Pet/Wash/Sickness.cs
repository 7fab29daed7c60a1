namespace Wubbix.Pet;

/// <summary>The pet is sick until it gets what heals it.</summary>
public sealed class Sickness : Cleanable
{
    public override int GetValue() => 20;

    public override void Add()
    {
        base.Add();
        AppManager.AnalyticsEvent("SicknessStarted");
        PetFace.Instance?.GoSick();
        WashRoom.Instance?.Refresh();
        SpeechBubblesController.Instance?.Interrupt();
        // The hand may be showing the way to something that has to wait now.
        FingerPanel.Instance?.Hide();
        BottomMenu.Instance?.ShowFinger();
    }
}
