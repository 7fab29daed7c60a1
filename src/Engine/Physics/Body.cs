using System.Numerics;

namespace Engine;

/// <summary>
/// Gives the <see cref="Shape"/>s of its node weight: they fall, roll and collide with the other bodies of the scene.
/// Code may move, turn and scale the node at any time. What only breathes or blinks belongs on a node below, or the pile never rests.
/// </summary>
public sealed partial class Body(BodyKind kind = BodyKind.Free) : Component
{
    private readonly List<Shape> visitors = [], visitorsNow = [];
    private BodyKind kind = kind;
    private Freeze frozen;

    /// <summary>Raised when this body begins to touch another.</summary>
    public event Action<Contact>? Touched;

    /// <summary>Raised by triggers: a shape came in, is still there in another frame, has left or is gone.</summary>
    public event Action<Shape>? Entered, Stayed, Left;

    public BodyKind Kind
    {
        get => kind;
        set
        {
            kind = value;
            ApplyKind();
        }
    }

    public Freeze Frozen
    {
        get => frozen;
        set
        {
            frozen = value;
            ApplyKind();
        }
    }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get => aether.LinearVelocity.ToNumerics(); set => aether.LinearVelocity = value.ToAether(); }

    public float Speed => Velocity.Length();

    /// <summary>Degrees a second, against the clock.</summary>
    public float Spin { get => aether.AngularVelocity * 180 / MathF.PI; set => aether.AngularVelocity = value * MathF.PI / 180; }

    public float Friction { get; init; } = .4f;

    /// <summary>0 lands dully, 1 jumps back as fast as it came.</summary>
    public float Bounce { get; init; }

    internal bool Contains(Vector2 point)
    {
        foreach (var component in Node.Components)
            if (component is Shape { IsTrigger: false } shape && shape.Contains(point)) return true;
        return false;
    }

    internal void Report(Contact contact) => Tell(Touched, contact);

    /// <summary>Tells who is inside this body's triggers, if it has any.</summary>
    internal void ReportVisitors()
    {
        visitorsNow.Clear();
        for (var edge = aether.ContactList; edge is not null; edge = edge.Next)
        {
            var contact = edge.Contact;
            if (!contact.IsTouching) continue;
            var (own, other) = contact.FixtureA.Body == aether ? (contact.FixtureA, contact.FixtureB) : (contact.FixtureB, contact.FixtureA);
            if (own.IsSensor && !visitorsNow.Contains((Shape)other.Tag)) visitorsNow.Add((Shape)other.Tag);
        }
        for (int i = visitors.Count - 1; i >= 0; i--)
        {
            var visitor = visitors[i];
            if (visitorsNow.Contains(visitor)) continue;
            visitors.RemoveAt(i);
            Tell(Left, visitor);
        }
        for (int i = 0; i < visitorsNow.Count; i++)
        {
            var visitor = visitorsNow[i];
            bool isKnown = visitors.Contains(visitor);
            if (!isKnown) visitors.Add(visitor);
            Tell(isKnown ? Stayed : Entered, visitor);
        }
    }

    private void Tell<T>(Action<T>? listeners, T what)
    {
        try { listeners?.Invoke(what); }
        catch (Exception e) { Log.Exception(e, $"Whoever listens to {this} failed."); }
    }
}
