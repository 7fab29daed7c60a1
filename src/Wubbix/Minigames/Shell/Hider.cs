namespace Wubbix.Minigames;

/// <summary>A hint that fades in over a game, and out again. While any is there, the back button rests.</summary>
public sealed class Hider : Component, IUpdated
{
    public enum State
    {
        OFF = 0,
        DELAY = 1,
        FADE_IN = 2,
        SHOW = 3,
        FADE_OUT = 4,
        HIDE = 5,
    }

    private sealed class Count
    {
        public int Active;
    }

    private readonly Group group = new() { Opacity = 0 };
    private readonly List<Node> objectClones = [];
    private bool removeClonesAfterFade;
    private float timer, delay, fromAlpha;

    /// <summary>Seconds.</summary>
    public float FadeInDuration { get; init; } = .7f;
    public float FadeOutDuration { get; init; } = .2f;

    public State Now { get; private set; }

    public static bool IsAnyActive() => Stage.Current.One<Count>().Active > 0;

    /// <summary>Puts what lies behind it in the shade; what matters is drawn after it.</summary>
    /// <param name="pieces">In the light.</param>
    public static Hider Build(string name, params ReadOnlySpan<Node> pieces)
    {
        var hider = new Hider();
        var node = new Node(name, Rect.Fill()) { hider, hider.group, new Node("Dim", Rect.Fill()) { new RoomDimmer() } }.Hidden();
        foreach (var piece in pieces) node.Add(piece);
        return hider;
    }

    public bool IsShown() => Now is State.DELAY or State.FADE_IN or State.SHOW;

    /// <param name="delay">In seconds.</param>
    public void Show(float delay)
    {
        this.delay = delay;
        Node.Active = true;
        if (delay > 0) SetState(State.DELAY);
        else SetState(FadeInDuration > 0 ? State.FADE_IN : State.SHOW);
    }

    /// <param name="removeClones">Also takes away what was copied onto the hint, once it has faded.</param>
    public void Hide(bool now, bool removeClones)
    {
        removeClonesAfterFade = removeClones;
        if (now || FadeOutDuration <= 0) Leave();
        else if (Now != State.FADE_OUT && Node.Active) SetState(State.FADE_OUT);
    }

    /// <summary>Lifts a copy of something over the hint, at the same place.</summary>
    /// <param name="build">Makes the copy.</param>
    public Node MakeClone(Node original, Func<Node> build)
    {
        var clone = build();
        Node.Add(clone);
        clone.Position = original.Position;
        objectClones.Add(clone);
        return clone;
    }

    public void RemoveClones()
    {
        foreach (var clone in objectClones) clone.Destroy();
        objectClones.Clear();
    }

    public void SetState(State state)
    {
        (Now, timer, fromAlpha) = (state, 0, group.Opacity);
        if (state == State.SHOW) group.Opacity = 1;
        if (state != State.HIDE) return;
        group.Opacity = 0;
        Node.Active = false;
    }

    public void Update()
    {
        timer += Clock.Delta;
        switch (Now)
        {
            case State.DELAY:
                Fade(0, Math.Min(FadeOutDuration, delay));
                if (timer >= delay) SetState(State.FADE_IN);
                break;
            case State.FADE_IN:
                Fade(1, FadeInDuration);
                if (timer >= FadeInDuration) SetState(State.SHOW);
                break;
            case State.FADE_OUT:
                Fade(0, FadeOutDuration);
                if (timer >= FadeOutDuration) Leave();
                break;
        }
    }

    protected override void OnEnable() => Stage.One<Count>().Active++;
    protected override void OnDisable() => Stage.One<Count>().Active--;

    private void Leave()
    {
        if (removeClonesAfterFade) RemoveClones();
        SetState(State.HIDE);
    }

    private void Fade(float to, float seconds) => group.Opacity = seconds > 0 ? Easings.Apply(fromAlpha, to, timer, seconds, EaseFunc.Linear) : to;
}
