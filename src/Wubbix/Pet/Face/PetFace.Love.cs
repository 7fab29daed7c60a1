namespace Wubbix.Pet;

public sealed partial class PetFace
{
    /// <summary>The player gives the pet a kiss. One that needs care first shows where.</summary>
    public void SetPimboInLove()
    {
        if (IsSick || DirtManager.Instance is { HasPoop: true }) BottomMenu.Instance?.WashCTA();
        else if (AppManager.Ready && !IsInLove && IsUncovered()) SetInLoveState(true);
    }

    /// <summary>The clip calls it when love is over.</summary>
    public void SetInLoveState(bool state)
    {
        if (IsInLove == state) return;
        IsInLove = state;
        SpeechBubblesController.Instance?.SpeechBubbleVisability(!state);
        SleepRoomMenu.Instance?.SetUiVisability(!state);
        if (state)
        {
            FingerPanel.Instance?.Hide();
            animator.Fire("InLove");
            AppManager.AnalyticsEvent("InLoveTrigger", sendCountEvent: true);
        }
        else SleepRoomMenu.Instance?.FinishedLoveAnimSuccessfully();
    }
}
