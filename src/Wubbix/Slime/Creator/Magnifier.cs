namespace Wubbix.Slime;

/// <summary>The pet looks for something: the lens shows its eye larger, and follows it.</summary>
internal sealed class Magnifier : Component, IUpdated
{
    // The glass on the picture of a lens, as parts of its size.
    private const float GlassX = -.09f, GlassY = -.09f, GlassSize = .53f;
    private const float Size = 330, Larger = 1.33f;

    // Of the eye on a face.
    private const float EyeX = 92;

    private static readonly Clip PutDown = new Clip().Y(.35f, -330, EaseFunc.QuadraticEaseIn).Turn(.35f, -30).Opacity(.2f, 1).Opacity(.35f, 0);

    private readonly Cook pet;
    private readonly FacePortrait eye = new() { Mood = "curious", HasMouth = false };
    private readonly Node lens;

    public Magnifier(Cook pet)
    {
        this.pet = pet;
        float glass = Size * GlassSize;
        var face = new Node("Eye", Rect.Centre(0, 0).Shift(-EyeX * Larger, 0)) { eye };
        face.Scale = Larger;
        lens = new("Lens", Rect.Centre(Size, Size).Shift(EyeX - Size * GlassX, -Size * GlassY))
        {
            new Image("icons/magnifier") { Style = PictureStyle.WithEdge(7, Size) },
            new Node("Glass", Rect.Centre(glass, glass).Shift(Size * GlassX, Size * GlassY)) { new Mask { Radius = glass / 2 }, face },
        };
        _ = new Node("Magnifier", Rect.Centre(0, 0)) { this, lens };
    }

    public void Lower() => lens.Play(PutDown);

    public void Update() => eye.Glance = pet.Glance;
}
