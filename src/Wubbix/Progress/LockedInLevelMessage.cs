namespace Wubbix.Progress;

/// <summary>Tells the player that a thing comes later on the road. Any finger wipes it away.</summary>
public sealed class LockedInLevelMessage : Tooltip
{
    public static Node Build() => Build("LockedInLevelMessage", new LockedInLevelMessage());

    public void Init()
    {
        Bubble.Write("Continue your journey to unlock", "marks/lock");
        Hide();
    }

    protected override void OnEnable() => Stage.Fingers.Down += HideFrom;
    protected override void OnDisable() => Stage.Fingers.Down -= HideFrom;

    private void HideFrom(Finger finger) => Hide();
}
