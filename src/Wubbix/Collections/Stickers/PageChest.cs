/*
 * Shows a chest that follows a page's reward state, and plays its opening. SetRewardChestState
 * sets the hop and the picture at once, while Open plays a clip and leaves the change of picture
 * to BeOpen, a moment later. Both ways go through SetChestState. A tap only calls the action given
 * to Build, so the chest opens when its owner calls Open.
 */
namespace Wubbix.Collections;

/// <summary>The chest at the end of a page's bar. It hops when the page is full, and stays open once it has been emptied.</summary>
public sealed class PageChest : Component
{
    private const string READY = "Ready";
    private const float UntilOpen = .26f;

    /// <summary>
    /// The hop is over at .56 s, and Lasting(2) keeps the chest still for the other 1.44 s of each
    /// round.
    /// </summary>
    private static readonly Choreography Moves = new Choreography().While(READY, new Clip()
        .Y(0, 0).Y(.18f, 26, EaseFunc.QuadraticEaseOut).Y(.36f, 0, EaseFunc.QuadraticEaseIn).Y(.46f, 7).Y(.56f, 0)
        .ScaleY(0, 1).ScaleY(.05f, .9f).ScaleY(.16f, 1.05f).ScaleY(.38f, .9f).ScaleY(.5f, 1)
        .Turn(0, 0).Turn(.18f, -7).Turn(.4f, 4).Turn(.56f, 0).Lasting(2).Loop());

    private static readonly Clip Opens = new Clip()
        .ScaleY(.12f, .8f).ScaleY(UntilOpen, 1.12f).ScaleY(.46f, .94f).ScaleY(.6f, 1)
        .Y(.12f, 0).Y(.3f, 34, EaseFunc.QuadraticEaseOut).Y(.48f, 0, EaseFunc.QuadraticEaseIn);

    /// <summary>The bar has moved towards it.</summary>
    private static readonly Clip Nods = new Clip().Turn(.08f, -9).Turn(.22f, 6).Turn(.34f, 0);

    private readonly Image picture = new();
    private readonly Node shine = new Node("Shine", Rect.Fill()) { new Rays() }.Hidden();
    private readonly Particles claimReward = new("sparkles");
    private readonly Animator animator = new(Moves) { KeepsState = true };
    private readonly Node body;

    private PageChest() => body = new("Body", Rect.Fill()) { animator, picture };

    public static PageChest Build(Rect rect, Action press)
    {
        var chest = new PageChest();
        _ = new Node("PageChest", rect)
        {
            chest, new Button(press), chest.shine, chest.body, new Node("Sparkles", Rect.Centre(0, 0)) { chest.claimReward },
            new Node("FingerPos", Rect.Centre(0, 0).Shift(-38, -26)),
        };
        return chest;
    }

    public void SetRewardChestState(RewardChestState state)
    {
        animator.Set(READY, state == RewardChestState.ReadyToCollect);
        SetChestState(state == RewardChestState.Collected);
    }

    /// <summary>
    /// Played on the outer node, while the animator with the hop sits on the body, so a nod doesn't
    /// disturb the hop.
    /// </summary>
    public void Nod() => Node.Play(Nods);

    /// <summary>The lid springs open.</summary>
    public void Open()
    {
        animator.Set(READY, false);
        Node.Play(Opens);
        // UntilOpen is also the key in Opens where the chest is stretched tallest (1.12), so the
        // picture changes at the peak of the spring. Change the two together.
        GameUtils.DelayedActionInvoke(this, BeOpen, UntilOpen);
    }

    private void BeOpen()
    {
        SetChestState(true);
        AudioManager.Instance.Play("ChestOpen");
        claimReward.Play();
        // Has to come after SetChestState, which puts the shine out.
        shine.Active = true;
    }

    private void SetChestState(bool isOpen)
    {
        picture.Name = isOpen ? "prizes/chest-open" : "prizes/chest";
        // A chest that is merely shown as collected is open but has no shine; only BeOpen lights
        // it.
        shine.Active = false;
    }
}
