/*
 * Shows a winged offer, takes the tap and plays the film that earns the present; a subclass
 * supplies the ad flow, the present and the event names. Whoever decides about offers calls
 * Refresh at intervals, reads CanShow and CanHide, and answers with Show or Hide. Refresh itself
 * sends a visible bonus away once the offer has lapsed, and Update hides it when no film is
 * available. A tap goes through OnPress to OnAdOK or AdErrorSkip.
 */
using System.Numerics;
using Wubbix.Ads;

namespace Wubbix.Pet;

/// <summary>Something with wings that gives a present to whoever taps it and watches a film.</summary>
public abstract class FlyingBonus : Component, IUpdated
{
    public enum BonusState
    {
        None = 0,
        CanShow = 1,
        CanHide = 2,
    }

    private const float SecondsPerCheck = 2;
    private const int LookPriority = -10;
    private const string Disappear = "Disappear";

    /// <summary>
    /// The clips find the wings by the node names given in Build, and Disappear ends by calling
    /// Hide by name, so the node stays active until it has flown off.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start("Fly", new Clip()
            .Move(0, new(-480, -190)).Move(.5f, new(-250, -130), EaseFunc.Linear).Move(.7f, new(-180, -60), EaseFunc.Linear)
            .Move(.9f, new(-240, -10), EaseFunc.Linear).Move(1.1f, new(-290, -80), EaseFunc.Linear).Move(1.3f, new(-220, -130), EaseFunc.Linear)
            .Move(2, default, EaseFunc.SineEaseOut).Turn(0, 12).Turn(2, 0)
            .X(3.6f, 0).Y(2.8f, 12).Y(3.6f, 0).Loop(2)
            .Cue(nameof(AnimationUtils.PlayAudioFromManager), 0, "Wings").Cue(nameof(AnimationUtils.PlayAudioFromManager), 1, "Wings"))
        .On(Disappear, new Clip().Cue(nameof(AnimationUtils.PlayAudioFromManager), 0, "Wings").Move(.15f, new(0, -16)).Move(.6f, new(120, 640), EaseFunc.CubicEaseIn).Call(nameof(Hide)))
        .Layer("Wings").Start("Beat", new Clip()
            .Of("LeftWing").Turn(0, 20).Turn(.14f, -25).Turn(1 / 3f, 20)
            .Of("RightWing").Turn(0, -20).Turn(.14f, 25).Turn(1 / 3f, -20).Loop());

    private readonly Animator animator = new(Moves);
    private float checkTimer;

    /// <summary>What the last refresh found.</summary>
    public BonusState State { get; private set; }

    public Action? OnPressed { get; set; }

    public bool CanShow => State == BonusState.CanShow;
    public bool CanHide => State == BonusState.CanHide;

    public bool IsActive { get => Node.Active; set => Node.Active = value; }

    public abstract AdFlow AdFlowType { get; }

    // Names of analytics events; an empty one sends nothing.
    protected virtual string AnalyticsBonusTaken => "";
    protected virtual string AnalyticsBonusAppear => "";
    protected virtual string AnalyticsBonusDisappear => "";

    /// <summary>The film has been watched.</summary>
    protected abstract void OnAdOK();

    /// <summary>It hasn't been watched to its end, or there was none: no present.</summary>
    protected virtual void AdErrorSkip() { }

    public void Show()
    {
        SetActive(true);
        Report(AnalyticsBonusAppear);
    }

    public void Hide() => SetActive(false);

    public void Refresh(bool offerValid)
    {
        State = BonusState.None;
        // Outside these states of the app the bonus is to go at once, without the flight away.
        if (WubbixManager.Instance?.GetAppState() is not (WubbixManager.State.Play or WubbixManager.State.Eat or WubbixManager.State.Wash or WubbixManager.State.Sleep))
            State = BonusState.CanHide;
        else if (IsActive)
        {
            // The state stays None here, so a bonus that flies on, or is already leaving, is
            // neither shown anew nor hidden.
            if (offerValid || animator.State == Disappear) return;
            animator.Fire(Disappear);
            Report(AnalyticsBonusDisappear);
        }
        else if (offerValid && FlyManager.Instance is not { IsActive: true } && HasFilm())
            State = BonusState.CanShow;
    }

    public void OnPress()
    {
        // Told first, so that a listener can withdraw the offer and a later Refresh doesn't bring
        // the bonus back.
        OnPressed?.Invoke();
        Hide();
        FlowManager.SimpleRVShow(AdFlowType, OnAdOK, AdErrorSkip, AdErrorSkip);
        Report(AnalyticsBonusTaken);
    }

    public void Update()
    {
        PetFace.Instance?.LookAt(Node.Position, LookPriority);
        checkTimer += Clock.Delta;
        if (checkTimer <= SecondsPerCheck) return;
        checkTimer = 0;
        // Goes at once, with neither the Disappear clip nor its event.
        if (!HasFilm()) Hide();
    }

    /// <param name="parts">What flies, from the middle of the body.</param>
    protected static Node Build(string name, FlyingBonus bonus, Rect place, params Node[] parts)
    {
        var body = new Node("Body", Rect.Fill()) { Wing("LeftWing", -1), Wing("RightWing", 1) };
        foreach (var part in parts) body.Add(part);
        body.Add(new Node("Film", Rect.Centre(62, 62).Shift(44, -52)) { new Image("marks/play-video") });
        return new Node(name, place)
        {
            bonus, bonus.animator, new AnimationUtils(), new Button(bonus.OnPress), new ButtonSound(),
            new Node("Shadow", Rect.Centre(190, 44).Shift(0, -104)) { new Image("particles/glow") { Style = PictureStyle.Plain, Tint = Palette.Ink.WithAlpha(70), Stretches = true } },
            body,
        }.Hidden();
    }

    /// <summary>Grows from the shoulder, which it beats round.</summary>
    private static Node Wing(string name, int side)
    {
        var feathers = new Node("Feathers", Rect.Centre(130, 130).Shift(64, 18)) { new Image("prizes/wing") };
        var wing = new Node("Side", Rect.Centre(0, 0)) { new Node(name, Rect.Centre(0, 0)) { feathers } };
        // The mirroring sits on the outer node, so the clip can turn the inner one. That one has
        // no size and the feathers hang 64 to its side, so they swing round the shoulder.
        wing.LocalScale = new Vector3(side, 1, 1);
        wing.Rect!.Position = new(side * 44, 22);
        return wing;
    }

    /// <summary>
    /// A failed check is reported to analytics, so Refresh asks this last, when everything else
    /// already allows a show.
    /// </summary>
    private bool HasFilm() => AdManager.IsAvailable(AdFlowType, sendFailureAnalytics: true);

    private void SetActive(bool active)
    {
        IsActive = active;
        // Uses up the answer of the last Refresh, so CanShow and CanHide are both false until the
        // next one.
        State = BonusState.None;
    }

    private static void Report(string name)
    {
        if (name.Length > 0) AppManager.AnalyticsEvent(name);
    }
}
