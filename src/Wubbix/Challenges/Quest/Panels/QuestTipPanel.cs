/*
 * Shows the target slime again over the dimmed room until the player taps. Show resets the timers
 * and switches the node on; from then on Update drives everything, first through Grow and, once
 * Hide has been called and the panel has been open long enough, through Shrink. Closed is raised
 * at the end of the shrinking, not at the tap.
 */
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>Another look at the target, in its jar.</summary>
internal sealed class QuestTipPanel : Component, IUpdated
{
    private const float OpenSeconds = .2f, ShrinkSeconds = .12f, Smallest = .8f;

    // Whoever taps by chance gets to see something all the same.
    private const float TooSoon = .5f, LeastSeconds = 2;

    private readonly Group group = new();
    private readonly CanisterHolder jar = new();
    private readonly Node inner = new("InnerPanel", Rect.OnBoard(300, 600, 0, 0));
    private float opened, sinceClosing, opacityThen, scaleThen;
    private bool isClosing;

    public QuestTipPanel()
    {
        var place = new Node("TipSlime", Rect.Centre(0, 0)) { jar };
        place.Scale = 2.3f;
        inner.Add(place);
        _ = new Node("QuestTipPanel", Rect.Fill())
        {
            this, group, new Button(Hide) { GivesWay = false }, new AndroidBackHandler(),
            new Node("Dim", Rect.Fill()) { new RoomDimmer() }, inner,
        }.Hidden();
    }

    public CanisterHolder Jar => jar;

    /// <summary>Raised when the player has seen enough.</summary>
    public event Action? Closed;

    public void Show()
    {
        (isClosing, opened, sinceClosing) = (false, 0, 0);
        (group.Opacity, inner.Scale) = (0, Smallest);
        Node.Active = true;
    }

    public void Hide()
    {
        if (isClosing) return;
        isClosing = true;
        // A tap after .5 seconds jumps to the 2 second mark, so shrinking starts with the next
        // Update. An earlier one, say at .3, leaves the clock alone and the panel stays until 2
        // seconds have passed.
        if (opened > TooSoon) opened = LeastSeconds;
    }

    public void Update()
    {
        opened += Clock.Delta;
        if (!isClosing || opened < LeastSeconds) Grow(opened / OpenSeconds);
        else Shrink();
    }

    private void Grow(float share)
    {
        if (share > 2) return;
        group.Opacity = Math.Clamp(share, 0, 1);
        // Growth waits for the second half of the fade: at share .5 the scale is still .8, at .75
        // it is .9 and at 1 it is full.
        inner.Scale = Smallest + (1 - Smallest) * Math.Clamp(2 * share - 1, 0, 1);
    }

    private void Shrink()
    {
        // Taken once as closing starts, since the two lines below overwrite the values that they
        // are measured from.
        if (sinceClosing == 0) (opacityThen, scaleThen) = (group.Opacity, inner.Scale);
        sinceClosing += Clock.Delta;
        group.Opacity = opacityThen * (1 - Math.Clamp(sinceClosing / OpenSeconds, 0, 1));
        inner.Scale = scaleThen * (1 - Math.Clamp(GameUtils.EaseSigmoid(sinceClosing / ShrinkSeconds, 1, .5f), 0, 1));
        if (sinceClosing <= OpenSeconds) return;
        Node.Active = false;
        // Raised after the node is off; a handler that calls Show again would otherwise be undone
        // at once.
        Closed?.Invoke();
    }
}
