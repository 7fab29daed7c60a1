using System.Numerics;
using SkiaSharp;

namespace Wubbix.Look;

/// <summary>
/// Draws the face on the jelly, each piece where its patch of jelly is, and keeps the nodes in place that others look for:
/// eyes, mouth and anchors. A unit is a pixel of the drawing boards.
/// </summary>
public sealed class FaceView : Component, ITelling, ILateUpdated
{
    public const string RiderTag = "PetSlimeChild";

    // In pixels: the whole face, and each piece of it against the others.
    private const float FarthestDrift = 130, LoosestPiece = 20;

    private readonly FaceAnimator animator;
    private readonly Puppet drawing;
    private readonly FaceShape shape;
    private readonly List<(PuppetPart Part, FaceRider Rider)> parts = [];
    private readonly List<Follower> followers = [];
    private readonly FaceRider[] riders;
    private Action<Painter>? drawParts;
    private SKRect reach;

    private readonly record struct Follower(Node Node, FaceRider Rider, PuppetPart Part, PuppetPart? Around);

    public FaceView(FaceRig rig, FaceAnimator animator)
    {
        this.animator = animator;
        drawing = rig.Draw();
        shape = new FaceShape(drawing, rig);
        Riders = rig.Riders.ToDictionary(r => r.Key, r => new FaceRider(
            new Node(r.Key + "Rider", r.Value.At[0], -r.Value.At[1]) { Tag = RiderTag }, new(r.Value.At[0], r.Value.At[1])));
        riders = [.. Riders.Values];
        var carriers = rig.Riders.SelectMany(r => r.Value.Carries, (r, part) => (Part: drawing[part], Rider: Riders[r.Key])).ToDictionary();
        foreach (var part in drawing["face"].Children) parts.Add((part, carriers.GetValueOrDefault(part, Riders["Nose"])));
    }

    public IReadOnlyDictionary<string, FaceRider> Riders { get; }

    /// <summary>Swaps tones of the drawing, by their names in data/face/rig.json.</summary>
    public void Dye(IReadOnlyDictionary<SKColor, SKColor> dyes)
    {
        foreach (var (part, _) in parts) part.Release();
        drawing.Dye(dyes);
    }

    /// <summary>Hangs a node on a rider; it goes where the part goes.</summary>
    /// <param name="around">the part that holds it, if any</param>
    public Node Hang(string rider, string part, Node node, string? around = null)
    {
        Riders[rider].Node.Add(node);
        followers.Add(new(node, Riders[rider], drawing[part], around is null ? null : drawing[around]));
        return node;
    }

    protected override void OnCreate() => Follow();

    public void LateUpdate()
    {
        foreach (var (part, _) in parts) part.Release();
        Follow();
        reach = Reach();
        foreach (var (part, _) in parts) part.Prepare();
    }

    /// <summary>It is never quite still.</summary>
    public void Tell(Painter painter) => painter.Tell(reach, null);

    public void Draw(Painter painter) => painter.DrawOutlines(reach, drawParts ??= DrawParts);

    /// <summary>Draws a part of the drawing once more, wherever the painter is.</summary>
    public void DrawAgain(Painter painter, string name)
    {
        var wanted = drawing[name];
        foreach (var (part, rider) in parts)
            if (part == wanted) Draw(painter, part, rider);
    }

    private void DrawParts(Painter painter)
    {
        foreach (var (part, rider) in parts) Draw(painter, part, rider);
    }

    private void Draw(Painter painter, PuppetPart part, FaceRider rider)
    {
        if (part.IsHidden) return;
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.Concat(rider.Jelly);
        canvas.Concat(shape.Place);
        part.Draw(painter);
        canvas.Restore();
    }

    private SKRect Reach()
    {
        var all = SKRect.Empty;
        foreach (var (part, rider) in parts)
        {
            if (part.IsHidden || part.Bounds is not { IsEmpty: false } bounds) continue;
            var area = rider.Jelly.PreConcat(shape.Place).PreConcat(part.Place).MapRect(bounds);
            all = all.IsEmpty ? area : SKRect.Union(all, area);
        }
        return all;
    }

    /// <summary>However hard the jelly is pulled, the face stays one face, and in sight.</summary>
    private void HoldTogether()
    {
        var middle = Vector2.Zero;
        foreach (var rider in riders) middle += rider.Drift / riders.Length;
        var kept = Limit(middle, FarthestDrift);
        foreach (var rider in riders) rider.Drift = kept + Limit(rider.Drift - middle, LoosestPiece);
    }

    /// <summary>Short ways stay as they are; no way gets longer than the limit.</summary>
    private static Vector2 Limit(Vector2 way, float limit)
    {
        float length = way.Length();
        return length < 1 ? way : way * (limit * MathF.Tanh(length / limit) / length);
    }

    private void Follow()
    {
        HoldTogether();
        shape.Show(animator.Shown);
        foreach (var (node, rider, part, around) in followers)
        {
            var place = shape.Place;
            if (around is not null) place = place.PreConcat(around.Place);
            place = place.PreConcat(part.Place);
            node.LocalPosition = rider.Within(place.MapPoint(0, 0));
        }
    }
}
