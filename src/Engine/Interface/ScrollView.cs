using System.Numerics;

namespace Engine;

/// <summary>
/// Moves a child under the finger inside its node, lets it glide on, and pulls it back at the ends. Content that is smaller
/// rests where its pivot says. Add a <see cref="Mask"/> to cut off what sticks out.
/// </summary>
public sealed class ScrollView(Node content) : TouchArea, IDragged, IWheeled, ILateUpdated
{
    /// <summary>Share of the speed that is left after a second.</summary>
    private const float Glide = .135f;

    private const float PullBackTime = .1f, Stretch = .55f, SlowestGlide = 1, FastGlide = 100, WheelSpeed = 300;

    private Touch? holder;
    private Vector2 grip, lastPlace;
    private (Vector2 Place, Vector2 Content, Vector2 View) reported;

    public Node Content => content;
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>Gives way past the ends and springs back; else it stops there.</summary>
    public bool IsElastic { get; set; } = true;

    /// <summary>Goes on after the finger has left.</summary>
    public bool Glides { get; set; } = true;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragged => holder is not null;

    /// <summary>Told the <see cref="Position"/> in every frame in which it or a size has changed.</summary>
    public Action<Vector2>? Changed { get; set; }

    /// <summary>Where the view stands in its content: x from 0 at the left to 1 at the right, y from 0 at the bottom to 1 at the top.</summary>
    public Vector2 Position
    {
        get => new(PositionOn(0), PositionOn(1));
        set
        {
            var place = Place;
            for (int axis = 0; axis < 2; axis++)
                if (Hidden(axis) > 0) place[axis] += (PositionOn(axis) - value[axis]) * Hidden(axis);
            Place = lastPlace = place;
        }
    }

    /// <summary>Sets it gliding; false when it can't move that way.</summary>
    bool IWheeled.OnWheel(Vector2 notches)
    {
        int axis = Vertical && Hidden(1) > 0 ? 1 : 0;
        float turn = notches[axis] != 0 ? notches[axis] : notches[1 - axis];
        if (!Moves(axis) || Hidden(axis) <= 0 || turn == 0) return false;
        var velocity = Velocity;
        velocity[axis] += (axis == 1 ? -turn : turn) * WheelSpeed;
        Velocity = velocity;
        return true;
    }

    public void Stop() => Velocity = Vector2.Zero;

    /// <summary>Brings a piece of the content into the middle of the view, as far as the content goes.</summary>
    public void Show(Node piece)
    {
        Stop();
        var place = content.FromWorld(piece.Position);
        var position = Position;
        for (int axis = 0; axis < 2; axis++)
        {
            float before = (axis == 0 ? place.X : place.Y) - content.Rect!.Min[axis] - Node.Rect!.Size[axis] / 2;
            if (Moves(axis) && Hidden(axis) > 0) position[axis] = Math.Clamp(before / Hidden(axis), 0, 1);
        }
        Position = position;
    }

    bool IDragged.Wants(Touch touch) => holder is null && (touch.IsSideways ? Horizontal : Vertical);

    void IDragged.OnHold(Touch touch)
    {
        // Whoever catches a passing list doesn't mean what happens to lie under the finger.
        if (Velocity.Length() > FastGlide) touch.KeepForDragging();
        Stop();
    }

    void IDragged.OnDragBegin(Touch touch)
    {
        if (holder is not null) return;
        holder = touch;
        // A quick swipe may be over with the next frame: what it has moved by now counts.
        grip = Place - touch.LastOn(Node);
        // What is stretched already stays under the finger.
        for (int axis = 0; axis < 2; axis++)
            if (IsElastic) grip[axis] += Unstretched(-Excess(axis, Place), axis) + Excess(axis, Place);
    }

    void IDragged.OnDrag(Touch touch)
    {
        if (touch != holder) return;
        var wanted = grip + touch.On(Node);
        var place = Place;
        for (int axis = 0; axis < 2; axis++)
        {
            if (!Moves(axis)) continue;
            float excess = Excess(axis, wanted);
            place[axis] = wanted[axis] + excess + (IsElastic ? Stretched(-excess, axis) : 0);
        }
        Place = place;
    }

    void IDragged.OnDragEnd(Touch touch)
    {
        if (touch == holder) holder = null;
    }

