using Engine;

namespace Wubbix.Pet;

/// <summary>A sticker that can be held over the jelly: then it is larger and throws a second shadow, far below.</summary>
public sealed class HeldSticker
{
    public const string Body = "Body";

    /// <summary>For as long as it is held.</summary>
    public static readonly Clip Lift = new Clip().Of(Body).Scale(.12f, 1.1f, EaseFunc.BackEaseOut).Of("FarShadow").Move(.12f, new(10, -24));

    private readonly Image picture, shadow;

    public HeldSticker(string name, float size, string? picture = null)
    {
        this.picture = new Image(picture);
        shadow = new Image(picture) { Style = PictureStyle.FarShadow, Tint = Palette.Ink.WithAlpha(66) };
        Node = new(name, Rect.Centre(size, size))
        {
            new Node(Body, Rect.Fill()) { new Node("FarShadow", Rect.Fill()) { shadow }, new Node("Picture", Rect.Fill()) { this.picture } },
        };
    }

    /// <summary>Leans by code; what lies below it is moved by clips.</summary>
    public Node Node { get; }

    public void SlapOn() => Node.Children[0].Play(Motions.SlapOn);

    public string? Picture { set => picture.Name = shadow.Name = value; }
}
