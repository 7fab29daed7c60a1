namespace Wubbix.Pet;

/// <summary>A sticker that can be held over the jelly: then it is larger and throws a second shadow, far below.</summary>
public sealed class HeldSticker
{
    public const string Body = "Body";

    private const float ShadowRight = 10, ShadowDown = 24;

    /// <summary>For as long as it is held.</summary>
    public static readonly Clip Lift = new Clip().Of(Body).Scale(.12f, 1.1f, EaseFunc.BackEaseOut).Of("FarShadow").Move(.12f, new(ShadowRight, -ShadowDown));

    private static readonly Clip SlapOnLater = Motions.SlapOnAfter(.22f);

    private readonly Image picture, shadow;

    /// <param name="isRaised">it is only seen while it is held</param>
    public HeldSticker(string name, float size, string? picture = null, bool isRaised = false)
    {
        this.picture = new Image(picture);
        shadow = new Image(picture) { Style = PictureStyle.FarShadow, Tint = Palette.Ink.WithAlpha(66) };
        Node = new(name, Rect.Centre(size, size))
        {
            new Node(Body, Rect.Fill()) { new Node("FarShadow", isRaised ? Rect.Fill().Shift(ShadowRight, -ShadowDown) : Rect.Fill()) { shadow }, new Node("Picture", Rect.Fill()) { this.picture } },
        };
    }

    /// <summary>Leans by code; what lies below it is moved by clips.</summary>
    public Node Node { get; }

    /// <summary>Comes once the place for it is there.</summary>
    public void SlapOn() => Node.Children[0].Play(SlapOnLater);

    public string? Picture { set => picture.Name = shadow.Name = value; }
}
