using System.Numerics;

namespace Engine;

/// <summary>The movements that all paper stickers share: <c>node.Play(Motions.SlapOn)</c>.</summary>
public static class Motions
{
    /// <summary>A sticker is slapped on.</summary>
    public static readonly Clip SlapOn = new Clip()
        .Opacity(0, 1)
        .Scale(0, 1.25f).Scale(.12f, .94f, EaseFunc.CubicEaseOut).Scale(.26f, 1, EaseFunc.BackEaseOut)
        .Turn(0, 6).Turn(.16f, 0, EaseFunc.CubicEaseOut);

    public static readonly Clip Press = new Clip().Scale(.06f, .94f, EaseFunc.QuadraticEaseOut);

    public static readonly Clip Release = new Clip().Scale(.07f, 1.05f, EaseFunc.QuadraticEaseOut).Scale(.18f, 1);

    /// <summary>A panel drops into its place.</summary>
    public static readonly Clip Drop = new Clip()
        .Opacity(0, 0).Opacity(.08f, 1)
        .Y(0, 40).Y(.32f, 0, EaseFunc.BounceEaseOut);

    /// <summary>A number jumps because something has been added to it.</summary>
    public static readonly Clip Hop = new Clip().Scale(.06f, 1.12f, EaseFunc.QuadraticEaseOut).Scale(.2f, 1);

    /// <summary>A low gauge asks for attention, again and again.</summary>
    public static readonly Clip Nod = new Clip()
        .Turn(0, 0).Turn(.12f, 4).Turn(.32f, -4).Turn(.5f, 2).Turn(.64f, 0)
        .Lasting(4).Loop();

    /// <summary>A sticker is peeled off, by a turn round its upper left corner.</summary>
    public static Clip PeelOff(Vector2 size)
    {
        const float Seconds = .18f, Degrees = -8;
        var corner = new Vector2(-size.X, size.Y) / 2;
        var turned = Vector2.Transform(corner, Matrix3x2.CreateRotation(Degrees * MathF.PI / 180));
        return new Clip()
            .Turn(Seconds, Degrees, Ease.Leave)
            .Move(Seconds, corner - turned + new Vector2(0, size.Y * .12f), Ease.Leave)
            .Scale(Seconds, 1.06f, Ease.Leave)
            .Opacity(Seconds - .06f, 1).Opacity(Seconds, 0, EaseFunc.Linear);
    }

    /// <summary>Plays a clip on a node, over at once when the node is hidden.</summary>
    public static Wait Play(this Node node, Clip clip) => (node.Get<ClipPlayer>() ?? node.With(new ClipPlayer())).Play(clip);
}
