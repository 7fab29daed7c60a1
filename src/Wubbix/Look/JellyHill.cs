using System.Numerics;

namespace Wubbix.Look;

/// <summary>The pet as a hill of jelly that rises from the lower edge of the screen. Things may stand on its head, and it looks at what matters.</summary>
public sealed partial class JellyHill : Component, IUpdated
{
    // Wide windows see more of the slopes, tall ones more of the foot.
    private const float Width = 2400, Depth = 720, FadeDepth = 560;

    private static readonly Clip Rises = new Clip().Y(0, -620).Y(.34f, 16, EaseFunc.CubicEaseOut).Y(.46f, 0);

    /// <summary>Something has dropped onto the head.</summary>
    private static readonly Clip Dips = new Clip()
        .Y(.07f, -14, EaseFunc.QuadraticEaseOut).Y(.17f, 7).Y(.28f, -5).Y(.4f, 0);

    private readonly FacePortrait face;
    private readonly Node body = new("Pet", Rect.Fill());

    private JellyHill(string mood) => face = new() { Mood = mood, Glance = Up };

    public static Vector2 Up => new(0, -.9f);

    /// <summary>Name of a face in data/face/poses.json.</summary>
    public string Mood { set => face.Mood = value; }

    /// <summary>False where paper would cut through it.</summary>
    public bool HasMouth { set => face.HasMouth = value; }

    /// <summary>What the pet can't take its eyes off; without it, it looks up.</summary>
    public Node? Interest { get; set; }

    /// <param name="top">Of the hill, on the drawing board.</param>
    /// <param name="faceDown">From the top to the middle of the eyes.</param>
    /// <param name="standing">What stands on the head, as <see cref="Hollow"/> builds it, and what else moves with the hill.</param>
    public static Node Build(float top, float faceDown, float faceSize, string mood, params Node[] standing)
    {
        var hill = new JellyHill(mood);
        hill.body.Add(new Node("Hill", Rect.Fill()) { new JellyPaper(new Body()) });
        foreach (var thing in standing) hill.body.Add(thing);
        hill.body.Add(new Node("Face", Rect.Centre(0, 0).Shift(0, Depth / 2 - faceDown)) { hill.face });
        hill.face.Node.Scale = faceSize;
        return new("JellyHill", Rect.OnBoard(Canvas.BoardWidth / 2, top + Depth / 2, Width, Depth)) { hill, hill.body };
    }

    /// <summary>A place on the hill, counted from the middle of its top.</summary>
    public static Rect At(float x, float down, float width, float height) => Rect.Centre(width, height).Shift(x, Depth / 2 - down);

    public void Dip() => body.Play(Dips);

    public void Update()
    {
        if (Interest is { IsGone: false } thing) face.Watch(thing);
        else face.Glance = Up;
    }

    protected override void OnEnable() => body.Play(Rises);
}
