using System.Numerics;

namespace Engine;

/// <summary>
/// A movement as data, told key by key: <c>new Clip().Y(0, -80).Y(.3f, 0, EaseFunc.BackEaseOut).Call(nameof(Mole.Up))</c>.
/// A track without a key at 0 starts from what it meets, so any clip may cut off any other.
/// </summary>
public sealed class Clip
{
    private readonly List<Track> tracks = [];
    private readonly List<ClipCall> calls = [];
    private string node = "";
    private float lastKey, ownLength;

    public IReadOnlyList<Track> Tracks => tracks;

    /// <summary>In the order of time.</summary>
    public IReadOnlyList<ClipCall> Calls => calls;

    /// <summary>Seconds; up to the last key unless told otherwise.</summary>
    public float Length => MathF.Max(lastKey, ownLength);

    /// <summary>Where a clip that repeats goes back to; what lies before is the way in.</summary>
    public float? LoopFrom { get; private set; }

    /// <summary>What follows is about that node below the animator's; empty for its own.</summary>
    public Clip Of(string name)
    {
        node = name;
        return this;
    }

    public Clip X(float at, float value, Ease? ease = null) => Key(Channel.X, at, value, ease);
    public Clip Y(float at, float value, Ease? ease = null) => Key(Channel.Y, at, value, ease);
    public Clip Z(float at, float value, Ease? ease = null) => Key(Channel.Z, at, value, ease);
    public Clip Move(float at, Vector2 place, Ease? ease = null) => X(at, place.X, ease).Y(at, place.Y, ease);
    public Clip Scale(float at, float factor, Ease? ease = null) => ScaleX(at, factor, ease).ScaleY(at, factor, ease);
    public Clip ScaleX(float at, float factor, Ease? ease = null) => Key(Channel.ScaleX, at, factor, ease);
    public Clip ScaleY(float at, float factor, Ease? ease = null) => Key(Channel.ScaleY, at, factor, ease);
    public Clip Turn(float at, float degrees, Ease? ease = null) => Key(Channel.Turn, at, degrees, ease);
    public Clip Opacity(float at, float value, Ease? ease = null) => Key(Channel.Opacity, at, value, ease);
    public Clip Show(float at = 0) => Key(Channel.Active, at, 1, Ease.Hold);
    public Clip Hide(float at = 0) => Key(Channel.Active, at, 0, Ease.Hold);

    /// <summary>A number property of a component on the node.</summary>
    public Clip Number<T>(string property, float at, float value, Ease? ease = null) where T : Component =>
        Key(Channel.Number, at, value, ease, $"{typeof(T).Name}.{property}");

    /// <summary>Calls an operation that the game waits for, at the end so far unless told otherwise. It comes even if the clip is cut short.</summary>
    public Clip Call(string operation, float? at = null, object? with = null) => Add(new(at ?? Length, operation, with, IsOwed: true));

    /// <summary>Calls an operation that only makes sense in its time, such as a sound.</summary>
    public Clip Cue(string operation, float at = 0, object? with = null) => Add(new(at, operation, with, IsOwed: false));

    /// <summary>At its end so far the animator's own node goes inactive, unless something else has begun before.</summary>
    public Clip ThenHide() => Cue(nameof(Animator.HideNode), Length);

    public Clip Lasting(float seconds)
    {
        ownLength = seconds;
        return this;
    }

    public Clip Loop(float from = 0)
    {
        LoopFrom = from;
        return this;
    }

    internal Clip Key(Channel channel, float at, float value, Ease? ease, string? number = null) =>
        Add(channel, new(at, value, ease ?? Ease.Soft), number);

    /// <summary>Adds a key from data.</summary>
    /// <param name="number">"Component.Property" for <see cref="Channel.Number"/>.</param>
    public Clip Add(Channel channel, ClipKey key, string? number = null)
    {
        if (channel == Channel.Active && node == "") throw new ArgumentException("A clip can't hide its own animator as a movement; use ThenHide.");
        var track = tracks.Find(t => t.Node == node && t.Channel == channel && t.Number == number);
        if (track is null) tracks.Add(track = new Track(node, channel, number));
        track.Add(key);
        lastKey = MathF.Max(lastKey, key.At);
        return this;
    }

    internal Clip Add(ClipCall call)
    {
        int at = calls.Count;
        while (at > 0 && calls[at - 1].At > call.At) at--;
        calls.Insert(at, call);
        lastKey = MathF.Max(lastKey, call.At);
        return this;
    }

    /// <summary>The time within the clip after it has run for so long, be it weeks.</summary>
    public float Within(double time)
    {
        if (time < Length) return (float)time;
        return LoopFrom is { } from && Length > from ? from + (float)((time - Length) % (Length - from)) : Length;
    }
}
