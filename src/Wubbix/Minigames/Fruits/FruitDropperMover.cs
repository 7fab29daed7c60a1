using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The drop of jelly slides along above the crate, where the finger is, and lets its fruit go when the finger is lifted.</summary>
internal sealed class FruitDropperMover : Component, IUpdated, IPressed
{
    // Shares of the way in a thirtieth of a second. After a short tap the drop hurries, so that the fruit falls where the player has tapped.
    private const float Following = .2f, Hurrying = .45f;

    /// <summary>On the drawing board.</summary>
    private const float NearEnough = 3;

    private static readonly Clip SwingBack = new Clip().Y(.08f, 12, EaseFunc.QuadraticEaseOut).Y(.2f, -4).Y(.3f, 0);

    private readonly Node drop = FruitRoof.BuildDrop(), shadow = FruitRoof.BuildShadow(ofDrop: true);
    private Touch? finger;
    private float target;
    private bool isReleased;

    public FruitDropperMover()
    {
        SpawnPoint = new("SpawnPoint", Rect.Centre(0, 0).Shift(0, -FruitRoof.Eaves)) { shadow, drop };
    }

    /// <summary>Hangs from the pet; the waiting fruit is below it.</summary>
    public Node SpawnPoint { get; }

    /// <summary>Called when the finger has been lifted.</summary>
    public Action? OnDrop { get; init; }

    /// <summary>From the middle of the crate, on the drawing board.</summary>
    public float X { get => SpawnPoint.LocalPosition.X; private set => SpawnPoint.LocalPosition = SpawnPoint.LocalPosition with { X = value }; }

    /// <summary>How far to each side the waiting fruit has room.</summary>
    public float Reach { get; private set; }

    public Node Build() => new("Dropper", Rect.Fill()) { this, new TouchArea() };

    /// <param name="radius">Of the waiting fruit, on the drawing board.</param>
    public void UpdateLimits(float radius)
    {
        Reach = (FruitCrate.Right - FruitCrate.Left) / 2 - radius;
        X = Math.Clamp(X, -Reach, Reach);
    }

    public void Release() => (finger, isReleased) = (null, false);

    public void Swing() => drop.Play(SwingBack);

    public void OnPress(Touch touch)
    {
        FingerPanel.Instance?.Hide();
        if (isReleased) Drop();
        finger = touch;
    }

    public void OnRelease(Touch touch)
    {
        if (touch != finger) return;
        Aim();
        (finger, isReleased) = (null, true);
    }

    public void Update()
    {
        if (finger is not null) Aim();
        else if (!isReleased) return;
        float goal = Math.Clamp(target, -Reach, Reach);
        X += (goal - X) * (1 - MathF.Pow(1 - (isReleased ? Hurrying : Following), Clock.Delta * 30));
        if (isReleased && MathF.Abs(goal - X) < NearEnough) Drop();
    }

    /// <summary>Drops the fruit without a finger: on one of its kind, if it sees any.</summary>
    /// <param name="isEqual">Whether a body is such a fruit.</param>
    public void AimAtEqual(Predicate<Body> isEqual)
    {
        const int Looks = 30;
        target = Reach * (2 * Stage.Random.NextSingle() - 1);
        for (int i = 1; i < Looks; i++)
        {
            float x = Reach * (2f * i / Looks - 1);
            var (from, to) = (Node.ToWorld(new(x, 180, 0)), Node.ToWorld(new(x, -640, 0)));
            if (Node.Scene!.Physics.FirstBetween(new Vector2(from.X, from.Y), new Vector2(to.X, to.Y)) is not { } body || !isEqual(body)) continue;
            target = Node.FromWorld(body.Node.Position).X;
            break;
        }
        isReleased = true;
    }

    private void Aim() => target = finger!.On(Node).X;

    private void Drop()
    {
        isReleased = false;
        OnDrop?.Invoke();
    }
}
