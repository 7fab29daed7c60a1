/*
 * Keeps a node's own number apart from what movers make of it. Of hands out one shared instance
 * per node, channel and number; movers join it through Add and leave through Remove, and Apply
 * combines the resting value with them and writes the result. Sync runs first in both Neutral and
 * Apply: if the node no longer holds what was last written, the value found becomes the new rest.
 */
namespace Engine;

/// <summary>
/// One number of a node that clips move, and what it is without them. Whenever someone else has changed it, the new
/// value is the resting one: so code may place a node while a clip makes it hop, and several clips add up.
/// </summary>
internal sealed class RestingValue
{
    /// <summary>
    /// How movers combine: offsets are added to rest, factors multiply it, and of whole values the
    /// moving one that joined last wins. Rest 10 with offsets 3 and -1 gives 12.
    /// </summary>
    private enum Kind { Offset, Factor, Whole }

    private readonly Func<float> read;
    private readonly Action<float> write;
    private readonly Kind kind;
    private readonly Channel channel;
    /// <summary>
    /// Set only for values made by ForNumber; the others store null, so Of finds them again only
    /// when asked without a number.
    /// </summary>
    private readonly string? number;
    private readonly List<Mover> movers = [];
    private float rest, written;

    private RestingValue(Channel channel, string? number, Kind kind, Func<float> read, Action<float> write)
    {
        (this.channel, this.number, this.kind, this.read, this.write) = (channel, number, kind, read, write);
        rest = written = read();
    }

    /// <summary>What a clip says to leave it at rest.</summary>
    public float Neutral
    {
        get
        {
            Sync();
            return kind switch { Kind.Offset => 0, Kind.Factor => 1, _ => rest };
        }
    }

    /// <summary>A number of a node, the same one for all who move it; none when the node has no such thing.</summary>
    public static RestingValue? Of(Node node, Channel channel, string? number = null)
    {
        // The list lives on the node so that all animators share it. Two instances for one number
        // would each take the other's writes for a change from outside.
        var known = node.Resting ??= [];
        var value = known.Find(v => v.channel == channel && v.number == number);
        if (value is null && Find(node, channel, number) is { } found) known.Add(value = found);
        return value;
    }

    public void Add(Mover mover) => movers.Add(mover);
    public void Remove(Mover mover) => movers.Remove(mover);

    public void Apply()
    {
        // Must come before rest is used, or a value set from outside since the last write would be
        // overwritten.
        Sync();
        float value = rest;
        foreach (var mover in movers)
        {
            if (!mover.IsMoving) continue;
            value = kind switch { Kind.Offset => value + mover.Now, Kind.Factor => value * mover.Now, _ => mover.Now };
        }
        if (value == written) return;
        write(value);
        // Reads back rather than keeping value, because a setter may store something else: Active
        // turns 0.7 into 1. Otherwise Sync would take the difference for a change from outside.
        written = read();
    }

    private void Sync()
    {
        float actual = read();
        // With rest 10 and an offset of 5 the node holds 15. If code then sets 20, rest becomes 20
        // and the next Apply writes 25.
        if (actual != written) rest = written = actual;
    }

    /// <summary>
    /// Arms are tried in order, so X and Y move the Rect where there is one and LocalPosition
    /// otherwise. Opacity adds a Fade to a node without one.
    /// </summary>
    private static RestingValue? Find(Node node, Channel channel, string? number) => channel switch
    {
        Channel.X when node.Rect is { } r => new(channel, null, Kind.Offset, () => r.Position.X, v => r.Position = r.Position with { X = v }),
        Channel.Y when node.Rect is { } r => new(channel, null, Kind.Offset, () => r.Position.Y, v => r.Position = r.Position with { Y = v }),
        Channel.X => new(channel, null, Kind.Offset, () => node.LocalPosition.X, v => node.LocalPosition = node.LocalPosition with { X = v }),
        Channel.Y => new(channel, null, Kind.Offset, () => node.LocalPosition.Y, v => node.LocalPosition = node.LocalPosition with { Y = v }),
        Channel.Z => new(channel, null, Kind.Offset, () => node.LocalPosition.Z, v => node.LocalPosition = node.LocalPosition with { Z = v }),
        Channel.ScaleX => new(channel, null, Kind.Factor, () => node.LocalScale.X, v => node.LocalScale = node.LocalScale with { X = v }),
        Channel.ScaleY => new(channel, null, Kind.Factor, () => node.LocalScale.Y, v => node.LocalScale = node.LocalScale with { Y = v }),
        Channel.Turn => new(channel, null, Kind.Offset, () => node.Angle, v => node.Angle = v),
        Channel.Opacity => ForOpacity(node.Get<Fade>() ?? node.With(new Fade())),
        Channel.Active => new(channel, null, Kind.Whole, () => node.Active ? 1 : 0, v => node.Active = v >= .5f),
        _ => ForNumber(node, number!),
    };

    private static RestingValue ForOpacity(Fade fade) => new(Channel.Opacity, null, Kind.Factor, () => fade.Opacity, v => fade.Opacity = v);

    private static RestingValue? ForNumber(Node node, string path)
    {
        // The first name picks the component and the last its property.
        string[] names = path.Split('.');
        var component = node.Components.FirstOrDefault(c => IsA(c.GetType(), names[0]));
        var property = component?.GetType().GetProperty(names[^1]);
        // The type must be exactly float, as the delegates below are bound to the accessors
        // directly, which spares reflection on each read and write.
        if (property is not { CanRead: true, CanWrite: true } || property.PropertyType != typeof(float)) return null;
        return new(Channel.Number, path, Kind.Whole, property.GetMethod!.CreateDelegate<Func<float>>(component), property.SetMethod!.CreateDelegate<Action<float>>(component));
    }

    /// <summary>
    /// Base types count too, so a path may name a class that the component inherits from.
    /// </summary>
    private static bool IsA(Type? type, string name) => type is not null && (type.Name == name || IsA(type.BaseType, name));
}
