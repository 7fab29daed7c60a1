using System.Numerics;

namespace Wubbix.Progress;

/// <summary>The tip of the jelly on the road is the pet's own head. It squashes while it slides and wobbles when it stops.</summary>
public sealed class RoadPet : Component, IUpdated
{
    // The head is as large as on other papers, seen from further away.
    private const float Size = 440, RoadScale = .43f, FaceScale = .92f, AboveRoad = 8;

    // As wide as the jelly on the road.
    private const float DropSize = 62 / RoadScale;

    private const float Squash = .06f, Stiffness = 440, Damping = 12;

    // Something this far away turns the eyes all the way.
    private const float FarAway = 260;

    // Heights above the middle of the screen while a box is open.
    private const float BehindBox = -260, OverCard = 284;

    // A card nearer than this would cover an eye: the pet climbs up behind it and looks over its edge.
    private const float CardWidth = 98, CardAbove = 92, CardBelow = 65, OverEdge = 80, ClimbRate = 14;

    // Lower down the milestone's box would cover its eyes, and a card may leave it room at one side only.
    private const float OverBox = -730, BesideCard = 112;

    private static readonly DurationAnimationConfig Sinks = new() { Duration = .28f, Easing = Ease.Leave };
    private static readonly Clip PopsUp = new Clip().Y(0, -220).Y(.12f, -220).Y(.42f, 0, EaseFunc.BackEaseOut);

    private const string Outline = "M-220 35C-225 -105 -130 -190 0 -190C130 -190 225 -105 220 35C215 130 125 165 0 165C-125 165 -215 130 -220 35Z";

    private readonly FacePortrait face = new() { Mood = "eager" };
    private readonly Node climber = new("Climber"), squashed = new("Squashed"), upright = new("Upright");

    /// <summary>Ends the jelly in the pet's place while that climbs.</summary>
    private readonly Node drop = new("Drop", Rect.Centre(DropSize, DropSize)) { new Gel(Sheet.Round(DropSize, DropSize, DropSize / 2)) };

    private Vector2 last, climb;
    private bool slides;
    private float squash, squashSpeed;

    private RoadPet() { }

    /// <summary>What it is on its way to.</summary>
    public Node? Goal { get; set; }

    /// <summary>Where cards lie on its road, in the parent's space.</summary>
    public Vector2[] Cards { get; set; } = [];

    public string Mood { set => face.Mood = value; }

    public static RoadPet Build()
    {
        var pet = new RoadPet();
        pet.upright.Add(new Node("Head", Rect.Centre(Size, Size))
        {
            new Gel(Outline, ("M-190 -35C-182 -80 -160 -115 -130 -140", 20), ("M-102 -157v.1", 17), ("M180 -65C190 -45 195 -25 197 -5", 13)),
        });
        pet.upright.Add(new Node("Face", 0, 8) { pet.face });
        pet.face.Node.Scale = FaceScale;
        pet.squashed.Add(pet.upright);
        pet.climber.Add(pet.squashed);
        _ = new Node("RoadPet", Rect.Centre(0, 0)) { pet, pet.drop, pet.climber };
        pet.Node.Scale = RoadScale;
        return pet;
    }

    /// <param name="tip">Where the jelly ends, in the parent's space.</param>
    public void RideTo(Vector2 tip, Vector2 direction)
    {
        face.Mood = "eager";
        var place = tip + new Vector2(0, AboveRoad);
        slides |= place != last;
        last = place;
        climb = WayIntoSight(place);
        Node.LocalPosition = new(place, 0);
        squashed.Angle = MathF.Atan2(direction.Y, direction.X) * 180 / MathF.PI;
        upright.Angle = -squashed.Angle;
    }

    /// <summary>Can't take its eyes off something.</summary>
    public void Marvel(Node at)
    {
        Goal = at;
        climb = default;
        face.Mood = "wow";
    }

    /// <summary>Comes up behind the box that is being opened, larger than on the road.</summary>
    public Task RiseBehind(DurationAnimationConfig timing, CancellationToken stop)
    {
        climber.LocalPosition = new(climb = default, 0);
        Node.Scale = 2.1f * RoadScale;
        (upright.Angle, squashed.Angle) = (0, 0);
        Node.LocalPosition = new(0, BehindBox, 0);
        return Node.TweenNormalizedAsync(timing, timing.Duration, share => Node.LocalPosition = new(0, float.Lerp(BehindBox, OverCard, share), 0), stop);
    }

    public Task SinkBehind(CancellationToken stop) =>
        Node.TweenNormalizedAsync(Sinks, Sinks.Duration, share => Node.LocalPosition = new(0, float.Lerp(OverCard, BehindBox, share), 0), stop);

    /// <summary>Looks up from behind the box.</summary>
    public void PopUp() => squashed.Play(PopsUp);

    public void Update()
    {
        Wobble(Clock.Delta);
        climber.LocalPosition = Vector3.Lerp(climber.LocalPosition, new(climb / RoadScale, 0), 1 - MathF.Exp(-ClimbRate * Clock.Delta));
        if (Goal is not { IsGone: false } goal) return;
        var way = (goal.Position - climber.Position) / Node.WorldScale.X * RoadScale / FarAway;
        face.Glance = Vector2.Clamp(new(way.X, -way.Y), -Vector2.One, Vector2.One);
    }

    private Vector2 WayIntoSight(Vector2 place)
    {
        var overBox = new Vector2(0, MathF.Max(0, OverBox - place.Y));
        foreach (var card in Cards)
        {
            var way = card - place - overBox;
            if (MathF.Abs(way.X) >= CardWidth || way.Y is <= -CardBelow or >= CardAbove) continue;
            return overBox.Y > 0 ? overBox with { X = way.X - MathF.CopySign(BesideCard, way.X) } : way + new Vector2(0, OverEdge);
        }
        return overBox;
    }

    private void Wobble(float seconds)
    {
        float goal = slides ? Squash : 0;
        slides = false;
        // Small steps keep the spring calm in a slow frame.
        for (float left = MathF.Min(seconds, .1f); left > 0; left -= .01f)
        {
            squashSpeed += (Stiffness * (goal - squash) - Damping * squashSpeed) * .01f;
            squash += squashSpeed * .01f;
        }
        squashed.LocalScale = new(1 - squash, 1 + squash, 1);
    }
}
