/*
 * Records the finger's path as a list of ageing knots, with a pile at its newest end. Lay adds
 * knots from the last finger position to the present one and lets the pile grow, Melt ages both,
 * and Draw rebuilds the whole thread from the knots in each call. Knots and pile are held as
 * places on the mesh, so they follow the slime.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Thick liquid: it piles up under the finger, and lies behind it in a line that spreads and melts away.</summary>
internal sealed class PouredThread(Slimer slimer, PourRecipe recipe) : Residue(slimer)
{
    private const float Life = 2.6f, Step = .06f;
    private const int MostSteps = 16;

    private readonly List<Knot> knots = [];
    private readonly JellyThread thread = new();
    private readonly PouredPile pile = new();
    private SheetPlace pilePlace;
    /// <summary>
    /// Where the previous Lay ended; null makes the next one begin a new line instead of joining
    /// on.
    /// </summary>
    private Vector2? last;

    private record struct Knot(SheetPlace Place, float Age, bool IsFirst);

    public override bool IsGone => knots.Count == 0 && pile.IsGone;

    public override void Lay(Vector2 at, Vector2 from, SKColor? colour, float seconds)
    {
        bool isFirst = last is null;
        var start = last ?? at;
        // A move of .2 gives 3 knots. At least one is added even when the finger rests, so
        // knots[^1] exists below; beyond .96 the 16 knots just lie further apart.
        int steps = Math.Clamp((int)(Vector2.Distance(start, at) / Step), 1, MostSteps);
        for (int i = 1; i <= steps; i++)
        {
            float share = (float)i / steps;
            // Knots nearer the start are older, as if laid during the move: 3 steps in .03 s get
            // ages .02, .01 and 0.
            knots.Add(new(SheetPlace.At(Vector2.Lerp(start, at, share), Slimer.NewPos), seconds * (1 - share), isFirst && i == 1));
        }
        last = at;
        pilePlace = knots[^1].Place;
        pile.Grow(seconds, Vector2.Distance(start, at) / seconds);
    }

    /// <summary>
    /// With equal frames the newest knot is one, then two frames old after Lay; the third Melt
    /// without another Lay finds it older than two and forgets last.
    /// </summary>
    public override void Melt(float seconds)
    {
        pile.Melt(seconds);
        if (knots.Count == 0) return;
        for (int i = 0; i < knots.Count; i++) knots[i] = knots[i] with { Age = knots[i].Age + seconds };
        knots.RemoveAll(static knot => knot.Age >= Life);
        // Once it has stopped, the next pouring begins elsewhere.
        if (knots.Count == 0 || knots[^1].Age > 2 * seconds) last = null;
    }

    public override void Draw(Painter painter)
    {
        thread.Colours = recipe.ThreadColours;
        thread.Clear();
        foreach (var knot in knots)
        {
            // Over its life a knot widens from .9 to 1.8 times the recipe's width, while the third
            // value falls from 1 to 0, slowly at first.
            float age = knot.Age / Life;
            thread.Add(knot.Place.Now(Slimer.NewPos), recipe.Width * (.9f + .9f * age), 1 - age * age, knot.IsFirst);
        }
        thread.Draw(painter.Canvas);
        pile.Draw(painter, pilePlace.Now(Slimer.NewPos), recipe.Width, thread.Colours);
    }

    public override void Clear()
    {
        knots.Clear();
        pile.Clear();
    }
}