    public void LateUpdate()
    {
        float seconds = Clock.RealDelta;
        if (seconds > 0)
        {
            for (int axis = 0; axis < 2; axis++)
                if (Moves(axis)) Advance(axis, seconds);
            lastPlace = Place;
        }
        Report();
    }

    protected override void OnEnable() => lastPlace = Place;

    protected override void OnDisable()
    {
        holder = null;
        Stop();
    }

    private Vector2 Place
    {
        get => new(content.LocalPosition.X, content.LocalPosition.Y);
        set => content.LocalPosition = new(value, content.LocalPosition.Z);
    }

    private bool Moves(int axis) => axis == 0 ? Horizontal : Vertical;

    private void Advance(int axis, float seconds)
    {
        var (place, velocity) = (Place, Velocity);
        if (holder is not null)
        {
            float speed = (place[axis] - lastPlace[axis]) / seconds;
            velocity[axis] = float.Lerp(velocity[axis], speed, Math.Min(1, seconds * 10));
        }
        else if (IsElastic && MathF.Abs(Excess(axis, place)) > .01f)
        {
            float end = place[axis] + Excess(axis, place);
            (place[axis], velocity[axis]) = PulledBack(place[axis], velocity[axis], end, seconds);
        }
        else
        {
            velocity[axis] *= Glides ? MathF.Pow(Glide, seconds) : 0;
            if (MathF.Abs(velocity[axis]) < SlowestGlide) velocity[axis] = 0;
            place[axis] += velocity[axis] * seconds;
            if (!IsElastic) Clamp(axis, ref place, ref velocity);
        }
        Velocity = velocity;
        Place = place;
    }

    private void Clamp(int axis, ref Vector2 place, ref Vector2 velocity)
    {
        float excess = Excess(axis, place);
        if (excess == 0) return;
        place[axis] += excess;
        velocity[axis] = 0;
    }

    /// <summary>A spring that doesn't swing.</summary>
    private static (float Place, float Velocity) PulledBack(float place, float velocity, float end, float seconds)
    {
        const float stiffness = 2 / PullBackTime;
        float away = place - end, push = velocity + stiffness * away, fading = MathF.Exp(-stiffness * seconds);
        float left = (away + push * seconds) * fading;
        if (MathF.Abs(left) < .1f) return (end, 0);
        return (end + left, (velocity - stiffness * push * seconds) * fading);
    }

    /// <summary>How far the content must move to leave no gap at an end.</summary>
    private float Excess(int axis, Vector2 place)
    {
        var (view, inner) = (Node.Rect!, content.Rect!);
        float size = ContentSize(axis), gap = MathF.Max(0, view.Size[axis] - size), pivot = inner.Pivot[axis];
        float low = place[axis] - pivot * (size + gap), high = low + size + gap;
        if (high < view.Max[axis]) return view.Max[axis] - high;
        return low > view.Min[axis] ? view.Min[axis] - low : 0;
    }

    private float ContentSize(int axis) => content.Rect!.Size[axis] * MathF.Abs(content.LocalScale[axis]);

    /// <summary>How much of the content is out of view.</summary>
    private float Hidden(int axis) => ContentSize(axis) - Node.Rect!.Size[axis];

    private float PositionOn(int axis)
    {
        float hidden = Hidden(axis);
        if (hidden <= 0) return axis;
        return (Node.Rect!.Min[axis] - Place[axis] + content.Rect!.Pivot[axis] * ContentSize(axis)) / hidden;
    }

    private float Stretched(float distance, int axis)
    {
        float view = Node.Rect!.Size[axis];
        return MathF.Sign(distance) * (1 - 1 / (MathF.Abs(distance) * Stretch / view + 1)) * view;
    }

    private float Unstretched(float distance, int axis)
    {
        float view = Node.Rect!.Size[axis], share = MathF.Min(MathF.Abs(distance) / view, .95f);
        return MathF.Sign(distance) * (1 / (1 - share) - 1) * view / Stretch;
    }

    private void Report()
    {
        var now = (Place, content.Rect!.Size, Node.Rect!.Size);
        if (now == reported) return;
        reported = now;
        Changed?.Invoke(Position);
    }
}
