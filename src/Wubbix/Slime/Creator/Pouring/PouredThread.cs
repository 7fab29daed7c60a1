using System.Numerics;
using Engine;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Thick liquid that lies on the slime in loops, spreads and melts away.</summary>
internal sealed class PouredThread(Slimer slimer, PourRecipe recipe) : Residue(slimer)
{
    private const float Life = 2.4f;

    // It folds up in loops of this radius, so many radians a second.
    private const float LoopRadius = .34f, LoopSpeed = 15;
    private const float Step = .07f;

    private readonly List<Knot> knots = [];
    private readonly JellyThread thread = new();
    private float loop;
    private Vector2? last;
    private SKColor? colour;

    private record struct Knot(SheetPlace Place, float Age, bool IsFirst);

    public override void Lay(Vector2 at, Vector2 from, SKColor? colour, float seconds)
    {
        this.colour = colour;
        var (start, startLoop) = (last ?? at, loop);
        loop += LoopSpeed * seconds;
        float way = Vector2.Distance(start, at) + LoopRadius * (loop - startLoop);
        int steps = Math.Clamp((int)(way / Step), 1, 24);
        for (int i = 1; i <= steps; i++)
        {
            float share = (float)i / steps, angle = float.Lerp(startLoop, loop, share);
            var place = Vector2.Lerp(start, at, share) + LoopRadius * new Vector2(MathF.Cos(angle), .55f * MathF.Sin(angle));
            knots.Add(new(SheetPlace.At(place, Slimer.NewPos), seconds * (1 - share), last is null && i == 1));
        }
        last = at;
    }

    public override void Melt(float seconds)
    {
        if (knots.Count == 0) return;
        for (int i = 0; i < knots.Count; i++) knots[i] = knots[i] with { Age = knots[i].Age + seconds };
        knots.RemoveAll(static knot => knot.Age >= Life);
        // Once it has stopped, the next pouring begins elsewhere.
        if (knots.Count == 0 || knots[^1].Age > 2 * seconds) last = null;
    }

    public override void Draw(Painter painter)
    {
        if (knots.Count == 0) return;
        thread.Clear();
        thread.Colours = recipe.ThreadColours(colour);
        foreach (var knot in knots)
        {
            if (knot.IsFirst) thread.Break();
            float age = knot.Age / Life;
            thread.Add(knot.Place.Now(Slimer.NewPos), recipe.Width * (.8f + 1.1f * age), 1 - age * age);
        }
        thread.Draw(painter.Canvas);
    }

    public override void Clear() => knots.Clear();
}
