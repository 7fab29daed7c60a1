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
    }
}
