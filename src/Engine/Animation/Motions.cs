using System.Numerics;

namespace Engine;

/// <summary>The movements that all paper stickers share: <c>node.Play(Motions.SlapOn)</c>. Buttons give way under a finger by themselves.</summary>
public static class Motions
{
    /// <summary>A sticker is slapped on.</summary>
    public static readonly Clip SlapOn = SlapOnAfter(0);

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

    /// <summary>Shakes its head.</summary>
    public static readonly Clip Refuse = new Clip().Turn(.05f, 4).Turn(.15f, -4).Turn(.25f, 4).Turn(.35f, -4).Turn(.42f, 0);

    /// <summary>A sticker is slapped on some seconds later; till then it can't be seen.</summary>
    public static Clip SlapOnAfter(float seconds) => new Clip()
        .Opacity(0, 0).Opacity(seconds, 1, Ease.Hold)
        .Scale(seconds, 1.25f, Ease.Hold).Scale(seconds + .12f, .94f, EaseFunc.CubicEaseOut).Scale(seconds + .26f, 1, EaseFunc.BackEaseOut)
        .Turn(seconds, 6, Ease.Hold).Turn(seconds + .16f, 0, EaseFunc.CubicEaseOut);

    /// <summary>Shows what was hidden, slapped on.</summary>
    public static void Appear(this Node node)
    {
        node.Active = true;
        node.Play(SlapOn);
    }

    /// <summary>A popup opens: its panel drops, then its pieces are slapped on in the order given.</summary>
    public static void Open(Node panel, params ReadOnlySpan<Node> pieces)
    {
        panel.Play(Drop);
        for (int i = 0; i < pieces.Length; i++) pieces[i].Play(SlapOnAfter(.08f + i * .07f));
    }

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
