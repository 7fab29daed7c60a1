namespace Wubbix.Minigames;

/// <summary>Popups bring a pet of their own: the one in the game makes itself small meanwhile, so that there are never two.</summary>
internal sealed class AwayDuringPopups : Component, IUpdated
{
    // Seconds.
    private const float Going = .2f, Coming = .3f;

    private float size = 1;

    protected override bool IgnoresHold => true;

    public void Update()
    {
        size = Math.Clamp(size + (ModalPanel.IsAnyActive() ? -Clock.Delta / Going : Clock.Delta / Coming), 0, 1);
        Node.Scale = Easings.Apply(0, 1, size, 1, EaseFunc.SineEaseInOut);
    }
}
