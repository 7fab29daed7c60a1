/*
 * Keeps the button, its sticker mark and its rays in step with the player's progress. The
 * component sits on an outer node, so it goes on listening while Holder, the visible part, is
 * switched off. OnEnable and both events lead to Refresh, which decides on Holder first and on the
 * mark second. As long as the mark is on, Update repeats the call to the player.
 */
using Wubbix.Pet;

namespace Wubbix.Collections;

/// <summary>The way to the sticker book in the play room. It shows how near the next sticker is, and tells when one waits.</summary>
public sealed class StickersUIButton : Component, IUpdated
{
    private const string WAITING = "Waiting";

    /// <summary>The room comes first.</summary>
    private const float UntilPrepared = 2;

    /// <summary>
    /// Ends upright and at full size after .7 seconds, so it can be fired again and again without
    /// leaving the icon askew.
    /// </summary>
    private static readonly Choreography Moves = new Choreography().On(WAITING, new Clip()
        .Turn(0, 0).Turn(.1f, 11).Turn(.25f, -11).Turn(.4f, 8).Turn(.55f, -5).Turn(.7f, 0).Scale(0, 1).Scale(.15f, 1.18f).Scale(.5f, .97f).Scale(.7f, 1));

    private readonly Animator attention = new(Moves);
    private readonly Node rays = new Node("Rays", Rect.Centre(82, 82)) { new Rays() }.Hidden();
    private readonly Node newSticker = new Node("NewSticker", Rect.Centre(50, 50)) { new Image("marks/sticker") }.Hidden();
    private float intervalCTA;
    private double lastCTA;

    private StickersUIButton()
    {
        Holder = SideButton.Build("StickersButtonHolder", SideButton.Place.LeftStickers, "icons/sticker-book", "Stickers", 5, OpenBook, attention);
        newSticker.Angle = -12;
        var button = Holder.Get<SideButton>()!;
        button.Add(newSticker);
        button.Hang(StickersProgressBar.Build(), StickersProgressBar.Height);
        Holder.Find("Icon")!.Insert(0, rays);
    }

    public Node Holder { get; }

    public static StickersUIButton Build()
    {
        var button = new StickersUIButton();
        _ = new Node("StickersButton", Rect.Fill()) { button, button.Holder };
        return button;
    }

    /// <summary>Calls the player again and again to a sticker that waits.</summary>
    public void Update()
    {
        // With an interval of 5, a call at second 12 is followed by the next just after second 17.
        // An interval of 0 or less leaves only the call made when the mark appears.
        if (intervalCTA > 0 && newSticker.Active && Holder.Active && Clock.Time > lastCTA + intervalCTA) Call();
    }

    protected override void OnCreate()
    {
        StickerProgressData.OnPendingStickerRecieve += Refresh;
        StickersCreateData.NotifyStickersStartedFlow += Refresh;
    }

    protected override void OnEnable()
    {
        intervalCTA = FirebaseHelper.GetFloat("StickersBookCTA", 5);
        Refresh();
        if (Holder.Active) GameUtils.DelayedActionInvoke(this, StickersBook.Prepare, UntilPrepared);
    }

    protected override void OnDestroy()
    {
        // The events outlive the button: without this they would hold on to it and call it after
        // its end.
        StickerProgressData.OnPendingStickerRecieve -= Refresh;
        StickersCreateData.NotifyStickersStartedFlow -= Refresh;
    }

    /// <summary>
    /// A missing BlenderEngine or WubbixManager doesn't hide the button: null is neither true nor
    /// one of the two states.
    /// </summary>
    private static bool IsShow() =>
        StickerProgressData.StartedStickersFlow()
        && BlenderEngine.Instance?.IsDuirngAnimation() != true && !MilestoneProgressionController.IsDuringLevelUpAnimation
        && UserData.OnBoardingDone && UserData.GamesPressCount > 0 && StickersBook.IsLevelReached
        && WubbixManager.Instance?.GetAppState() is not (WubbixManager.State.Rhythm or WubbixManager.State.StickersShow);

    private static void OpenBook() => WubbixManager.Instance?.SetAppState(WubbixManager.State.StickersShow);

    private void Refresh(bool _) => Refresh();

    private void Refresh()
    {
        Holder.Active = IsShow();
        // Needs the line above, as ActiveInScene depends on Holder and on the room around it. A
        // sticker that comes while the room is hidden leaves the mark off until OnEnable asks
        // again.
        SetNewStickerIndicator(StickerProgressData.PendingRecieveSticker && Holder.ActiveInScene);
    }

    /// <summary>Whoever comes into the room sees a sticker that waits being slapped on.</summary>
    private void SetNewStickerIndicator(bool isActive)
    {
        if (isActive == newSticker.Active) return;
        newSticker.Active = isActive;
        if (!isActive) return;
        newSticker.Play(Motions.SlapOn);
        Call();
    }

    private void Call()
    {
        lastCTA = Clock.Time;
        attention.Fire(WAITING);
        // Off and on again, so that the node is enabled anew at each call and not only at the
        // first.
        rays.Active = false;
        rays.Active = true;
    }
}
