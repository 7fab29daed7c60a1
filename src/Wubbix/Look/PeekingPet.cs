using System.Numerics;
using static System.FormattableString;

namespace Wubbix.Look;

/// <summary>The pet as a hill of jelly that looks over the edge of a sheet of paper.</summary>
public sealed class PeekingPet : Component, IUpdated
{
    // The hill reaches this far below the edge, so that it may bounce.
    private const float Width = 472, Height = 386, Below = 86;

    private const string Dome = "M-236 133C-230 -27 -170 -193 0 -193C170 -193 230 -27 236 133";

    private static readonly (string, float)[] Glints =
        [("M-201 -19C-192 -65 -174 -103 -150 -129", 14), ("M-128 -147v.1", 13), ("M174 -97C187 -77 196 -53 201 -29", 9)];

    private static readonly Clip Rises = new Clip()
        .Y(0, -Height).Y(.05f, -Height).Y(.26f, 24, EaseFunc.CubicEaseOut).Y(.38f, 0);

    private static readonly Vector2 AtPaper = new(0, .95f);

    private readonly Node body = new("Pet", Rect.Bottom(Width, Height).Shift(0, -Below));
    private readonly FacePortrait face;

    private PeekingPet(string mood, bool hasMouth) => face = new() { Mood = mood, Glance = AtPaper, HasMouth = hasMouth };

    /// <summary>Name of a face in data/face/poses.json.</summary>
    public string Mood { get => face.Mood; set => face.Mood = value; }

    /// <summary>What the pet can't take its eyes off while it is there.</summary>
    public Node? Interest { get; set; }

    /// <param name="edge">On the board: what lies below is hidden by the paper.</param>
    public static Node Build(float edge, PeekingLook? look = null)
    {
        look ??= new();
        var pet = new PeekingPet(look.PetMood, look.HasMouth);
        pet.body.Rect!.Position += new Vector2(0, look.PetRise);
        pet.body.Scale = look.PetSize;
        if (look.BehindPet is { } behind) pet.body.Add(behind);
        // Whoever stands higher needs a longer body.
        float more = MathF.Max(0, look.PetRise - Below);
        pet.body.Add(new Node("Hill", Rect.Fill(0, -more, 0, -more)) { new Gel(Invariant($"{Dome}V{Height / 2 + more}H-236Z"), look.WornByPet is null ? Glints : []) });
        pet.body.Add(new Node("Face", Rect.Centre(0, 0).Shift(0, 13)) { pet.face });
        pet.face.Node.Scale = .9f;
        if (look.WornByPet is { } worn) pet.body.Add(worn);
        // High enough for whatever the pet wears or throws up.
        return new("BehindPaper", Rect.OnBoard(Canvas.BoardWidth / 2, edge - 1000, 4000, 2000)) { pet, new Mask(), pet.body };
    }

    /// <summary>The eyes follow what is of interest or a finger, and else rest on the paper.</summary>
    public void Update()
    {
        if (Interest is { ActiveInScene: true } thing) face.Watch(thing);
        else face.Watch(Node.GetInParents<Canvas>()?.View, AtPaper);
    }

    protected override void OnEnable() => body.Play(Rises);
}
